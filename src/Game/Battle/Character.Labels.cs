namespace Orvantis.Game;

// Name and guild over the head, and what he says.
public partial class Character
{
    void ShowLabels() { }
    void HideLabels() { }
    void FlipLabels() { }

    /// <summary>Marks the name of one who is away.</summary>
    public void SetBusy(bool busy) { }
    public void ChangeGuildNameFromPlayerPorp(string guildName) { }
    public void ChangeGuildMarkFromPlayerPorp(int guildMarkIdx) { }

    public void ShowSpeechBubble(Chat chat, int chatType) => throw null!;
    public void ShowSpeechMoveButtonBubble(Chat chat, ChapterCsvData? csvData, Action? buttonAction) => throw null!;
}
