/*
 * Builds the scene tree of a lobby and wires its widgets to the component that runs it. Build
 * makes the loadout first, because the panel needs a reference to it, then lets Boss or Levels
 * create the panel and the left side, and adds the skill bar and the lock cover. The small helpers
 * hand their labels and buttons back through out parameters, straight into the fields of the
 * panel. Fields that a mode has no widget for stay null, and the panels test for that. BuildInside
 * wraps the same lobby as a hidden page with a title and a way back.
 */
using Type = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game;

/// <summary>How all lobbies look: the battle on the left, what the hero takes along on the right.</summary>
static class BattleLobby
{
    const float Left = 496, PictureHeight = 210, TallPicture = 290, FactWidth = 230, FactHeight = 54;

    /// <summary>Slides over the cards of the modes; the arrow leads back to them.</summary>
    public static SceneObject BuildInside(Type type, BattlePopups popups)
    {
        var lobby = Build(type, popups).Hidden();
        lobby.Children.Add(Arrow("ButtonBack", out var back).OnBoard(80, 99).Mirrored());
        lobby.Children.Add(Text(BattleMode.NameOf(type), 28, ink: true).OnBoard(136, 98, 420, 46));
        return lobby.With(new BackStep { button = back });
    }

    public static SceneObject Build(Type type, BattlePopups popups)
    {
        var loadout = Loadout(type, out var pages);
        // World boss and guild battle are measured by damage and get a BattleBossPanel; every
        // other mode has levels and gets a BattlePanel.
        var (battle, rules) = type is Type.Boss or Type.Guild ? Boss(type, popups, pages) : Levels(type, popups, pages);
        var lobby = new SceneObject("Lobby")
        {
            UiRect = UiRect.Fill(),
            Components = [rules],
            Children =
            [
                battle.OnBoardDown(86, 162, Left, 512),
                loadout.OnBoardDown(598, 162, 597, 368),
                SkillBar(type).OnBoard(598, 544, 597, 130, Align.BottomLeft),
            ],
        };
        // Spans both wells with a small margin: they reach from x 86 to 598 + 597 = 1195, the
        // cover from 84 to 1196.
        lobby.Children.Add(LockCover(out var cover).OnBoardDown(84, 160, 1112, 516));
        (rules.chapterLockPanel, rules.needChapterNum) = (cover, BattleMode.Of(type).NeedChapter);
        return lobby;
    }

    static (SceneObject, BattleLobbyPanel) Levels(Type type, BattlePopups popups, BattleLoadout loadout)
    {
        var (isDefense, isGuild) = (type == Type.Defense, type == Type.GuildDefense);
        // Exists before the widgets do, since their builders write into its fields. Only Defense
        // gets a start popup and a ranking; the other modes enter directly from the button.
        var panel = new BattlePanel
        {
            type = type,
            loadout = loadout,
            popupBattleSweep = popups.sweep,
            popupBattleStart = isDefense ? popups.defenseStart : null,
            popupRanking = isDefense ? popups.defenseRanking : null,
        };
        // The facts go to numbered places. Guild defense fills 0 and 1; the other modes take 0 and
        // 2 here and get 1 and 3 below.
        var made = Board(StagePicture.Build(out panel.picture, 0, 0, Left, PictureHeight),
            Arrow("ButtonPrev", out panel.buttonPrev).At(90, 212).Mirrored(),
            Text(out panel.textBattleNum, 26, align: Align.Center, ink: true).At(0, 214, 220, 40, Align.Top),
            Arrow("ButtonNext", out panel.buttonNext).At(90, 212, Align.TopRight),
            Text(out panel.textNeedPower, 15, align: Align.Center).At(0, 266, 460, 26, Align.Top),
            Fact(0, isDefense || isGuild ? "전투 길이" : "제한 시간", out panel.textLimitTime),
            Fact(isGuild ? 1 : 2, isGuild ? "클리어 보상" : isDefense ? "웨이브당 보상" : "마리당 보상", out panel.textKillReward, type),
            Enter(type, out panel.buttonStart));
        // Guild defense keeps no record and cannot be swept, so it shows its tickets instead, and
        // the kill, best reward and sweep fields stay null.
        if (isGuild)
            made.Children.Add(Tickets(out panel.textTicket, type));
        else
        {
            made.Children.Add(Fact(1, "처치 기록", out panel.textKillNum!));
            made.Children.Add(Fact(3, "보상 최고 획득량", out panel.textBestReward!, type));
            made.Children.Add(Sweep(out panel.buttonComplete));
        }
        // These labels must exist for Defense, because BattlePanel asks for the rank in that mode
        // without testing them for null.
        if (isDefense)
            made.Children.Add(RankStrip(out panel.buttonRanking,
                Text(out panel.textMyRank, 17, Palette.Value, ink: true),
                Text(out panel.textRankRecord, 17, ink: true)));
        return (made, panel);
    }

    static (SceneObject, BattleLobbyPanel) Boss(Type type, BattlePopups popups, BattleLoadout loadout)
    {
        var isGuild = type == Type.Guild;
        var panel = new BattleBossPanel
        {
            type = isGuild ? BattleBossPanel.Type.Guild : BattleBossPanel.Type.Boss,
            loadout = loadout,
            popupBattleSweep = popups.sweep,
            popupBattleStart = popups.bossStart,
            popupRanking = isGuild ? popups.guildRanking : popups.bossRanking,
        };
        // The guild battle needs the lower picture: it ends at 210, the row of members takes 222
        // to 278, and the facts start at 304. Without that row the picture can reach down to 290.
        var made = Board(StagePicture.Build(out panel.picture, 0, 0, Left, isGuild ? PictureHeight : TallPicture),
            RankStrip(out panel.buttonRanking, Text(out panel.textMyRank, 17, Palette.Value, ink: true)),
            Fact(0, isGuild ? "이번 주 누적 피해량" : "오늘 누적 피해량", out panel.textTodayDamage), Fact(1, "최고 피해량", out panel.textBestDamage),
            Fact(2, "제한 시간", out panel.textLimitTime), Fact(3, "보상 최고 획득량", out panel.textBestReward, type),
            Sweep(out panel.buttonComplete), Enter(type, out panel.buttonStart));
        if (isGuild)
        {
            made.Children.Add(Tickets(out panel.textTicket, type));
            made.Children.Add(Text(out panel.textCountDown!, 64, Palette.Value, Align.Center, ink: true).At(0, 60, 160, 90, Align.Top));
            made.Children.Add(Text(out panel.textWaiting!, 20, align: Align.Center, ink: true).At(0, 140, 300, 30, Align.Top));
            // The seats share the width of the row by growing, so their number can change without
            // new positions.
            var members = Widgets.Row(UiRect.At(14, 222, Left - 28, 56)).Spaced(8);
            // The length of the array in the panel decides how many seats are built, and each
            // built item is stored back into it.
            for (var i = 0; i < panel.guildBattleMemberItems.Length; i++)
                members.Children.Add(GuildBattleMemberItem.Build(out panel.guildBattleMemberItems[i]).Growing());
            made.Children.Add(members);
        }
        return (made, panel);
    }

    static SceneObject Sweep(out Button? button) => Button(out button, "소탕", width: 146, height: 60).At(14, 12, Align.BottomLeft);

    static SceneObject Tickets(out Label? text, Type type) => Balance(out text, $"UI/Icon/ui_icon_{BattleMode.Of(type).TicketType}", width: 92).At(16, 166);

    /// <summary>
    /// The picture is the first child, ahead of the parts that overlap it.
    /// </summary>
    static SceneObject Board(SceneObject picture, params SceneObject[] parts) =>
        Well(new(), [picture, .. parts]);

    /// <summary>Over the foot of the picture: the own place, and the way to all others.</summary>
    static SceneObject RankStrip(out Button button, params SceneObject[] texts)
    {
        var own = Widgets.Row(UiRect.At(14, 6, 100, 30), [Text("내 순위", 15, ink: true), .. texts])
            .With(new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Bed, Beyond = Edges.Of(12, 2), TakesPointer = false });
        // Lets the plate follow the length of the rank texts, which differ by mode and arrive at
        // run time; 100 is only the starting width.
        own.UiRect!.FitWidth = true;
        var all = Button(out button, "랭킹", icon: "UI/menu-ranking").At(0, 0, Align.TopRight);
        return new("Rank") { UiRect = UiRect.At(8, 8, Left - 16, 48), Children = [own, all] };
    }

    /// <summary>A caption over its value, in two columns; the picture of its currency stands before an amount.</summary>
    static SceneObject Fact(int place, string caption, out Label text, Type? pays = null)
    {
        // The lowest bit of the place is the column, the rest is the row. Place 3 lands at x 14 +
        // 238 = 252 and y 304 + 62 = 366, and its right edge at 482 leaves the same margin of 14
        // as on the left.
        var (x, y) = (14 + (place & 1) * (FactWidth + 8), 304 + (place >> 1) * (FactHeight + 8));
        var made = new SceneObject("Fact")
        {
            UiRect = UiRect.At(x, y, FactWidth, FactHeight),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }],
            Children = [Text(caption, 13, Palette.Second).At(14, 5, FactWidth - 28, 22), Text(out text, 18).At(pays is null ? 14 : 44, 24, FactWidth - 58, 26)],
        };
        // The icon covers x 12 to 40, which is why the value starts at 44 instead of 14 when a
        // currency is given.
        if (pays is { } type)
        {
            made.Children.Add(Picture(out var icon, "", 28).At(12, 23));
            icon.Sprite = TextReward.IconOf(BattleMode.Of(type).Pays);
        }
        return made;
    }

    static SceneObject Enter(Type type, out Button button)
    {
        var made = Button(out button, "입장", ButtonKind.Aim, width: 302, height: 60).At(14, 12, Align.BottomRight);
        // Insets the first child to make room for the price, which relies on the order in which
        // Button adds its own children.
        made.Children[0].Filling(new(20, 116, 3, 10));
        made.Children.Add(new("Price")
        {
            UiRect = UiRect.At(62, 3, 64, 34, Align.Right),
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/pill"), Color = Palette.BedOnYellow, TakesPointer = false }],
            Children =
            [
                Picture($"UI/Icon/ui_icon_{BattleMode.Of(type).TicketType}", 34).At(2, 0, Align.Left),
                Text(out var count, 18, align: Align.Center, ink: true).Filling(new(32, 6, 0, 2)),
            ],
        });
        // The price shown is fixed at one ticket and is not read from the mode.
        count.Text = "1";
        return made;
    }

    static SceneObject Loadout(Type type, out BattleLoadout loadout)
    {
        // The type is set at once because the loadout uses it as the index of its stored pages.
        loadout = new() { type = type };
        // Both views fill the same well, and BattleLoadout keeps just one of them active. The
        // order of the two choices matters too: the loadout takes item 1 for patterns.
        return Well(new(),
            LoadoutView.Build(out loadout.abilities, hasIcons: false, "아직 어빌리티가 없습니다."),
            LoadoutView.Build(out loadout.patterns, hasIcons: true, "아직 문양이 없습니다."),
            Choices(out loadout.buttonChangeAP, "어빌리티", "문양").At(14, 14, 276, 42)).With(loadout);
    }

    static SceneObject SkillBar(Type type)
    {
        const int pages = 3, slots = 7;
        // The type of the skill panel has the battle modes one place later, so Arcade (0) becomes
        // 1 and Boss (4) becomes 5. The two enums must keep the same order for this cast to hold.
        var bar = new SkillUsePanel
        {
            type = (SkillUsePanel.Type)(type + 1),
            slotButtons = new CharacterAbilityButton[pages],
            skillButtons = new SkillButton[slots],
        };
        var made = Well(new()).With(bar);
        // The index counts from 0, the number on the button from 1.
        for (var i = 0; i < pages; i++)
            made.Children.Add(SkillPanel.Page(out bar.slotButtons[i], i + 1).At(13, 13 + 36 * i));
        for (var i = 0; i < slots; i++)
        {
            // Seven slots of 64 at steps of 73 end at 78 + 438 + 64 = 580, inside the well of 597.
            made.Children.Add(SkillSlot(out var skill, size: 64).At(78 + 73 * i, 33));
            (bar.skillButtons[i], skill.textRemainCoolTime) = (skill, null);
            skill.SceneObject.Add(new SkillExplained { skill = skill });
        }
        return made;
    }
}
