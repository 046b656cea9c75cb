/*
 * Draws the skill bar and keeps it in step with the user's data. ShowPage picks the page through
 * GetSkillSlotIdx, binds its skills with RefreshInfo and marks its button with SetSelectedSlot.
 * Equip events rebind a single slot instead. On the main bar OnFrame watches the cooldowns and
 * dims the other page buttons while pagesOpen is false. OnCreate, OnEnable and OnFrame wait for
 * Player.started, as page and skills come from the user's data.
 */
namespace Orvantis.Game;

/// <summary>A bar of seven skills: one page of six, and the satellite's.</summary>
public sealed partial class SkillUsePanel : Component
{
    const int SatelliteSlot = 6;
    const float PageRest = 0.6f, LookPeriod = 0.2f, ShutPage = 0.45f;

    internal const string CoolingDown = "쿨타임 중인 스킬은 해제가 불가능 합니다.\n마을로 이동하여 변경해 주세요.";

    /// <summary>Main shows the page in use, the others what the hero takes into that mode.</summary>
    public enum Type { Main, Arcade, Vr, Dungeon, Defense, Boss, Guild, Satellite, GuildDefense }

    public Type type;
    public CharacterAbilityButton[] slotButtons = [];
    public SkillButton[] skillButtons = [];

    /// <summary>The bonus line; a bar without the placeholder has none.</summary>
    public Item? equippedBestSkill;
    public SceneObject? emptyEquipped;
    public Label? textEquippedBonus;
    public bool init;
    public int selectedSlotIdx;

    bool pagesOpen = true;
    /// <summary>
    /// restedFor grows by LookPeriod per look, not by frame time: looks without a cooldown give
    /// 0.2, 0.4, 0.6 and 0.8, and only the fourth passes the strict test against PageRest.
    /// </summary>
    float restedFor, untilLook;

    static User Player => User.instance;

    public override void OnCreate()
    {
        for (var i = 0; i < slotButtons.Length; i++)
        {
            // Each handler needs its own copy, since the loop variable is shared and would equal
            // slotButtons.Length by the time of a click.
            var page = i;
            slotButtons[i].button.Clicked.Add(() => OnClickSlot(page));
        }
        Player.eventStartGame += OnStartGame;
        Player.EventEquipSkill += OnEquipSkill;
        Player.EventUnEquipSkill += OnUnEquipSkill;
        Player.eventEquipSatellite += OnEquipSatellite;
        if (type == Type.Main)
            Player.EventChangeSkillSlot += OnChangeSkillSlot;
        if (emptyEquipped != null)
            Player.EventChangeMySkill += OnChangeMySkill;
        // When the game has already started, OnStartGame may not come again, so the main bar is
        // filled here; the other types leave it to OnEnable.
        if (init || !Player.started)
            return;

        init = true;
        if (type == Type.Main)
            ShowPage();
    }

    public override void OnEnable()
    {
        if (type != Type.Main && Player is { started: true })
            ShowPage();
    }

    /// <summary>The page that the bar shows; -1 for none.</summary>
    public int GetSkillSlotIdx() => type switch
    {
        Type.Main => Player.equippedSkillSlotIdx,
        Type.Satellite => -1,
        _ => Player.userInfo.battleEquippedSkills[(int)type - 1],
    };

    public void RefreshInfo()
    {
        for (var i = 0; i < skillButtons.Length; i++)
            BindSlot(i, i == SatelliteSlot ? SatelliteSkill(Player.userInfo.equippedSatellite) : SkillAt(i));
        RefreshEquippedBonus();
    }

    /// <summary>Other pages wait until all powers have rested for a moment, so that they don't flicker between two blows.</summary>
    public override void OnFrame()
    {
        // The timer is the last operand, so it runs down only on a main bar of a started user.
        if (type != Type.Main || Player is not { started: true } || (untilLook -= Clock.RealDelta) > 0)
            return;

        untilLook = LookPeriod;
        restedFor = IsCoolingDown() ? 0 : restedFor + LookPeriod;
        var open = restedFor > PageRest;
        if (open == pagesOpen)
            return;

        pagesOpen = open;
        SetSelectedSlot(selectedSlotIdx);
    }

    public void SetSelectedSlot(int idx)
    {
        selectedSlotIdx = idx;
        for (var i = 0; i < slotButtons.Length; i++)
        {
            slotButtons[i].imageButton.Sprite = i == idx ? slotButtons[i].spriteSelected : slotButtons[i].spriteUnselected;
            slotButtons[i].textNum.Color = i == idx ? Palette.OnYellow : Palette.Second;
            Ink(slotButtons[i].textNum, i != idx);
            var isShut = i != idx && !pagesOpen;
            slotButtons[i].imageButton.Color = Color.White with { A = isShut ? ShutPage : 1 };
            // Set after the palette colour, which would overwrite this alpha.
            slotButtons[i].textNum.Color = slotButtons[i].textNum.Color with { A = isShut ? ShutPage : 1 };
        }
    }

    public void RefreshEquippedBonus()
    {
        if (emptyEquipped == null)
            return;

        var (grade, skill) = Player.GetEquippedBestSkillInfo();
        emptyEquipped.Active = skill is null;
        equippedBestSkill!.SceneObject.Active = textEquippedBonus!.SceneObject.Active = skill is not null;
        if (skill is null)
            return;

        equippedBestSkill.SetSkillCsvData(skill, 0, 0);
        // A grade under 1 counts as 1, so the divisor is never zero and the shown factor is at
        // most 1.
        textEquippedBonus.Text = LocalizeString.Format("받는 피해 x{0}".LC(), CharacterPanel.ToStringForMultiplySmall(1 / Math.Max(1, grade)));
    }

    public void ShowEquipEffetAni(int idx)
    {
        if (type != Type.Main)
            return;

        const float time = 0.3f;
        skillButtons[idx].icon.SceneObject.DOSparkle(time, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, ignoreTimeScale: true, maxScale: 1.1f);
        skillButtons[idx].imageFrame.SceneObject.DOSparkle(time, 1, SquashOption.None, Color.White, 1, Ease.InBack, ignoreTimeScale: true, maxScale: 1);
    }

    public void OnStartGame()
    {
        init = true;
        ShowPage();
    }

    public void OnChangeSkillSlot(int page) => ShowPage();
    public void OnEquipSkill(int slot, string id) => RefreshSlot(slot);
    public void OnUnEquipSkill(int slot) => RefreshSlot(slot);
    public void OnEquipSatellite(int satelliteIdx) => BindSlot(SatelliteSlot, SatelliteSkill(satelliteIdx));

    public void OnChangeMySkill(string id)
    {
        if (skillButtons.Any(button => button.csvData?.uniqueIdStr == id))
            RefreshEquippedBonus();
    }

    void ShowPage()
    {
        selectedSlotIdx = GetSkillSlotIdx();
        RefreshInfo();
        SetSelectedSlot(selectedSlotIdx);
    }

    /// <summary>
    /// The equip events give a slot but no page. They are taken to concern the page in use, so a
    /// bar that shows another page ignores them.
    /// </summary>
    void RefreshSlot(int slot)
    {
        if (selectedSlotIdx != Player.equippedSkillSlotIdx)
            return;

        BindSlot(slot, SkillAt(slot));
        RefreshEquippedBonus();
    }

    /// <summary>
    /// A bar may have fewer than seven buttons; a slot past its end is skipped, as with the
    /// satellite's slot 6 on a bar of six.
    /// </summary>
    void BindSlot(int slot, string? id)
    {
        if (slot < skillButtons.Length)
            skillButtons[slot].SetSkill(id, slot);
    }

    /// <summary>Whoever has no page of his own fights with that of the field.</summary>
    string? SkillAt(int slot) => Player.userInfo.myEquippedSkills[GetSkillSlotIdx() is >= 0 and var page ? page : Player.userInfo.currentSkillSlotIdx][slot];

    /// <summary>
    /// An index outside the table, such as -1, gives null, and SetSkill then gets no id.
    /// </summary>
    static string? SatelliteSkill(int idx) => idx >= 0 && idx < SatelliteCsvData.list.Count ? SatelliteCsvData.list[idx].skillCsvData?.uniqueIdStr : null;
}
