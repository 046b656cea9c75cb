using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>Currencies, tickets and materials that the player holds; a click explains each.</summary>
public sealed class ResourceListPanel : Component
{
    const float CellSize = 88;

    static readonly Type[] currencies =
    [
        Type.gold, Type.dia, Type.powerCoin, Type.quantum, Type.cpu, Type.abilityCoin, Type.patternCoin, Type.darkMatter,
        Type.arcadeTicket, Type.vrTicket, Type.dungeonTicket, Type.defenseTicket, Type.bossTicket, Type.guildBattleTicket,
        Type.summonBox11Equipment, Type.summonBox11Skill, Type.summonBox11Drone, Type.summonBox11Amplifier,
        Type.summonBox34Equipment, Type.summonBox34Skill, Type.summonBox34Drone, Type.summonBox34Amplifier,
        Type.mileage, Type.guildCoin, Type.costumeTicket, Type.eventCoin, Type.moonTicket, Type.rouletteTicket, Type.dice,
    ];

    public SceneObject itemParent;

    Item[] items = [];
    bool isDirty = true;

    static User Player => User.instance;
    static List<EquipmentCsvData> Materials => EquipmentCsvData.typeListDict.GetValueOrDefault(EquipmentCsvData.Type.material) ?? [];

    public static SceneObject Build()
    {
        var panel = new ResourceListPanel();
        var grid = GridOf(out panel.itemParent, CellSize, "가진 자원이 없습니다", "Icons/menu-bag").Filling(new(84, 84, 160, 44));
        for (var i = 0; i < currencies.Length + Materials.Count; i++)
            panel.itemParent.Children.Add(Cell(out _, CellSize).Hidden());
        return Board("ResourceListPanel", panel, grid);
    }

    public override void OnCreate()
    {
        items = [.. itemParent.GetAllBelow<Item>()];
        if (Player == null)
            return;

        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.EventUpdateUserInfoDouble += OnUpdateUserInfoDouble;
        Player.EventChangeEquipments += OnChangeEquipments;
    }

    public override void OnDestroy()
    {
        if (Player == null)
            return;

        Player.EventUpdateUserInfoInt -= OnUpdateUserInfoInt;
        Player.EventUpdateUserInfoDouble -= OnUpdateUserInfoDouble;
        Player.EventChangeEquipments -= OnChangeEquipments;
    }

    public override void OnEnable() => isDirty = true;

    // Gold changes with each monster, and nobody looks then.
    public override void OnLateFrame()
    {
        if (!isDirty || Player is not { started: true })
            return;

        isDirty = false;
        foreach (var (i, type) in currencies.Index())
        {
            var name = type == Type.dia ? "allDia" : type.ToString();
            var amount = Player.userInfo.doubleKeys.Contains(name) ? Player.userInfo.GetDoubleValue(name) : Player.userInfo.GetIntValue(name);
            items[i].SetReward(amount < 1 ? null : new(type, Math.Floor(amount)), "");
        }
        foreach (var (i, material) in Materials.Index())
        {
            var count = Player.GetEquipmentInfo(material)?.count ?? 0;
            items[currencies.Length + i].SetReward(count < 1 ? null : new(Type.equipment, count, material.uniqueId), "");
        }
    }

    void OnUpdateUserInfoInt(string key, int value) => isDirty = true;
    void OnUpdateUserInfoDouble(string key, double value) => isDirty = true;
    void OnChangeEquipments(EquipmentCsvData.Type type, int idx) => isDirty = true;
}
