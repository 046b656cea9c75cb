/*
 * Holds the reasons that Reply.Refuse puts into failReason. The Korean sentences are meant for the
 * player to read, while the words at the end are signals to the client's own code and must keep
 * their exact spelling.
 */
namespace Orvantis.Server;

/// <summary>Why an action was not done, as the player reads it; looked up in his language before it leaves.</summary>
public static class Refusal
{
    /// <summary>
    /// Reply.RefuseLogin sends this together with the wrongLogin flag, on which the client offers
    /// another account.
    /// </summary>
    public const string Login = "로그인 정보가 올바르지 않습니다.";
    public const string Password = "비밀번호가 올바르지 않습니다. 이 게임 전용 비밀번호나 다른 이메일을 입력해주세요.";
    public const string Linked = "이미 연동된 계정입니다.";
    public const string TransferKey = "KEY를 정확하게 입력해주세요.";
    public const string Email = "이메일을 정확하게 입력해주세요.";
    /// <summary>
    /// The shop answers this only when the price is in dia; a lack of another currency is answered
    /// with Buy.
    /// </summary>
    public const string Gems = "보석이 부족합니다.";
    public const string Sold = "더 이상 구입할 수 없습니다.";
    public const string Buy = "구입할 수 없습니다.";
    public const string Advertisement = "광고를 보려면 시간이 더 지나야 합니다.";
    /// <summary>
    /// The 24 hours repeat Buffs.Most, so the two must change together.
    /// </summary>
    public const string BuffFull = "버프 시간은 최대 24시간 까지만 채울 수 있습니다.";
    public const string Closed = "지금은 입장할 수 없습니다.";
    public const string Wait = "지금은 받을 수 없습니다.";
    public const string Guild = "먼저 길드에 가입해야 합니다.";
    public const string Rights = "권한이 없습니다.";
    public const string Gone = "대상을 찾을 수 없습니다.";
    public const string GuildFull = "길드 인원이 가득 찼습니다.";
    public const string Name = "사용할 수 없는 이름입니다.";
    public const string Taken = "이미 사용중인 이름입니다.";
    public const string Votes = "더 이상 투표할 수 없습니다.";
    public const string DiskFull = "저장 공간이 부족하여 저장할 수 없습니다.";
    /// <summary>
    /// Liberation answers this when one is started while another runs, or completed too early.
    /// </summary>
    public const string Later = "잠시후 다시 시도해주세요.";

    // These the client acts on by itself; they are never translated.
    public const string BadRequest = "badRequest";
    public const string DuplicateConnect = "duplicateConnect";
    public const string Maintenance = "maintenance";
    public const string NeedUpdate = "needUpdate";
    public const string IpBanned = "ipBanned";
    public const string GameBlock = "gameBlock";
    public const string ChatBlock = "chatBlock";
}
