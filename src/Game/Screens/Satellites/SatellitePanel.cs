/*
 * Lists the satellites, shows what the selected one demands and starts the fight for it. OnStart
 * builds the rows, and Select moves the choice, on which Price, the notice and the pane all
 * depend. Demands is the single source for the rules: CanChallenge asks whether all are met, and
 * Draw turns the same entries into text. User events lead back to RefreshInfo, so pane and notice
 * follow growth, equipment and keys.
 */
using Kind = Orvantis.Game.EquipmentCsvData.Type;

namespace Orvantis.Game;

/// <summary>Satellites are won by beating their guard: key cards pay for it, and each asks for something that has grown.</summary>
public sealed partial class SatellitePanel : DrawnLate
{
    /// <summary>
    /// Upgrade keys that must each reach the level in mainUpgrades.
    /// </summary>
    static readonly string[] mainStats = ["attack", "life", "armor", "ep", "regenLife", "regenEp"];

    public SceneObject satelliteParent;
    public SatelliteItem[] satelliteItems = [];
    public SatelliteItem? currentItem;
    public Button buttonChallenge;
    public Image imageSatellite;
    public Label textName, textDesc, textSatelliteKey;
    public NoticeChild noticeChild;

    static User Player => User.instance;
    /// <summary>
    /// Having no entry for the key card counts as zero cards.
    /// </summary>
    static int Keys => Player.GetEquipmentInfo(Kind.material, GameConst.SatelliteKeyIdx)?.count ?? 0;
    /// <summary>
    /// Falls back to the first satellite until a row is selected, so the notice can be worked out
    /// before OnStart. The list must not be empty.
    /// </summary>
    SatelliteCsvData Selected => currentItem?.csvData ?? SatelliteCsvData.list[0];
    int Price => Player.GetSatelliteChallengePrice(Selected.num);

    public override void OnCreate()
    {
        buttonChallenge.Clicked.Add(OnClickChallenge);
        Player.eventChangeUpgrade += OnChangeUpgrade;
        Player.EventChangeEquipments += OnChangeEquipments;
        Player.eventClearedChapter += RefreshInfo;
        Player.eventChangeSatellite += OnChangeSatellite;
        Player.eventStartGame += RefreshNotice;
    }

    public override void OnStart()
    {
        // Row i shows entry i of the list, which lets the equipped index below pick its row
        // directly. An index outside the rows, such as -1, finds nothing and the list is not
        // scrolled.
        satelliteItems = new SatelliteItem[SatelliteCsvData.list.Count];
        for (var i = 0; i < satelliteItems.Length; i++)
        {
            satelliteParent.Children.Add(SatelliteItem.Build(out satelliteItems[i]));
            satelliteItems[i].SetCsvData(SatelliteCsvData.list[i]);
            satelliteItems[i].eventTouchButton.Add(OnTouchButton);
        }
        textSatelliteKey.Text = Keys.ToString();
        Select(satelliteItems[0]);
        if (satelliteItems.ElementAtOrDefault(Player.userInfo.equippedSatellite) is { } worn)
            zv.delayCall(0, () => SceneObject.GetBelow<ScrollView>()?.ScrollToRow(worn.SceneObject, ani: false), true);
    }

    public override void RefreshInfo()
    {
        // The badge is set right here rather than in Draw, so it does not wait for the panel to be
        // drawn.
        base.RefreshInfo();
        RefreshNotice();
    }

    public void RefreshNotice() => noticeChild.SetNotice(Keys >= Price && CanChallenge(Selected));

    void OnTouchButton(SatelliteItem item)
    {
        Select(item);
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    void Select(SatelliteItem item)
    {
        // The old row is released before the new one is marked, so choosing the same row again
        // leaves it marked.
        currentItem?.SetSelected(false);
        currentItem = item;
        item.SetSelected(true);
        RefreshInfo();
    }

    void OnChangeUpgrade(string key, int level) => RefreshInfo();
    void OnChangeSatellite(int idx) => RefreshInfo();

    void OnChangeEquipments(Kind kind, int idx)
    {
        // Of the materials only the key card matters here. Other kinds pass, because owned
        // equipment, drones and amplifiers can meet a demand.
        if (kind is Kind.material && idx != GameConst.SatelliteKeyIdx)
            return;

        textSatelliteKey.Text = Keys.ToString();
        RefreshInfo();
    }

    /// <summary>
    /// A satellite that demands nothing can be challenged, as All is true for an empty sequence.
    /// Checking stops at the first demand not met.
    /// </summary>
    public static bool CanChallenge(SatelliteCsvData row) => Demands(row).All(static demand => demand.IsMet);

    /// <summary>Everything that it asks for, in the order in which it is told.</summary>
    static IEnumerable<(bool IsMet, string Met, string NotMet, object Value)> Demands(SatelliteCsvData row)
    {
        // A value of 0 in the row means no such demand, and nothing is yielded for it. Each entry
        // carries both wordings, so the reader picks one by IsMet and fills in Value.
        var record = Player.userInfo;
        if (row.needChapter > 0)
            yield return (record.clearedChapterNum >= row.needChapter, "<color=#00ff00>{0}</color> 클리어\n", "<color=#ff0000>{0}</color> 클리어\n",
                ChapterCsvData.chapterNumDict[row.needChapter].name);
        // Equipment kinds 0 to 5 must each hold an entry at exactly this index; a higher one does
        // not stand in for it.
        if (row.allEquipments > 0)
            yield return (Enumerable.Range(0, 6).All(slot => Owns((Kind)slot, row.allEquipments)),
                "모든 장비 등급 <color=#00ff00>{0}</color> 보유\n", "모든 장비 등급 <color=#ff0000>{0}</color> 보유\n", GameConst.SubRankStrs[row.allEquipments]);
        if (row.drone > 0)
            yield return (Owns(Kind.drone, row.drone), "드론 등급 <color=#00ff00>{0}</color> 보유\n", "드론 등급 <color=#ff0000>{0}</color> 보유\n",
                GameConst.SubRankStrs[row.drone]);
        if (row.amplifier > 0)
            yield return (Owns(Kind.amplifier, row.amplifier), "증폭기 등급 <color=#00ff00>{0}</color> 보유\n", "증폭기 등급 <color=#ff0000>{0}</color> 보유\n",
                GameConst.SubRankStrs[row.amplifier]);
        if (row.mainUpgrades > 0)
            yield return (mainStats.All(stat => record.GetUpgrade(stat) >= row.mainUpgrades),
                "주능력치 6종 성장 <color=#00ff00>Lv.{0}</color> 이상\n", "주능력치 6종 성장 <color=#ff0000>Lv.{0}</color> 이상\n", row.mainUpgrades);
        if (row.liberation > 0)
            yield return (record.GetUpgrade("liberation") >= row.liberation, "해탈 <color=#00ff00>Lv.{0}</color> 이상\n",
                "해탈 <color=#ff0000>Lv.{0}</color> 이상\n", row.liberation);
        if (row.quantumJump > 0)
            yield return (record.GetUpgrade("quantumJump") >= row.quantumJump, "퀀텀 점프 <color=#00ff00>Lv.{0}</color> 이상",
                "퀀텀 점프 <color=#ff0000>Lv.{0}</color> 이상", row.quantumJump);

        // An existing entry is enough; its count is not looked at.
        static bool Owns(Kind kind, int idx) => Player.GetEquipmentInfo(kind, idx) != null;
    }

    protected override void Draw()
    {
        imageSatellite.Sprite = CharacterIconSystem.GetEquipmentIcon($"Satellite_{Selected.num}");
        textName.Text = Selected.name;
        // Goes through all demands, met or not. Line breaks come from the texts themselves, so
        // only the last demand goes without one.
        textDesc.Text = string.Concat(Demands(Selected)
            .Select(static demand => LocalizeString.Format((demand.IsMet ? demand.Met : demand.NotMet).LC(), demand.Value)));
        buttonChallenge.Need<PriceLook>().Show(Price.ToStringLC("N0"), Keys >= Price && CanChallenge(Selected));
    }

    /// <summary>The keys are taken when the guard has fallen.</summary>
    public void OnClickChallenge()
    {
        var level = LevelManager.Instance;
        if (level.banTeleport)
            return;

        // The first reason that applies is the one told: place, then demands, then keys. Without
        // current chapter data the comparison is false, and the place does not stand in the way.
        var refusal = level.currentChapterData?.chapter >= Modes.First ? "지금은 입장할 수 없습니다."
            : !CanChallenge(Selected) ? "아직 도전할 수 없습니다."
            : Keys < Price ? "위성 보안카드가 부족합니다."
            : null;
        if (refusal != null)
        {
            AlertUI.instance?.ShowAlert(refusal.LC());
            return;
        }

        GotoUtil.Instance.CloseAllframes();
        // Nothing is deducted here; the satellite's number goes along to tell which fight to
        // start.
        level.TeleportByUI(ChapterCsvData.dict["Satellite"], Selected.num);
    }
}
