namespace Orvantis.Game;

/// <summary>The player: his record, and all that reads and changes it, one topic a file.</summary>
public sealed partial class User : Component
{
    [Manager]
    public static User instance = null!;

    /// <summary>Replaced at each sign-in.</summary>
    public UserInfo userInfo = new();

    /// <summary>Play has begun; true until the scene ends.</summary>
    public bool started;

    /// <summary>Stats of the player's characters; the hero's come first.</summary>
    public List<AttributeContainer> attrList = [];
    public List<AttributeContainer> attrsForPowerSort = [];

    /// <summary>Stats of the player's characters by the character's table row.</summary>
    public Dictionary<string, AttributeContainer> myAttrs = [];

    // The older equipment model.
    public List<Equipment> myEquipments = [];
    public double[][][] equipmentStats = EquipmentStats.New();

    AttributeContainer? Hero => attrList.Count > 0 ? attrList[0] : null;

    /// <summary>How strong the hero is; 0 until he is there.</summary>
    public double Power => Hero?.GetPower() ?? 0;

    [AtLoad]
    static void StaticInit()
    {
        startedSingleByDisconnect = false;
        guildBattleIncreaseLevel = 8;
    }

    public override void OnStart() => ListenToTeleports();

    public override void OnFrame() => Step();

    public override void OnDestroy() => ForgetRooms();

    void RecalcHero() => Hero?.RecalcStatWithUpgradeEvent();
}
