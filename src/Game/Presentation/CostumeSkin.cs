/*
 * Builds one skin from a list of costumes and puts it on a skeleton. Compose starts from the
 * cloth, lays the other kinds' pictures over it slot by slot, and lists the slots left without
 * one; Wear needs both that skin and that list. ToPlaces and ToIds turn costume ids into table
 * places for rooms and back. Every list is indexed by the value of Kind.
 */
using Kind = Orvantis.Game.CostumeCsvData.Type;

namespace Orvantis.Game;

/// <summary>One skin out of up to eight costumes: cloth is the base, every other kind brings the pictures of its own slots.</summary>
static class CostumeSkin
{
    const string AtRest = "skin", StringOfBalloon = "Base_M";

    /// <summary>
    /// Also the length of the arrays that rooms carry, so the values of Kind must run from 0
    /// without gaps.
    /// </summary>
    public static readonly int Kinds = Enum.GetValues<Kind>().Length;

    /// <summary>
    /// Cloth is missing because it is the base. A slot belongs to one group only; in two, the later
    /// group would overwrite the picture of the earlier.
    /// </summary>
    static readonly (Kind Kind, string[] Slots)[] groups =
    [
        (Kind.head, ["Hair", "Head", "Head_G", "Head_BG", "Head_1", "Hair_Tail", "Hair_T_G", "Hair_B"]),
        (Kind.acc, ["Acc", "Acc_G", "Acc_Body", "Acc_Body_G"]),
        (Kind.hat, ["Hat", "Hat_G"]),
        (Kind.weapon, ["Weapon", "Weapon_G", "Weapon_R", "Weapon_L", "Weapon_L_G"]),
        (Kind.wing, ["Wing_R", "Wing_L", "Wing_B_G"]),
        (Kind.tail, ["Tail", "Tail_G"]),
        (Kind.balloon, ["Balloon", "Balloon_G"]),
    ];

    static readonly string[] strings = ["Balloon_line_1", "Balloon_line_2", "Balloon_line_3"];

    /// <summary>Answers the skin, and lists the slots that have nothing to show; without a known cloth the figure's own base serves.</summary>
    public static SkeletonSkin Compose(Skeleton skeleton, IReadOnlyList<string?> costumes, List<string> hidden)
    {
        hidden.Clear();
        var skin = new SkeletonSkin("newSkin");
        var cloth = RowOf(costumes, Kind.cloth)?.skinName;
        if ((cloth is null ? null : skeleton.Data.FindSkin(cloth)) is { } worn)
            skin.Add(worn);
        else if (skeleton.Data.FindSkin(StringOfBalloon) is { } plain)
            skin.Add(plain);

        foreach (var (kind, slots) in groups)
        {
            // Without a row the name passed on is null, so all slots of this kind end up in
            // hidden.
            var row = RowOf(costumes, kind);
            foreach (var slot in slots)
                SetSkin(skeleton, skin, slot, row?.skinName, row?.skinNum, hidden);
        }
        // The strings are drawn only with a known balloon, and their pictures come from the base
        // skin, not from the balloon's own.
        var line = RowOf(costumes, Kind.balloon) is null ? null : StringOfBalloon;
        foreach (var slot in strings)
            SetSkin(skeleton, skin, slot, line, null, hidden);
        return skin;
    }

    /// <summary>
    /// Null when the list is too short for the kind, the place is empty, or the table does not know
    /// the id.
    /// </summary>
    static CostumeCsvData? RowOf(IReadOnlyList<string?> costumes, Kind kind) =>
        (int)kind < costumes.Count && costumes[(int)kind] is { } id ? CostumeCsvData.dict.GetValueOrDefault(id) : null;

    /// <summary>Copies one slot's picture, or notes that it has none.</summary>
    static void SetSkin(Skeleton skeleton, SkeletonSkin into, string slot, string? skinName, string? skinNum, List<string> hidden)
    {
        var index = skeleton.Data.SlotIndex(slot);
        var picture = string.IsNullOrEmpty(skinName) || index < 0 ? null
            : skeleton.Data.FindSkin(skinName)?.Get(index, string.IsNullOrEmpty(skinNum) ? AtRest : skinNum);
        // Stored under the resting name whatever it was called in its source, and in place of any
        // picture the cloth had there.
        if (picture is not null)
            into.Set(index, AtRest, picture);
        else if (!hidden.Contains(slot))
            hidden.Add(slot);
    }

    public static void Wear(Skeleton skeleton, SkeletonSkin skin, List<string> hidden)
    {
        // The order matters: the skin must be on before the slots go to rest, and hiding comes
        // last because going to rest would undo it.
        skeleton.Skin = skin;
        skeleton.SlotsToRest();
        foreach (var name in hidden)
            if (skeleton.FindSlot(name) is { } slot)
                (slot.Attachment, slot.Color) = (null, slot.Color with { A = 0 });
    }

    /// <summary>As rooms carry it: places in the table, -1 for nothing.</summary>
    public static int[] ToPlaces(IReadOnlyList<string?>? costumes)
    {
        var places = new int[Kinds];
        // A missing list, a short one or an unknown id gives -1. A first id with idx 12 and
        // nothing else gives 12, then -1 up to the end.
        for (var i = 0; i < Kinds; i++)
            places[i] = costumes is not null && i < costumes.Count && costumes[i] is { } id && CostumeCsvData.dict.TryGetValue(id, out var row) ? row.idx : -1;
        return places;
    }

    public static string?[] ToIds(int[] places)
    {
        var ids = new string?[Kinds];
        // Numbers outside the table become null instead of failing. Places missing from a short
        // array stay null, and those beyond Kinds are ignored.
        for (var i = 0; i < Math.Min(Kinds, places.Length); i++)
            ids[i] = places[i] >= 0 && places[i] < CostumeCsvData.list.Count ? CostumeCsvData.list[places[i]].uniqueId : null;
        return ids;
    }
}
