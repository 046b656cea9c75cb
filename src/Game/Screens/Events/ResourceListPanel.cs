/*
 * Lists what the player holds as a grid of cells, currencies first and materials after them. The
 * user's change events do no drawing: they only set isDirty, and OnLateFrame redraws once for
 * however many changes came before it. Held reads the amounts afresh for each redraw, and cells
 * are matched to its results by position. Cells and empty places are made when first needed and
 * then reused, so both lists only grow.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>Currencies, tickets and materials that the player holds; a click explains each.</summary>
public sealed class ResourceListPanel : Component
{
    const float CellSize = 86;

    /// <summary>As many as the bag shows at once; empty places fill up a new player's.</summary>
    const int Places = 55;

    /// <summary>
    /// The order here is the order on the screen, as Held walks this array from the start.
    /// </summary>
    internal static readonly Type[] currencies =
    [
        Type.gold, Type.dia, Type.powerCoin, Type.quantum, Type.cpu, Type.abilityCoin, Type.patternCoin, Type.darkMatter,
        Type.arcadeTicket, Type.vrTicket, Type.dungeonTicket, Type.defenseTicket, Type.bossTicket, Type.guildBattleTicket,
        Type.summonBox11Equipment, Type.summonBox11Skill, Type.summonBox11Drone, Type.summonBox11Amplifier,
        Type.summonBox34Equipment, Type.summonBox34Skill, Type.summonBox34Drone, Type.summonBox34Amplifier,
        Type.mileage, Type.guildCoin, Type.costumeTicket, Type.eventCoin, Type.moonTicket, Type.rouletteTicket, Type.dice,
    ];

    public SceneObject itemParent;

    readonly List<Item> items = [];
    readonly List<SceneObject> emptyPlaces = [];
    bool isDirty = true;

    static User Player => User.instance;

    public static SceneObject Build()
    {
        var panel = new ResourceListPanel();
        return Board("ResourceListPanel", panel, GridOf(out panel.itemParent, CellSize, "가진 자원이 없습니다", "Icons/menu-bag").Filling(new(84, 84, 160, 44)));
    }

    public override void OnCreate()
    {
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.EventUpdateUserInfoDouble += OnUpdateUserInfoDouble;
        Player.EventChangeEquipments += OnChangeEquipments;
    }

    /// <summary>
    /// The amounts are read again at each opening, whether or not an event came meanwhile.
    /// </summary>
    public override void OnEnable() => isDirty = true;

    // Gold changes with each monster, and nobody looks then.
    public override void OnLateFrame()
    {
        // Until the player has started, isDirty stays set, so the first late frame after the start
        // fills the grid.
        if (!isDirty || Player is not { started: true })
            return;

        isDirty = false;
        // Held is lazy; the array keeps the lookups below from walking the whole inventory again
        // for each cell.
        var held = Held().ToArray();
        while (items.Count < held.Length)
        {
            itemParent.Children.Add(Cell(out var item, CellSize));
            // Add puts the new cell behind the empty places, so it is moved to the end of the
            // filled ones: the fourth cell gets index 3.
            item.SceneObject.SiblingIndex = items.Count;
            items.Add(item);
        }
        // With 12 kinds held, 43 places stay empty. With 60 the count is -5, which hides them all,
        // and a player with nothing gets none.
        ShowEmptyPlaces(held.Length > 0 ? Places - held.Length : 0);
        foreach (var (i, item) in items.Index())
        {
            item.SetReward(held.ElementAtOrDefault(i), "");
            // Comes after SetReward, as it replaces the count which that call wrote.
            if (i < held.Length && Player.userInfo.doubleKeys.Contains(held[i].type.ToString()))
                item.textCount.Text = NumberHelper.GetNumString(held[i].doubleAmount);
        }
    }

    void ShowEmptyPlaces(int count)
    {
        while (emptyPlaces.Count < count)
        {
            var place = new SceneObject("Empty") { UiRect = new(), Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel"), TakesPointer = false }] };
            itemParent.Children.Add(place);
            emptyPlaces.Add(place);
        }
        foreach (var (i, place) in emptyPlaces.Index())
            place.Active = i < count;
    }

    static IEnumerable<QELReward> Held()
    {
        foreach (var type in currencies)
        {
            // For dia the amount is looked up under another key than the name of its type.
            var name = type == Type.dia ? "allDia" : type.ToString();
            var amount = Player.userInfo.doubleKeys.Contains(name) ? Player.userInfo.GetDoubleValue(name) : Player.userInfo.GetIntValue(name);
            // Anything below 1 is left out and fractions are cut: 0.8 gives no cell, 2.7 shows as
            // 2.
            if (amount >= 1)
                yield return new(type, Math.Floor(amount));
        }
        foreach (var material in EquipmentCsvData.typeListDict.GetValueOrDefault(EquipmentCsvData.Type.material) ?? [])
            if (Player.GetEquipmentInfo(material) is { count: > 0 } stack)
                yield return new(Type.equipment, stack.count, material.uniqueId);
    }

    void OnUpdateUserInfoInt(string key, int value) => isDirty = true;
    void OnUpdateUserInfoDouble(string key, double value) => isDirty = true;
    void OnChangeEquipments(EquipmentCsvData.Type type, int idx) => isDirty = true;
}
