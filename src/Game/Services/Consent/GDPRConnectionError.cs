namespace Gridlume;

public sealed class GDPRConnectionError : ConsentNotice
{
    public static Node Layout() => Layout(new GDPRConnectionError(), "txtNoAnswerTitle", "txtNoAnswer");
}
