using System.Data.Common;

namespace Gridlume.Online;

/// <summary>Where the cloud keeps its rows. SQLite and PostgreSQL take the same SQL.</summary>
public interface IDatabase : IDisposable
{
    /// <summary>Lends an open connection, on which the tables of <see cref="Records.Schema"/> exist.</summary>
    Task<T> Use<T>(Func<DbConnection, Task<T>> work);

    /// <summary>Removes what deleted rows have left behind in the files.</summary>
    Task Scrub();
}
