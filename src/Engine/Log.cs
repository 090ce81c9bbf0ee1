namespace Gridlume.Engine;

public enum LogKind { Debug, Info, Warning, Error, Exception }

public readonly record struct LogEntry(LogKind Kind, string Message, string Stack);

/// <summary>What the game notes about itself. An error line means an error.</summary>
public sealed class Log
{
    /// <summary>Raised on the game's thread, in the call that logs.</summary>
    public event Action<LogEntry>? Written;

    public void Debug(string message) => Write(LogKind.Debug, message);
    public void Info(string message) => Write(LogKind.Info, message);
    public void Warning(string message) => Write(LogKind.Warning, message);
    public void Error(string message) => Write(LogKind.Error, message);

    /// <summary>An error that a callback let escape. The game goes on.</summary>
    public void Exception(Exception error) => Write(LogKind.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString());

    void Write(LogKind kind, string message, string stack = "") => Written?.Invoke(new(kind, message, stack));
}
