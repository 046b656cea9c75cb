using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Orvantis.Game;

// How a line reads.
public sealed partial class ChatFrame
{
    /// <summary>Begins a line that every reader sees in his own language.</summary>
    internal const string localizeToken = "<localize>-";

    const string Renamed = "로 변경하였습니다.";

    /// <summary>Ends in a line break; the guild's name is darker on the white of a speech bubble.</summary>
    public static string ChatToString(Chat chat, bool bubbleSpeech = false)
    {
        if (string.IsNullOrEmpty(chat.userNickName))
            return (chat.message.StartsWith(localizeToken, StringComparison.Ordinal) ? Translate(chat.message[localizeToken.Length..]) : chat.message) + "\n";

        var color = bubbleSpeech ? GameConst.GuildChatColorSpeechBubble : GameConst.GuildChatColor;
        var guild = string.IsNullOrEmpty(chat.guildName) ? "" : $"<color={color}>{User.GuildNameStr(chat.guildName, chat.guildMarkIdx, "", "")}</color>";
        var message = IsForGuild(chat.message) ? chat.message : StringUtil.StripTags(chat.message);
        return $"{GetRankPrefixStr(chat.myRank)} {guild} [{GuildTexts.Plain(chat.userNickName)}] : {message}\n";
    }

    /// <summary>News for a guild, which each of its members reads in his own language.</summary>
    public static string ForEveryLanguage(string format, params string[] names) => localizeToken + new JSONObject
    {
        ["type"] = "guild",
        ["format"] = format,
        ["args"] = new JsonArray([.. names.Select(static name => (JsonNode)GuildTexts.Plain(name))]),
        ["localizeRequiredArgIdxs"] = new JsonArray(),
    }.ToJsonString();

    static bool IsForGuild(string message) =>
        message.StartsWith($"<color={GameConst.GuildChatColor}>", StringComparison.Ordinal)
        || message.StartsWith($"<color={GameConst.GuildChatColorSpeechBubble}>", StringComparison.Ordinal);

    /// <summary>A line that cannot be read stays empty and leaves the others as they are.</summary>
    static string Translate(string json)
    {
        try
        {
            if (JsonNode.Parse(json) is not JSONObject line)
                return "";

            var values = line["args"] is JsonArray args ? args.Select(static value => (string?)value ?? "").ToArray() : [];
            foreach (var index in line["localizeRequiredArgIdxs"] as JsonArray ?? [])
                values[(int)index!] = values[(int)index!].LC();
            var format = line.GetFieldString("format").LC();
            if (StrangeHole().IsMatch(format))
                return "";
            var text = string.Format(format, values);
            return line.GetFieldString("type") == "guild" ? ForGuild(text, values.LastOrDefault("")) : text;
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or FormatException or IndexOutOfRangeException or InvalidOperationException)
        {
            return "";
        }
    }

    /// <summary>Any other could ask for a million letters.</summary>
    [GeneratedRegex(@"\{(?!\d\})|(?<!\{\d)\}")]
    private static partial Regex StrangeHole();

    static string ForGuild(string text, string last)
    {
        if (text.EndsWith(Renamed, StringComparison.Ordinal) && !EndsInRieul(last))
            text = text.Replace(Renamed, KoreanUtil.GetComleteWordByJongsung(last, "으" + Renamed, Renamed));
        return $"<color={GameConst.GuildChatColor}>{text}</color>".Replace("마스터이 되었습니다.", "마스터가 되었습니다.");
    }

    /// <summary>Before this one particle it counts as a vowel. These digits and letters are read with it, too.</summary>
    static bool EndsInRieul(string word) =>
        word.Length > 0 && (word[^1] is >= '가' and <= '힣' and var last ? (last - '가') % 28 == 8 : "178lr".Contains(char.ToLowerInvariant(word[^1])));

    /// <summary>A player's place in the ranking, in the colour of its tier.</summary>
    public static string GetRankPrefixStr(int rank)
    {
        var label = rank switch
        {
            < 1 => "-",
            1 => "<sprite name=\"ranks_0\"> 1st",
            2 => "<sprite name=\"ranks_1\"> 2nd",
            3 => "<sprite name=\"ranks_2\"> 3rd",
            _ => rank + "th",
        };
        var color = rank switch { < 1 or > 10000 => "808080", <= 10 => "FB5959", <= 50 => "E09125", <= 100 => "B53DFF", <= 1000 => "3DA8FF", _ => "AADB00" };
        return $"<color=#{color}>[{label}]</color>";
    }
}
