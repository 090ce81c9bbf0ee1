namespace Gridlume.Server;

static class ConnectionString
{
    /// <summary>The libraries quote what they can't read, and that may be the password. So only the option is named.</summary>
    public static T Read<T>(string option, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is ArgumentException or FormatException)
        {
            throw new FormatException($"The connection string of {option} can't be read. It is a list of settings, not a URL.");
        }
    }
}
