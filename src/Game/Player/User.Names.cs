/*
 * Changes the nickname and the title in the record, shows them to the room and the listeners, and
 * joins both into one label. The title is kept as the key of a quest; its text is looked up and
 * translated only when a label is made.
 */
namespace Orvantis.Game;

// Nickname, and the title that stands before it.
public sealed partial class User
{
    /// <summary>A change that the server has accepted; the first one is free and sends a mail.</summary>
    public void SetNickname(string nickname, int price)
    {
        // Kept for the log, as the next line overwrites it.
        var old = userInfo.userNickName;
        userInfo.userNickName = nickname;
        if (IsConnectedToRooms)
            RoomService.LocalPlayer.NickName = nickname;

        if (price != 0)
            userInfo.SubtractDia(price, "설정", "이름 변경", old, result: nickname);
        else
        {
            PopupSimpleConfirm.instance?.SetTitleAndDesc("안내".LC(), "이름을 변경하였습니다.\n우편함에서 보상을 받을 수 있습니다.".LC());
            Note("설정", "이름 변경", old, result: nickname);
        }
        Raise(ref EventChangeNickName, nickname);
    }

    /// <summary>Null takes the title off.</summary>
    public void SetCalledTitleKey(string? calledTitleKey)
    {
        userInfo.calledTitleKey = calledTitleKey;
        Publish(PlayerProp.CalledTitleKey, calledTitleKey);
        Raise(ref eventChangeCalledTitleKey, calledTitleKey);
        GameSaveDataManager.instance?.SetString("calledTitleKey", calledTitleKey);
        SaveNow();
    }

    /// <summary>
    /// Empty for no key, an unknown quest or a quest without a title; the label then is the bare
    /// nickname, with no space before it.
    /// </summary>
    public static string CalledTitleOfKey(string? calledTitleKey) =>
        !string.IsNullOrEmpty(calledTitleKey) && QuestCsvData.dict.TryGetValue(calledTitleKey, out var quest)
            && !string.IsNullOrEmpty(quest.title) ? quest.title.LC() : "";

    public static string NickNameWithCalledTitleToStr(string nickName, string? calledTitleKey) =>
        CalledTitleOfKey(calledTitleKey) is { Length: > 0 } title ? $"{title} {nickName}" : nickName;
}
