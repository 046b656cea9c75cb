/*
 * Keeps a character's stats alike across the members of a room. SyncStatValue sends the lasting
 * layers of one stat, and SyncStat_ writes them on the other side and folds them there.
 * OnPlayerEnteredRoomByCharacter brings a newcomer up to date with stats, maxima and running
 * effects. Messages are addressed by method name, so names, parameter order and types must agree
 * between sender and receiver.
 */
namespace Orvantis.Game;

// In a room the owner of a character decides its lasting stats and tells the others; buffs come from the same effects everywhere.
public partial class AttributeContainer
{
    RoomView? View => Get<RoomView>();
    /// <summary>
    /// A character without a view counts as one's own.
    /// </summary>
    bool IsMine => View is not { } view || view.IsMine;
    bool IsPlayerType => character is { CharacterType: Character.CharacterTypes.Player };

    /// <summary>Whether the others need to know it.</summary>
    public static bool IsSyncAttributeType(AttributeType type) => (int)type is
        >= 1 and <= 31 or 42 or 47 or 52 or >= 57 and <= 60 or >= 63 and <= 65 or >= 74 and <= 87 or 93 or 94 or 98;

    /// <summary>
    /// Goes to All because ChangeMaxLife and ChangeMaxEp set nothing themselves in a multiplayer
    /// game: the sender also takes its new value from the message.
    /// </summary>
    void Send(string message, params object?[] values) => Send(message, RoomTarget.All, values);

    void Send(string message, RoomTarget target, params object?[] values)
    {
        if (View is { } view)
            PhotonNetworkManager.instance.RPCForRoom(view, message, target, values);
    }

    public void SyncStatValue(AttributeType attributeType)
    {
        if (this == null)
            return;

        // The buff layers and CalcValue stay out; the receiver keeps its own buffs and folds
        // again. The order must match the parameters of SyncStat_.
        Send(nameof(SyncStat_), RoomTarget.Others, (int)attributeType,
            Layer(ValueType.Base, attributeType), Layer(ValueType.AddFix, attributeType), Layer(ValueType.MultiplyAFix, attributeType),
            Layer(ValueType.MultiplyA2Fix, attributeType), Layer(ValueType.Multiply1Fix, attributeType), Layer(ValueType.Multiply1Level, attributeType));
    }

    [RoomMessage]
    public void SyncStat_(int attributeType, double @base, double addFix, double multiplyAFix, double multiplyA2Fix, double multiply1Fix, double multiply1Level)
    {
        // The number indexes the sheet directly, so one out of range would throw.
        if (attributeType < 0 || attributeType >= AttributeCount)
            return;

        var type = (AttributeType)attributeType;
        Layer(ValueType.Base, type) = @base;
        Layer(ValueType.AddFix, type) = addFix;
        Layer(ValueType.MultiplyAFix, type) = multiplyAFix;
        Layer(ValueType.MultiplyA2Fix, type) = multiplyA2Fix;
        Layer(ValueType.Multiply1Fix, type) = multiply1Fix;
        Layer(ValueType.Multiply1Level, type) = multiply1Level;

        // The simple fold is used because CalcStatValue could send again. It skips the copies, so
        // attack and armor are set here; maximum life and ep have messages of their own.
        var value = SimpleCalcStatValue(type);
        if (type == AttributeType.attack)
            attack = value;
        else if (type == AttributeType.armor)
            armor = value;
    }

    [RoomMessage]
    public void SetMaxHp_(double value) => health.Alive()?.SetMaxHealth(value);

    /// <summary>Called on the owner's side for each character when a member enters.</summary>
    public void OnPlayerEnteredRoomByCharacter(RoomPlayer newPlayer)
    {
        for (var i = 0; i < AttributeCount; i++)
        {
            var type = (AttributeType)i;
            // Stats at their neutral value, 1 for factors and 0 for others, are not sent.
            // SyncStatValue reaches the older members too, but SyncStat_ assigns rather than adds,
            // so a repeat changes no layer.
            if (IsSyncAttributeType(type) && GetStatValue(type) != (IsOneBaseAttribute(type) ? 1 : 0))
                SyncStatValue(type);
        }

        if (View is not { } view)
            return;

        var rooms = PhotonNetworkManager.instance;
        if (health != null)
            rooms.RPCForRoom(view, nameof(SetMaxHp_), newPlayer, health!.MaximumHealth);
        rooms.RPCForRoom(view, nameof(SetMaxEp_), newPlayer, maxEp);
        rooms.RPCForRoom(view, nameof(SetCurEp_), newPlayer, currentEp);
        // Buffs travel as effects with their remaining time, since their layers are not sent.
        foreach (var (name, effect) in RunningEffects())
            rooms.RPCForRoom(view, nameof(CreateEff), newPlayer, name, effect.skillUseInfo.rank, effect.remainTime);
    }

    [RoomMessage]
    public void OnReceiveDefenseInfo(string defenseInfoStr, bool monsterDead, float posX, float posY)
    {
        if (LevelManager.Instance is { currentChapterData.chapter: Modes.Defense } level && User.IsMulti)
            level.ReceiveDefenseInfo(defenseInfoStr, monsterDead, new(posX, posY));
    }
}
