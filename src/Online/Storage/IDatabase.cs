using System.Data.Common;

namespace Gridlume.Online;

/// <summary>Where the cloud keeps its rows. All that differs between SQLite and PostgreSQL is how one gets a connection.</summary>
public interface IDatabase : IDisposable
{
    /// <summary>Lends an open connection, on which the tables of <see cref="Records.Schema"/> exist.</summary>
    Task<T> Use<T>(Func<DbConnection, Task<T>> work);
}
