/*
 * Builds the whole play screen as one tree: the battle canvas, the canvas of frames and popups,
 * the guide layer, the power saving canvas and the touch mark. Build first makes the objects that
 * several parts share, such as the hud and GotoUtil, then passes them to the builders, which wire
 * themselves to them or hand back parts through out parameters. Inside BattleScreen the order of
 * children matters too: Meter and Loot fill what Chat and Tools are given after them.
 */
namespace Orvantis.Game;

/// <summary>The battle screen, and above it the frames and popups of the game. The title shows both when play starts.</summary>
static partial class GameCanvas
{
    /// <summary>
    /// The gaps leave room for canvases in between: power saving takes UiOrder + 2, which is 12,
    /// between the popups at 10 and the title at 20.
    /// </summary>
    public const int InGameOrder = 0, UiOrder = 10, TitleOrder = 20, OverlayOrder = 30;

    public static SceneObject Build()
    {
        var hud = new BattleHud { ingameUI = new() };
        var ways = new GotoUtil();
        var screens = new CanvasGroup();
        var summons = new SummonPopups();
        var equipment = new EquipmentPopups();
        // The popup itself joins the tree much later, but its research part is needed by Frames,
        // so it has to be built before them. The treasure box and its boxes follow the same rule.
        var results = PopupMonsterResult.Build(out var research);
        var battles = new BattlePopups();
        var openBoxes = PopupTreasureBox.Build(out var boxes);
        // The array is read twice, once for GotoUtil's list and once for the children of
        // FrameGroup. Both must see the same objects, or GotoUtil would hold frames that are not
        // on the screen.
        var frames = Frames(hud, ways, summons, equipment, research, battles, boxes).ToArray();
        // Every object that Frames yields is asked for its BaseFrame, so a new frame needs that
        // component. The list keeps the order of the frames.
        ways.allFrames = [.. frames.Select(static frame => frame.Need<BaseFrame>())];
        var buffs = PopupBuffs.Build(out var popupBuffs);
        var guide = new GuideManager();
        var touches = new InputSystem();
        // The initializer runs from top to bottom. BattleScreen and Frames are therefore called
        // before hud.emptyCamera, the two popupOther fields and touches.touchObject are assigned
        // here; builders may keep the hud for later but can't read those fields from this tree
        // while building.
        var canvas = new SceneObject("GameCanvas")
        {
            Components = [ways, touches, guide],
            Children =
            [
                new("CanvasInGame")
                {
                    // The component added here is the same ingameUI that the hud already holds,
                    // not a second one.
                    Components = [new Canvas { Order = InGameOrder }, hud.ingameUI, hud],
                    Children = [PadComponent.Build(), BattleScreen(hud, ways, popupBuffs, new(), guide)],
                },
                BattleStill.Build().As(out hud.emptyCamera),
                new("CanvasUI")
                {
                    Components = [new Canvas { Order = UiOrder }, screens],
                    Children =
                    [
                        new("FrameGroup") { UiRect = UiRect.Fill(), Children = [.. frames] },
                        new("PopupGroup")
                        {
                            UiRect = UiRect.Fill(),
                            Children =
                            [
                                .. summons.objects,
                                .. equipment.objects,
                                results,
                                openBoxes,
                                PopupHotTime.Build(),
                                PopupVillageReward.Build(out var well),
                                .. battles.objects,
                                PopupReward.Build(),
                                PopupOffLineReward.Build(),
                                PopupConnectingReward.Build(),
                                buffs,
                                PopupEquipSkill.Build(out var slots),
                                PopupDroneSkill.Build(),
                                PopupNewHero.Build(),
                                PopupShopConfirm.Build(),
                                PopupChatBlocks.Build(),
                                PopupGuildManageGuild.Build(),
                                PopupGuildManageMember.Build(),
                                PopupOtherUserInfo.Build(out hud.popupOtherUserInfo!),
                                PopupOtherGuildInfo.Build(out hud.popupOtherGuildInfo!),
                            ],
                        },
                        UiLights.Build(),
                        Triumph.Build(),
                        TooltipUI.Build(),
                    ],
                },
                GuideLayer(guide),
                new("CanvasPowerSaving")
                {
                    Components = [new Canvas { Order = UiOrder + 2 }],
                    Children = [PowerSaving.Build(screens)],
                },
                TouchMark.Build(out touches.touchObject),
            ],
        };
        // The village reward and the skill slots come out of builders inside the tree, so the hud
        // and the lessons can take them only after it stands.
        hud.popupVillageReward = well;
        new Lessons(guide, ways, hud, slots).Teach();
        return canvas;
    }

    /// <summary>Each plate keeps its corner of the screen.</summary>
    static SceneObject BattleScreen(BattleHud hud, GotoUtil ways, PopupBuffs popupBuffs, ChatButton chat, GuideManager guide) => new("BattleScreen")
    {
        UiRect = UiRect.Fill(),
        Components = [new SafeAreaPanel(), new BattleBoard()],
        Children =
        [
            ReviveGauge(hud),
            HeroPlate(hud), Buffs(popupBuffs), MainQuest(hud), ActiveEffects(), StayReward(),
            MapColumn(hud, ways), AlertReward.Build(), Currencies(),
            Meter(out var meter),
            SkillBar(hud), AutoButtons(hud),
            Loot(out chat.loot), Chat(hud, chat), Tools(meter, chat),
            Menu(hud, ways),
            Hint(guide),
        ],
    };
}
