namespace Orvantis.Game;

// The chat.
public sealed partial class FirebaseManager
{
    public void InitChat() { }
    public void DisposeChat() { }
    public void SendSystemMessage(string text, int userIdx) { }
}
