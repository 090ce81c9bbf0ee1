using System.Text;

namespace Gridlume;

/// <summary>What came of a <see cref="WebRequest"/>.</summary>
/// <param name="Status">The HTTP status; 0 when no answer came.</param>
/// <param name="Error">For the log. None after a success.</param>
public sealed record WebAnswer(int Status, byte[] Body, string? Error)
{
    public bool IsSuccess => Error is null;

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    public static WebAnswer Failure(string error) => new(0, [], error);
}
