namespace Gridlume;

/// <summary>Answers the test store as a player would.</summary>
public static class Shopping
{
    /// <summary>Waits for the store's sheet, presses "Buy", and waits until the game has shown what came of it.</summary>
    public static void PayInStore(this Session session) => session.AnswerStore("btnStoreBuy");

    public static void CancelInStore(this Session session) => session.AnswerStore("btnStoreCancel");

    public static void WaitForStore(this Session session)
    {
        session.WaitFor("sheet of the store", () => session.TryGet("btnStoreBuy") is not null);
        session.Wait(.3);
    }

    /// <summary>Lets a game that has just begun fetch the sale, if it is a weekend, for a player who has won enough levels.</summary>
    public static void LoadSale(this Session session)
    {
        session.HasWon(30);
        session.Sync();
        session.Wait(2);
    }

    static void AnswerStore(this Session session, string button)
    {
        session.WaitForStore();
        session.Tap(button);
        session.Wait(2.5);
    }
}
