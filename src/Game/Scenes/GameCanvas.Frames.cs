/*
 * Builds the main windows of the game and records them in the shared GotoUtil, so that menus and
 * other code can open them or pick one of their tabs. Frames calls one builder per window. Most
 * builders hand a list of tabs to Badged, which supplies a badge per tab, or to Tabbed, where the
 * builder makes badges itself and pins them to tab items by index. What several tabs share, such
 * as a slot bar or a figure, is built first and passed to each of them. The side menu reads the
 * recorded frames, so it has to be built after these.
 */
using Category = Orvantis.Game.ShopCsvData.Category;

namespace Orvantis.Game;

// The main frames, each with the tabs that its ways count on.
static partial class GameCanvas
{
    /// <summary>
    /// The list is filled at once, not lazily, and its builders run from left to right. When the
    /// call returns, the frame fields of ways are set, and the menu tiles depend on that.
    /// </summary>
    static IEnumerable<SceneObject> Frames(
        BattleHud hud, GotoUtil ways, SummonPopups summons, EquipmentPopups equipment,
        PopupMonsterResult research, BattlePopups battles, PopupTreasureBox boxes) =>
    [
        ChapterMap(hud, ways), Growth(ways, research), Battles(ways, battles), PsychicPowers(ways), Equipment(ways, equipment), Summons(ways, summons),
        Shop(ways), Mail(ways), Rankings(ways), Quests(ways), Events(ways), Costumes(ways), Settings(ways), Packages(ways),
        Guild(ways, battles), Bag(ways, boxes), NoticeFrame.Build(out ways.noticeFrame),
    ];

    static SceneObject ChapterMap(BattleHud hud, GotoUtil ways)
    {
        // Build hands back the panel, its tabs and the power button through out parameters. The
        // battle screen then borrows the panel's mode label, which exists only after this call.
        var panel = TeleportPanel.Build(out ways.teleportPanel, out var tabs, out var power);
        hud.modeIndicatorInTeleportPanel = ways.teleportPanel.textMode;
        return Window("TeleportFrame", ways.teleportFrame = new(), "UI/menu-map", "챕터 이동", tabs, Money("gold", "allDia"), HeadButtons(power), panel);
    }

    static SceneObject Growth(GotoUtil ways, PopupMonsterResult research) => Badged(
        "UpgradeFrame", ways.upgradeFrame = new(), "UI/menu-growth", "성장", out ways.upggradeFrame_TabMenu,
        [
            ("능력치", CharacterUpgradePanel.Build),
            ("해탈", badge => CharacterLiberationPanel.Build(badge).Under(TabMoney("cpu"))),
            ("퀀텀 점프", badge => CharacterQuantumJumpPanel.Build(badge).Under(TabMoney("quantum"))),
            ("몬스터", badge => CharacterMonsterPanel.Build(badge, research)),
            ("세트효과", MonsterSetBonusPanel.Build),
            ("어빌리티", badge => CharacterAbilityPanel.Build(badge).Under(TabMoney("patternCoin", "abilityCoin"))),
            ("특수", badge => CharacterSpecialPanel.Build(badge).Under(TabMoney("darkMatter"))),
        ], Money("gold", "allDia", "powerCoin"));

    static SceneObject Battles(GotoUtil ways, BattlePopups popups)
    {
        // This order ties everything below together: lobby i, toggle i and card i all belong to
        // modes[i]. With Dungeon at index 2, lobbies[2] is its lobby and the third card opens it.
        BattlePanel.Type[] modes = [BattlePanel.Type.Arcade, BattlePanel.Type.Vr, BattlePanel.Type.Dungeon, BattlePanel.Type.Defense, BattlePanel.Type.Boss];
        var cards = Row(new UiRect()).Spaced(13).OnBoardDown(84, 172, 1112, 480);
        cards.Need<Stack>().Stretch = true;
        // ToArray matters, because the same lobby objects go into the window and into the toggles.
        // A lazy query would build a second set when read again, and the toggles would then switch
        // lobbies that are not on screen.
        var lobbies = modes.Select(mode => BattleLobby.BuildInside(mode, popups)).ToArray();
        var frame = Window("BattleFrame", ways.battleFrame = new(), "UI/menu-battle", "전투", [cards, popups.Keys, Money("allDia"), .. lobbies]);
        // The cards and the window's own icon and title are what a toggle gets as disableFrames.
        // They are looked up by path, so renaming those parts in the window would leave nulls
        // here.
        var behindLobby = new[] { cards, frame.Find("Frame/ImageIcon")!, frame.Find("Frame/TextTitle")! };
        // One toggle per mode, each with its own lobby as the frame to show and the chapter its
        // mode needs. The buttons are made here and reach the cards together with the toggle.
        ways.battleFrame_ToggleFrameButtons = [.. modes.Select((mode, i) => new ToggleFrameButton
        {
            frames = [lobbies[i]], disableFrames = behindLobby, disableFrameToggle = true, button = new(), needChapterNum = BattleMode.Of(mode).NeedChapter,
        })];
        // The card opens the lobby and the lobby's back button closes it through the same
        // OnClickToggle, so both ways go through one state. The lobby must contain a ButtonBack,
        // or the lookup fails.
        foreach (var (i, toggle) in ways.battleFrame_ToggleFrameButtons.Index())
        {
            cards.Children.Add(BattleInfoItem.Build(modes[i], toggle));
            lobbies[i].With(new Wire { from = lobbies[i].Find("ButtonBack")!.Need<Button>(), to = toggle.OnClickToggle });
        }
        return frame;
    }

    static SceneObject PsychicPowers(GotoUtil ways)
    {
        // One slot bar serves the four skill tabs. It is built before them because their builders
        // take bar, and it is placed in the window once, outside the tabs.
        var slots = SkillPanel.Bar(out var bar);
        return Badged("SkillFrame", ways.skillFrame = new(), "Icons/menu-skill", "초능력", out ways.skillFrame_TabMenu,
        [
            ("기본", badge => SkillPanel.Build(SkillCsvData.Type.basic, badge, bar)),
            ("생존", badge => SkillPanel.Build(SkillCsvData.Type.survive, badge, bar)),
            ("광역", badge => SkillPanel.Build(SkillCsvData.Type.aoe, badge, bar)),
            ("버프", badge => SkillPanel.Build(SkillCsvData.Type.buff, badge, bar)),
            ("세트효과", SkillSetBonusPanel.Build),
        ], Money("gold", "allDia"), slots);
    }

    static SceneObject Equipment(GotoUtil ways, EquipmentPopups popups)
    {
        // Tabs start at 162, but the parts of the first tab lie under a second row of choices.
        // That row starts at 161 and is 44 high, so it ends at 205, and 218 leaves a gap of 13.
        const float top = 162, belowChoices = 218;
        // Made before the tabs because the local function Worn fills it while the window is built.
        // It is attached to the finished window at the end.
        var worn = new NoticeObject();
        return Badged("EquipmentFrame", ways.equipmentFrame = new(), "UI/menu-equipment", "장비", out ways.equipmentFrame_TabMenu,
        [
            ("장비", Worn),
            ("세트효과", badge => EquipmentSetBonusPanel.Build(badge, top)),
            ("나노머신", badge => EquipmentSubPanel.Build(EquipmentCsvData.Type.nanoMachine, badge, popups, top)),
            ("드론", badge => EquipmentSubPanel.Build(EquipmentCsvData.Type.drone, badge, popups, top)),
            ("컴퓨터", badge => EquipmentComputerPanel.Build(badge, top)),
            ("증폭기", badge => EquipmentSubPanel.Build(EquipmentCsvData.Type.amplifier, badge, popups, top)),
            ("공격위성", badge => SatellitePanel.Build(badge, top)),
        ], Money("gold", "allDia", "cpu")).With(worn);

        // Its badge gathers those of the seven places.
        SceneObject Worn(NoticeChild badge)
        {
            // The array keeps one set of badges for three uses: the panels, the choices and the
            // gathering notice object. Left as a lazy query, each use would get badges of its own.
            var badges = kinds.Select(static _ => new NoticeChild()).ToArray();
            (worn.noticeChildThis, worn.noticeChildren) = (badge, [.. badges]);
            // The index is cast to the equipment type, so the order of kinds must match the first
            // values of that enum. A name inserted in the middle would shift the panels after it
            // to the wrong type.
            var tabs = kinds.Select((kind, i) => new Tab(kind, EquipmentSubPanel.Build((EquipmentCsvData.Type)i, badges[i], popups, belowChoices))).ToArray();
            var choices = Choices(out ways.equipmentFrame_EquipmentTabMenu, tabs).OnBoard(84, 161, 1112, 44);
            foreach (var (i, each) in badges.Index())
                choices.Marked(each, ways.equipmentFrame_EquipmentTabMenu.tabItems[i]);
            // The choices only switch between panels, so the panels themselves must be added here
            // as children too.
            return new("Panel") { UiRect = UiRect.Fill(), Children = [choices, .. tabs.Select(static tab => tab.Panel!)] };
        }
    }

    static SceneObject Summons(GotoUtil ways, SummonPopups popups)
    {
        (string Name, SummonPanel.Type Type)[] kinds =
            [("장비", SummonPanel.Type.equipmentSub1), ("드론", SummonPanel.Type.drone), ("증폭기", SummonPanel.Type.amplifier), ("초능력", SummonPanel.Type.skill)];
        var badges = kinds.Select(_ => new NoticeChild()).ToArray();
        // Passed by ref to each Build call, so the first panel can create the slots menu and later
        // ones can see what is already there. It has to start as null.
        TabMenu? slots = null;
        // ToArray forces the Build calls to run here. Without it slots would still be null on the
        // next line, since a lazy Select runs only when it is read.
        var tabs = kinds.Select((kind, i) => new Tab(kind.Name, SummonPanel.Build(kind.Type, popups, badges[i], ref slots))).ToArray();
        ways.summonFrame_EquipmentTabMenu = slots!;
        var history = Button(out var openHistory, "소환내역", width: 136);
        var frame = Tabbed("SummonFrame", ways.summonFrame = new(), "Icons/menu-summon", "소환", out ways.summonFrame_TabMenu, tabs,
            HeadButtons(history.With(new Wire { from = openHistory, to = () => popups.history.SetOn() })), Money("allDia", "mileage"));
        // Badge i was given to the panel of tab i, so the mark goes to the tab item with the same
        // index.
        foreach (var (i, badge) in badges.Index())
            frame.Marked(badge, ways.summonFrame_TabMenu.tabItems[i]);
        return frame;
    }

    static SceneObject Shop(GotoUtil ways)
    {
        var frame = Badged("ShopFrame", ways.shopFrame = new(), "Icons/menu-shop", "상점", out ways.shopFrame_TabMenu,
        [
            ("핫앤뉴", badge => ShopPanel.Build(badge, Category.hotNew)),
            ("잡화", badge => ShopPanel.Build(badge, Category.normal, Category.etc)),
            ("보석", badge => ShopPanel.Build(badge, Category.dia)),
            ("꾸미기", badge => ShopPanel.Build(badge, Category.costume)),
            ("마일리지", badge => ShopPanel.Build(badge, Category.mileage)),
            ("랜덤", RandomShopPanel.Build),
        ], Money("allDia", "mileage"));
        // The shelves are found again in the finished window, because Badged returns the window
        // and not the panels its builders made.
        var shelves = frame.GetAllBelow<ShopPanel>();
        return frame.With(ShopNotice.Over(offers: Selling(Category.hotNew), ads: Selling(Category.dia)));

        // Finds the shelf by what it sells, not by tab position, so tabs may be reordered. If no
        // tab listed the category, this would return null in spite of the exclamation mark.
        ShopPanel Selling(Category goods) => shelves.Find(shelf => shelf.categories.Contains(goods))!;
    }

    static SceneObject Mail(GotoUtil ways) => MailFrame.Build(out ways.mailFrame);

    static SceneObject Rankings(GotoUtil ways) => Tabbed("RankingFrame", ways.rankingFrame = new(), "UI/menu-ranking", "랭킹", out ways.rankingFrame_TabMenu,
        [
            new("TOP 50", ChapterRankingPanel.Build(ChapterRankingPanel.RankType.Top50)),
            new("내 순위", ChapterRankingPanel.Build(ChapterRankingPanel.RankType.My)),
        ]);

    static SceneObject Quests(GotoUtil ways) => Badged("QuestFrame", ways.questFrame = new(), "Icons/menu-quest", "퀘스트", out ways.questFrame_TabMenu,
        [
            ("메인", badge => QuestPanel.Build(QuestCsvData.Type.main, badge)),
            ("일일", badge => QuestPanel.Build(QuestCsvData.Type.daily, badge)),
            ("반복", badge => QuestPanel.Build(QuestCsvData.Type.normal, badge)),
            ("출석", badge => QuestAttendancePanel.Build(QuestAttendancePanel.Type.attendance, badge)),
            ("칭호", badge => QuestPanel.Build(QuestCsvData.Type.title, badge)),
        ], Money("gold", "allDia"));

    static SceneObject Costumes(GotoUtil ways)
    {
        (string Name, CostumeCsvData.Type Type)[] slots =
        [
            ("머리", CostumeCsvData.Type.head), ("의상", CostumeCsvData.Type.cloth), ("모자", CostumeCsvData.Type.hat), ("무기", CostumeCsvData.Type.weapon),
            ("장신구", CostumeCsvData.Type.acc), ("날개", CostumeCsvData.Type.wing), ("꼬리", CostumeCsvData.Type.tail), ("풍선", CostumeCsvData.Type.balloon),
        ];
        // The figure is built first because the eight slot tabs need its outfit. They share this
        // one object, so a choice in any tab can show on the same figure.
        var figure = CostumeEquippedPanel.Build(out var outfit);
        return Tabbed("CostumeFrame", ways.costumeFrame = new(), "UI/menu-costume", "꾸미기", out ways.costumeFrame_TabMenu,
            [.. slots.Select(slot => new Tab(slot.Name, CostumePanel.Build(slot.Type, outfit)))], Money("allDia", "costumeTicket"), figure);
    }

    static SceneObject Settings(GotoUtil ways)
    {
        // Build returns only the scene object, so the component is fetched from it. The settings
        // tile in the menu needs the component in ways.
        var frame = SettingFrame.Build();
        ways.settingFrame = frame.Need<SettingFrame>();
        return frame;
    }

    static SceneObject Packages(GotoUtil ways) => Badged("PackageFrame", ways.packageFrame = new(), "UI/menu-package", "패키지", out ways.packageFrame_TabMenu,
        [
            ("한정", badge => ShopPanel.Build(badge, Category.package, Category.package_monthly, Category.package_holiday)),
            ("초능력", badge => ShopPanel.Build(badge, Category.package_skill)),
        ], Money("allDia", "mileage"));

    static SceneObject Guild(GotoUtil ways, BattlePopups battles)
    {
        // These indexes belong to two different menus: shopTab counts the tabs of the guild window
        // (join 0, info 1, shop 2), while applicantsTab counts the sub tabs inside the info panel.
        // Moving a tab means changing its number.
        const int shopTab = 2, applicantsTab = 1;
        // The join badge is made with the manager, so that the manager and the mark on tab 0 below
        // hold the same one.
        var manager = new GuildTabManager { noticeChildForJoin = new() };
        var shop = new NoticeChild();
        var info = GuildInfoPanel.Build(out var overview, out manager.guildInfoSubTab);
        var frame = Tabbed("GuildFrame", ways.guildFrame = new(), "UI/menu-guild", "길드", out ways.guildFrame_TabMenu,
            [
                new("가입", GuildTabManager.BuildJoining()), new("길드 정보", info), new("상점", ShopPanel.Build(shop, Category.guild)),
                new("랭킹", GuildRankingPanel.Build()),
                new("길드 전투", BattleLobby.Build(BattlePanel.Type.Guild, battles)),
                new("길드 방어전", BattleLobby.Build(BattlePanel.Type.GuildDefense, battles)),
            ], Money("allDia", "guildCoin")).With(manager);
        // The tab menu comes out of Tabbed, while the manager is attached in the same expression.
        // It can therefore receive the menu only afterwards.
        manager.guildTabMenu = ways.guildFrame_TabMenu;
        info.Marked(overview.guildMemberApprovePanel.noticeChild, manager.guildInfoSubTab.tabItems[applicantsTab]);
        return frame.Marked(manager.noticeChildForJoin, ways.guildFrame_TabMenu.tabItems[0]).Marked(shop, ways.guildFrame_TabMenu.tabItems[shopTab]);
    }
}
