/*
 * Shows chat lines in a bubble over a character, one at a time. Outside a room ShowSpeechBubble
 * goes straight to Say; in a room the chat travels as JSON to ShowSpeechBubble_, where each
 * receiver checks the speaker and the guild before calling Say. ShowSpeechMoveButtonBubble shows
 * its bubble on this side and sends nothing.
 */
namespace Orvantis.Game;

// What he says, over his head.
public partial class Character
{
    const int LongestLine = 200;
    const float TextSpeed = 6, ShownSeconds = 3, ShownWithButton = 7;

    SpeechBubbleUI? lastSpeechBubble;

    public void ShowSpeechBubble(Chat chat, int chatType)
    {
        if (this == null)
            return;

        var guildIdx = chatType == (int)ChatType.guild ? User.instance.guildInfo?.guildIdx ?? -1 : -1;
        if (!User.IsMulti)
        {
            Say(chat, isForGuild: guildIdx != -1);
            return;
        }
        // Type and guild are added to the JSON, not to the Chat, and the receiver reads them back
        // as separate fields.
        if (System.Text.Json.Nodes.JsonNode.Parse(FastJson.Serialize(chat)) is not JSONObject json)
            return;

        json["chatType"] = chatType;
        json["time"] = chat.time;
        if (guildIdx != -1)
            json["guildIdx"] = guildIdx;
        SendToAll(nameof(ShowSpeechBubble_), json.ToJsonString());
    }

    /// <summary>Guild talk is for members of the same guild.</summary>
    [RoomMessage]
    public void ShowSpeechBubble_(string chatJson)
    {
        // The name in the chat must be that of the owner of this view, so a message naming
        // somebody else shows nothing.
        if (this == null || View?.Owner is not { } owner || Read<Chat>(chatJson) is not { } chat || chat.userNickName != owner.NickName)
            return;

        var json = System.Text.Json.Nodes.JsonNode.Parse(chatJson)!.AsObject();
        var guildIdx = json.GetFieldInt("guildIdx", -1);
        var isForGuild = json.GetFieldInt("chatType") == (int)ChatType.guild && guildIdx != -1;
        if (!isForGuild || User.instance.guildInfo?.guildIdx == guildIdx)
            Say(chat, isForGuild);
    }

    void Say(Chat chat, bool isForGuild)
    {
        HideLastBubble();
        // Cut before the tags are stripped, so tags count toward the 200 characters. The guild
        // colour has to come after this, as it is a tag too.
        chat.message = StringUtil.StripTags(chat.message.Length > LongestLine ? chat.message[..LongestLine] : chat.message);
        if (isForGuild)
            chat.message = $"<color={GameConst.GuildChatColorSpeechBubble}>{chat.message}</color>";
        var text = ChatFrame.ChatToString(chat, bubbleSpeech: true).TrimEnd('\n');
        lastSpeechBubble = VfxUtil.Instance?.ShowSpeechBubble(this, text, TextSpeed, ShownSeconds, null);
    }

    void HideLastBubble()
    {
        if (lastSpeechBubble is { InPlay: true })
            lastSpeechBubble.SceneObject.Active = false;
    }

    /// <summary>Sends the player somewhere.</summary>
    public void ShowSpeechMoveButtonBubble(Chat chat, ChapterCsvData? chapter, Action? buttonAction)
    {
        if (this == null)
            return;

        HideLastBubble();
        lastSpeechBubble = VfxUtil.Instance?.ShowSpeechMoveButtonBubble(this, chat.message, chapter, buttonAction, TextSpeed, ShownWithButton, null);
    }
}
