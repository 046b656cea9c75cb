/*
 * Drives the real game through its windows and hands the name of each view to a callback, which
 * for Save writes a picture. ShowAll sets the order: Start signs a guest in, Show visits the
 * frames as a new player, Enrich fills the account, and Show, ShowPopups and ShowPlaces follow.
 * Popups lean on what Enrich gave, such as a guild and drones with a kit. Nearly every picture
 * goes through Look, which lets the game run for a moment first. All steps share one host and one
 * player, so each has to close what it opened.
 */
namespace Orvantis.Gallery;

/// <summary>Every window of the game with all its tabs, and the popups that show much.</summary>
/// <param name="look">Hears the name of what is on the screen.</param>
/// <param name="only">A part of the names that count; all when empty.</param>
public sealed class AllWindows(Host host, Action<string> look, string only = "", float settled = 0.6f)
{
    /// <summary>
    /// These are looked up at each use and not kept, since the game sets them up only while Start
    /// runs.
    /// </summary>
    static User Player => User.instance;
    static UserInfo Record => Player.userInfo;
    static GotoUtil Ways => GotoUtil.Instance!;

    /// <summary>Plays the real game with a server of its own, and saves a picture of each: first as a new player finds it, then as a rich one does.</summary>
    public static void Save(string folder, string only, int width, int height, string language)
    {
        var data = Directory.CreateTempSubdirectory("windows").FullName;
        // The server and the host keep their data in the same new folder, so every call meets a
        // new player, and deleting one folder clears up after both.
        var server = Server.ServerHost.Start(Server.Settings.Inside(data, App.FindContent()) with { SeededPlayers = 60 }).Result;
        using (var host = new Host(new() { Window = true, Width = width, Height = height, SaveFolder = data }))
        {
            (HttpNetworkManager.krHttpServerUrl, HttpNetworkManager.glHttpServerUrl) = (server.Address, server.Address);
            // Address and key have to be in place before ShowAll loads the first scene, because
            // the game talks to this server from then on. Both address fields get the same server,
            // so it does not matter which of them the game picks.
            ZvCrypto.UseKey(server.PayloadKey);
            Preferences.Set("__language__", language);
            Preferences.Set("__rule__", 1); // Koreans agree to the terms first
            new AllWindows(host, name => Screen.Capture().Save(Path.Combine(folder, name + ".png")), only).ShowAll();
        }
        // The host is closed by now, so nothing asks the server any more, and the folder goes only
        // after the server has let go of it.
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(data, recursive: true);
    }

    void ShowAll()
    {
        Start();
        Show("new");
        Enrich();
        Show("rich");
        ShowPopups();
        ShowPlaces();
    }

    void Start()
    {
        Scene.Load("LoadingScene");
        host.Run(0.1f);
        // This calls the callback directly, because the settling time in Look could outlast the
        // loading screen.
        look("loading");
        // Either the consent popup or the sign-in menu comes first, so the wait ends with
        // whichever is there.
        host.RunUntil(() => Scene.First<PopupRule>(activeOnly: true) is { InPlay: true }
            || Scene.First<TitleLoginMenu>(activeOnly: true) is { InPlay: true }, 60);
        // Some countries ask for consent first.
        if (Scene.First<PopupRule>(activeOnly: true) is { } rule)
        {
            Look("PopupRule");
            host.Click(rule.toggleGame.SceneObject);
            host.Click(rule.togglePrivacy.SceneObject);
            host.Click(rule.buttonConfirm!.SceneObject);
            host.RunUntil(() => Scene.First<TitleLoginMenu>(activeOnly: true) is { InPlay: true }, 60);
        }
        Look("title");
        ShowSignIn();
        host.Click(Scene.First<TitleLoginMenu>()!.guestIdLoginButton.SceneObject);
        // The start button can be pressed only after the sign-in has gone through; a click before
        // that would be lost.
        host.RunUntil(() => Initializer.Instance is { buttonStart.Interactable: true }, 30);
        // An empty list keeps the guide from laying its hints over the windows.
        GuideManager.instance!.guideComponents = [];
        host.Click("ButtonStart");
        // Started alone is not enough: the title has to be gone too, or it would still cover the
        // first pictures.
        host.RunUntil(() => Player.started && Initializer.Instance is null, 60);
        host.Point(Vector2.One); // in a corner it explains nothing
        host.Run(3);
    }

    void ShowSignIn()
    {
        // Both popups are closed again before the method returns, and the last wait lets them
        // vanish, as Start then clicks the guest button beneath them.
        var (load, signIn) = (Initializer.Instance!.loadGameFrame, PopupCloudSignIn.instance!);
        load.SetOn();
        Look("title PopupLoadGame");
        load.SetOff();
        signIn.Ask(CloudAccount.Google, static _ => { });
        Look("title PopupCloudSignIn");
        signIn.SetOff(false);
        signIn.AskAgain(new(CloudAccount.Google, "somebody.new@example.com", ""), static _ => { });
        Look("title PopupCloudSignIn again");
        signIn.SetOff(false);
        host.Run(settled);
    }

    /// <param name="player">Begins the name of each picture.</param>
    public void Show(string player)
    {
        Ways.CloseAllframes();
        Look($"{player} Battlefield");
        // The number says after how many clicks a button is back where it began. ButtonChat has
        // three states, so clicks one and two are pictured, and the third only restores the first
        // view.
        foreach (var (button, states) in new[] { ("ButtonMenu", 2), ("ButtonChat", 3) })
            for (var i = 1; i <= states; i++)
            {
                host.Click(button);
                if (i < states)
                    Look($"{player} Battlefield {button} {i}");
            }
        // The filter looks at the frame's own name, without "new" or "rich" before it. The
        // pictures of the battlefield above are taken whatever it says.
        foreach (var frame in Ways.allFrames.Where(frame => frame.Name.Contains(only)))
        {
            Ways.OpenOrSetAsLastSibling(frame);
            ShowTabs(frame, [], $"{player} {frame.Name}");
            if (frame == Ways.battleFrame)
                ShowLobbies($"{player} {frame.Name}");
            Ways.CloseAllframes();
        }
    }

    /// <summary>A tab may hold tabs of its own.</summary>
    void ShowTabs(BaseFrame frame, TabMenu[] outer, string name)
    {
        host.Run(0.1f); // a tab follows one frame later
        // Takes the first visible tab menu that is not yet being walked through. If there is none
        // left, the view is complete and gets its picture. As outer grows by one menu with each
        // call, the recursion ends.
        if (frame.SceneObject.GetAllBelow<TabMenu>().Find(menu => menu.InPlay && !outer.Contains(menu)) is not { } menu)
        {
            Look(name);
            return;
        }

        // Hidden tabs are skipped but still counted, so a number names the same tab for every
        // player. A first tab with two inner ones and a plain second tab give the endings "1 1",
        // "1 2" and "2".
        foreach (var (i, tab) in menu.tabItems.Index())
            if (tab.InPlay)
            {
                tab.Activate();
                // A menu that stands beside the first and not inside it is walked through under
                // each of its tabs, so two and three tabs make six pictures.
                ShowTabs(frame, [.. outer, menu], $"{name} {i + 1}");
            }
    }

    void ShowLobbies(string name)
    {
        foreach (var (i, lobby) in Ways.battleFrame_ToggleFrameButtons.Index())
        {
            lobby.OnClickToggle();
            Look($"{name} {i + 1}");
            // A lobby that is no longer on must not be clicked, since that would open it again.
            if (lobby.IsToggleOn())
                lobby.OnClickToggle();
        }
    }

    public void ShowPopups()
    {
        // The popups below open in the order of the list, each through the call that fits it, and
        // several need the rich player: the guild popup reads his guild, and the drone popup looks
        // for a drone with a kit.
        QELReward[] finds = [new(QELReward.Type.gold, 1200), new(QELReward.Type.dia, 1200), new(QELReward.Type.dice, 1200)];
        (string Name, Action Open)[] popups =
        [
            ("PopupReward", () => PopupReward.instance!.SetRewards([.. finds], "", "상품 구입".LC())),
            ("PopupConfirm", () => PopupConfirm.instance!.SetTitleAndDescAndPrice(
                "초기화".LC(), "보석을 소모하여\n모든 특수능력을 초기화 하시겠습니까?".LC(), "1,000", TextReward.IconOf(QELReward.Type.dia))),
            ("PopupSummonResult", () => Scene.First<SummonPanel>()!.ReqSummon(2)),
            ("PopupSummonHistory", () => Scene.First<PopupSummonHistory>()!.SetOn()),
            ("PopupBuffs", () => Scene.First<PopupBuffs>()!.SetOn()),
            ("PopupEquipSkill", () => PopupEquipSkill.instance!.SetCsvData(SkillCsvData.list[3])),
            ("PopupBattleSweep", () => Scene.First<PopupBattleSweep>()!.SetType(BattlePanel.Type.Arcade)),
            ("PopupOffLineReward", () => Scene.First<PopupOffLineReward>()!.OnOffLineReward(
                ChapterCsvData.dictList[12][20], 9000, 4e9, [new(QELReward.Type.equipment, 12, "Slime")])),
            ("PopupCombineAll", () => Scene.First<EquipmentSubPanel>()!.OnClickCombineAll()),
            ("PopupSummonReward", () => Scene.First<PopupSummonReward>()!.SetType(SummonPanel.Type.equipmentSub1)),
            ("PopupSummonRate", () => Scene.First<SummonPanel>()!.buttonSummonRate.Clicked.Raise()),
            ("PopupMonsterResult", () => Scene.First<PopupMonsterResult>()!.SetResults(
                [.. CharacterCsvData.dict.Values.TakeLast(9).Select(static monster => new MonsterUpgradeResult(monster, 7, 12))])),
            ("PopupShopConfirm", () => Scene.First<PopupShopConfirm>()!.SetItemAndPrice(
                ShopCsvData.dict.Values.First(), "", 300, TextReward.IconOf(QELReward.Type.dia), false)),
            ("PopupOtherUserInfo", () => PopupOtherUserInfo.Ask(1)),
            ("PopupOtherGuildInfo", () => PopupOtherGuildInfo.Ask(1)),
            ("PopupGuildManageGuild", () => Scene.First<PopupGuildManageGuild>()!.SetGuildInfo(Player.guildInfo!)),
            ("PopupBattleStart", () => Scene.First<PopupBattleStart>()!.SetNum(3)),
            ("PopupBattleRanking", () => Scene.First<PopupBattleRanking>()!.Show(1)),
            ("PopupDroneSkill", () =>
            {
                // The rows of the drones are there only once their frame is open. First throws if
                // no drone has a kit, which Enrich prevents.
                Ways.Goto_EquipmentFrame_Drone();
                host.Run(settled);
                Scene.All<EquipmentDroneItem>().First(static row => Player.GetEquipmentInfo(row.csvData) is EquipmentDroneInfo { kit: > 0 })
                    .OnClickButtonSkill();
            }),
            ("PopupNickname", OpenOfSettings<ChangeNicknameFrame>),
            ("PopupEmail", OpenOfSettings<EmailFrame>),
            ("PopupAccount", OpenOfSettings<AccountFrame>),
            ("PopupAccountRemoval", OpenOfSettings<PopupAccountRemoval>),
            ("PopupLogin", OpenOfSettings<PopupIngameLoginMenu>),
        ];
        foreach (var (name, open) in popups.Where(popup => popup.Name.Contains(only)))
        {
            open();
            // The result of a summoning gets four seconds more before its picture than the others.
            host.Run(name == "PopupSummonResult" ? 4 : 0);
            Look(name);
            // All active frames are closed, not just the popup, because some entries open a frame
            // beneath it, such as the settings.
            foreach (var popup in Scene.All<BaseFrame>(activeOnly: true))
                popup.SetOff();
            host.Run(0.5f);
        }
    }

    /// <summary>The village, and each battle mode some seconds after its start and at its end.</summary>
    void ShowPlaces()
    {
        Ways.CloseAllframes();
        // The filter sees the word "place" as well, so "place" alone picks all six and "Boss" just
        // one.
        foreach (var place in new[] { "Village", "Arcade", "Vr", "Dungeon", "Defense", "Boss" }.Where(place => $"place {place}".Contains(only)))
        {
            if (place == "Village")
                Ways.Goto_Village();
            else
                LevelManager.Instance.TeleportByUI(ChapterCsvData.dict[place], 1, battleStartType: PopupBattleStart.Type.Challenge);
            // Without this second the wait below could end at once, before the teleport has set
            // its flags.
            host.Run(1);
            host.RunUntil(static () => LevelManager.Instance is { teleporting: false, banTeleport: false }, 60);
            Look($"place {place} start");
            host.Run(6);
            Look($"place {place}");
            if (place == "Village")
                continue;

            // A battle is left to run to its end, which may take up to 400 seconds of game time.
            // The village has none and was left above.
            host.RunUntil(static () => PopupBattleResult.instance is { InPlay: true }, 400);
            host.Run(1);
            Look($"place {place} result");
            PopupBattleResult.instance!.OnClickConfirm();
            // The next teleport may start only when the player is back in a chapter of the field
            // and the teleport is over.
            host.RunUntil(static () => LevelManager.Instance is { currentChapterData.chapter: < Modes.First, teleporting: false, banTeleport: false }, 60);
        }
    }

    void OpenOfSettings<T>() where T : BaseFrame
    {
        // The popups of the settings are opened over their frame, which gets time to appear first.
        // T has to be in the scene by then.
        Ways.OpenOrSetAsLastSibling(Ways.settingFrame);
        host.Run(settled);
        Scene.First<T>()!.SetOn();
    }

    /// <summary>
    /// settled is the game time in seconds that a view gets to finish its opening movements before
    /// it is handed on.
    /// </summary>
    void Look(string name)
    {
        host.Run(settled);
        look(name);
    }

    /// <summary>Some months of play at once.</summary>
    public void Enrich()
    {
        Player.ClearChapter(ChapterCsvData.dictList[12][20]);
        foreach (var name in Record.doubleKeys)
            Player.Gain(name, 4.2e13);
        // Only counters that show up as money, tickets, coins or summon boxes are filled; the
        // other whole numbers stay as they are.
        foreach (var name in Record.intKeys.Where(static name => name is "dia" or "mileage" or "dice"
            || name.EndsWith("Ticket") || name.EndsWith("Coin") || name.StartsWith("summonBox")))
            Player.Gain(name, name == "dia" ? 128_000 : 57);

        // Half of the maximum shows an upgrade in progress. A line whose maximum is 0 or less gets
        // 300 instead.
        foreach (var line in CharacterUpgradeCsvData.dict.Values)
            Player.AddUpgrade(line.uniqueId, line.maxUpgrade > 0 ? line.maxUpgrade / 2 : 300);
        foreach (var items in EquipmentCsvData.typeListDict.Values)
        {
            // Two thirds and one more: nine items give seven, and a single item gives itself. From
            // four items on, at least one stays unowned, so both looks can be seen.
            var owned = items.Take(items.Count * 2 / 3 + 1).ToArray();
            foreach (var item in owned)
                Player.PickEquipment(item, 70);
            if (owned[^1].type is <= EquipmentCsvData.Type.equipmentSub7 or EquipmentCsvData.Type.drone or EquipmentCsvData.Type.nanoMachine)
                Player.EquipEquipment(owned[^1]);
        }
        var drones = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.drone].Where(static row => Player.GetEquipmentInfo(row) != null);
        // The last two owned drones stay as they were picked. ToArray fixes the list before the
        // loop changes what the query reads.
        foreach (var drone in drones.SkipLast(2).ToArray())
        {
            var own = (EquipmentDroneInfo)Player.GetEquipmentInfo(drone)!;
            (own.kit, own.stat1Value, own.statValues, own.skillId) = (3, 1.07, [1.04, 1.05], "FireBall");
            // The fields were written directly, so the game has to be told that this drone has
            // changed.
            Player.EventChangeEquipment(drone);
        }
        foreach (var calendar in new[] { "attendance", "starter", "starter2" })
            Record.myQuests[calendar] = new() { level = 11, count = 12 };
        QELReward[] presents = [new(QELReward.Type.dia, 500), new(QELReward.Type.gold, 500), new(QELReward.Type.dice, 500),
            new(QELReward.Type.cpu, 500), new(QELReward.Type.quantum, 500)];
        // One mail has a single reward, one has five and one has neither reward nor message, so
        // each layout appears in the list.
        Player.mails =
        [
            new() { mailIdx = 1, title = "Season reward", message = "For place 13 of last season.", rewards = [new(QELReward.Type.dia, 1200)], state = 1 },
            new() { mailIdx = 2, title = "Sorry for the wait", message = "Five presents for an hour of repairs.", state = 1, rewards = presents },
            new() { mailIdx = 3, title = "A happy new year", state = 1 },
        ];
        // Of 24 skills, numbers 0, 5, 10, 15 and 20 go into the slots 0 to 4.
        foreach (var (i, skill) in SkillCsvData.list.Take(24).Index())
        {
            Player.PickSkill(skill, 900, null);
            if (i % 5 == 0) // one of each kind
                Player.EquipSkill(skill, i / 5);
        }
        // Every third costume is left out, those with idx 2, 5, 8 and so on, so the list holds
        // owned and unowned ones.
        foreach (var costume in CostumeCsvData.list.Where(static costume => costume.idx % 3 < 2))
            Player.AddMyCostume(costume);

        HttpNetworkManager.instance.ReqInfo("/setUpGuild", new() { ["guildName"] = "Dawn", ["guildDesc"] = "Everybody is welcome.", ["joinType"] = 0 });
        foreach (var panel in Scene.All<CharacterAbilityPanel>())
            panel.OnClickModify();
        // The guild comes from the server with a later frame, and other requests may still be on
        // their way. The popups that follow need both to be done.
        host.RunUntil(static () => Player.guildInfo is not null && !HttpNetworkManager.instance.IsWaiting);
        BattleHud.instance!.buttonAuto!.SetFullAuto();
        host.Run(10); // for his first finds
    }
}
