namespace Orvantis.Game;

// The chat.
public sealed partial class FirebaseManager
{
    public void InitChat() { }
    public void DisposeChat() { }
    public void SendSystemMessage(string text, int userIdx) { }
    public void SendGuildSystemMessage(string guildName, int guildMarkIdx, string message, int userIdx, int guildIdx) { }
}
