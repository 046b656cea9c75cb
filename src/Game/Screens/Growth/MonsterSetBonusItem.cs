namespace Orvantis.Game;

/// <summary>Six monsters; each time all of them are researched further, the set gives more.</summary>
public sealed class MonsterSetBonusItem : Component
{
    public const string Set = "setMonster";
    const float RowHeight = 112;

    public Label textTitle, textBaseDesc, textCurrentDesc;
    public readonly MonsterItem[] monsterItems = new MonsterItem[6];
    public Button buttonGet;
    public SceneObject iconNotice, fxComplete;
    public SetBonusCsvData csvData;

    static User Player => User.instance;
    int Level => Player.GetSetBonusInfo(Set, csvData);

    public static SceneObject Build(out MonsterSetBonusItem item)
    {
        item = new();
        var monsters = Row().Spaced(8);
        for (var i = 0; i < item.monsterItems.Length; i++)
            monsters.Children.Add(MonsterItem.Build(out item.monsterItems[i], 72));
        return Row("MonsterSetBonusItem", item, RowHeight, monsters,
            [Text(out item.textTitle, 17), Text(out item.textCurrentDesc, 15), Text(out item.textBaseDesc, 13, Palette.Second)],
            Button(out item.buttonGet, "활성화", ButtonKind.Aim, width: 152, height: 60)
                .Under(Badge().As(out item.iconNotice).Hidden(), CharacterUpgradePanel.Sparks(24, 2, 0.26f).As(out item.fxComplete)));
    }

    public static bool IsMaxUpgrade(int level) => level >= GameConst.MonsterUpgradeMaxLevel;

    /// <summary>All six are researched further than the set.</summary>
    public static bool CanRaise(SetBonusCsvData set)
    {
        var level = Player.GetSetBonusInfo(Set, set);
        return !IsMaxUpgrade(level) && Array.TrueForAll(Members(set), monster => Player.userInfo.GetUpgrade(monster) > level);
    }

    public static string[] Members(SetBonusCsvData set) => [set.setId1, set.setId2, set.setId3, set.setId4, set.setId5, set.setId6];

    public override void OnCreate() => buttonGet.Clicked.Add(OnClickGet);

    public void SetSetBonus(SetBonusCsvData row)
    {
        csvData = row;
        textBaseDesc.Text = LocalizeString.Format("레벨당 {0}".LC(), LocalizeString.Format(row.desc, row.stat1Value));
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        var (level, canRaise) = (Level, CanRaise(csvData));
        DrawMonsters(level);
        buttonGet.Interactable = iconNotice.Active = canRaise;
        buttonGet.SceneObject.Active = !IsMaxUpgrade(level);
        Need<RowLook>().SetChosen(canRaise);
        textTitle.Text = LocalizeString.Format((level == 0 ? "챕터{0}, {1} 몬스터 <color=#ff0000>Lv.{2}</color>" : "챕터{0}, {1} 몬스터 <color=#00ff00>Lv.{2}</color>").LC(),
            csvData.idx + 1, csvData.idx + 10, level);
        textCurrentDesc.Text = LocalizeString.Format(level == 0 ? csvData.descRedColored : csvData.descGreenColored, Math.Pow(csvData.stat1Value, level).ToStringLC("N2"));
    }

    public void OnClickGet()
    {
        if (!CanRaise(csvData))
        {
            DrawMonsters(Level);
            AlertUI.instance?.ShowAlert("몬스터 연구를 더 해야 합니다.".LC());
            return;
        }

        Player.AddSetBonusInfo(Set, csvData, 1);
        ShowGetEffectAni();
        Player.AddQuestCount(QuestCsvData.Mission.setMonster, csvData.idx + 1, 1);
        User.Note("성장", "심화 연구", "연구", $"챕터{csvData.idx + 1} 몬스터", level: Level);
        GameSaveDataManager.instance?.SaveToServerNow(false);
    }

    void DrawMonsters(int level)
    {
        foreach (var (i, monster) in Members(csvData).Index())
        {
            var research = Player.userInfo.GetUpgrade(monster);
            monsterItems[i].SetMonster(monster, research, locked: level >= research);
        }
    }

    void ShowGetEffectAni()
    {
        const float time = 0.3f;
        foreach (var (i, monster) in monsterItems.Index())
            monster.imageIcon.SceneObject.DOSparkleColorAdd(time, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, i * 0.05f, ignoreTimeScale: true, maxScale: 1.1f);
        buttonGet.SceneObject.DOSparkleColorAdd(time, 1, SquashOption.None, Color.White, 1, Ease.InBack, ignoreTimeScale: true);
        CharacterUpgradePanel.Restart(fxComplete);
        AudioClips.PlayForUI(AudioClips.Instance?.monsterSetBonusGetSound);
    }
}
