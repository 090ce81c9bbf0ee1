/*
 * Switches the panel's fields by the state of the connection; OnLeftRoom empties the texts, then
 * ResetOnUIOpen hides both names through OnDisconnected and offers field and button again.
 */
namespace MPlayer;

/// <summary>A developer's panel for connecting under a name of their choice.</summary>
public sealed record MultiPlayerHomeUI(TextField userNameField, Button connectButton, Text myNameTxt, Text opponentNameTxt)
{
    public void ResetOnUIOpen()
    {
        OnDisconnected();
        connectButton.Node.Active = userNameField.Node.Active = true;
    }

    /// <summary>
    /// Leaves the field and the button as they are.
    /// </summary>
    public void OnConnectedToPhoton(string playerName) => (myNameTxt.Value, myNameTxt.Node.Active) = (playerName, true);

    public void OnDisconnected() => myNameTxt.Node.Active = opponentNameTxt.Node.Active = false;

    public void OnLeftRoom()
    {
        userNameField.Value = myNameTxt.Value = opponentNameTxt.Value = "";
        ResetOnUIOpen();
    }
}
