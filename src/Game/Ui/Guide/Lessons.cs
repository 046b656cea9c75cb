/*
 * Builds the guide's lessons for the first main quests out of controls that the screens already
 * hold. The fields search the frames of `ways` once, at construction, so what is added below them
 * later is not found. Teach then hands the GuideManager its buttons and the list from Quests, for
 * which the HUD must be filled too. Growing, Using, Summoning and Entering make lessons of one
 * shape: open a screen, choose a tab or card, press the last button. Press makes nearly every
 * step, and the other helpers add what the guide has to check.
 */
namespace Orvantis.Game;

/// <summary>What the guide shows for each of the first main quests.</summary>
sealed class Lessons(GuideManager guide, GotoUtil ways, BattleHud hud, PopupEquipSkill slots)
{
    /// <summary>The frame comes back until the quest has all its presses.</summary>
    const float BetweenPresses = 0.2f;

    readonly SceneObject growth = ways.upgradeFrame.SceneObject;
    /// <summary>
    /// Growing picks from this list by position, so the order of the rows in the tree matters: 0
    /// serves the attack quest, 1 life and 2 armor.
    /// </summary>
    readonly List<CharacterUpgradeItem> rows = [.. ways.upgradeFrame.SceneObject.GetAllBelow<CharacterUpgradeItem>()];
    readonly List<EquipmentSubPanel> things = [.. ways.equipmentFrame.SceneObject.GetAllBelow<EquipmentSubPanel>()];
    readonly List<SummonPanel> pulls = [.. ways.summonFrame.SceneObject.GetAllBelow<SummonPanel>()];
    /// <summary>
    /// Keyed by object name, not by caption. A lookup lets several buttons share a name, where a
    /// dictionary would throw while it is built.
    /// </summary>
    readonly ILookup<string, Button> tiles = ways.SceneObject.GetAllBelow<Button>().ToLookup(static button => button.SceneObject.Name);

    /// <summary>
    /// Has to run before GuideManager.Begin, which adds a handler to menuButton.
    /// </summary>
    public void Teach()
    {
        guide.menuButton = ways.menu.button;
        guide.mainQuestBurger = hud._mainQuestPanelInGame!.GetBelow<BurgerButton>();
        guide.mapInfoBurger = hud.mapInfo!.SceneObject.Parent!.GetBelow<BurgerButton>();
        guide.skillUseBurger = hud.inGameSkillUsePanel!.SceneObject.GetBelow<BurgerButton>();
        guide.completeGuide = Press(hud._mainQuestItemInGame!, border: 2);
        guide.completeGuide.buttonPading = new(-5, -5, -5, 2); // its beat stays on the screen, off the buffs above and the count at the foot
        guide.objectForBattleCheck = hud.textRemainBattleTime!.SceneObject.Parent;
        guide.guideComponents = Quests();
    }

    /// <summary>
    /// GuideManager also tests for "main_clearChapter_10100" by its text, so a change of that name
    /// has to be made in both places.
    /// </summary>
    GuideComponent[] Quests() =>
    [
        new()
        {
            uniqueId = "main_killMonster",
            showCompleteGuide = true,
            progressItem =
            [
                new() { targetText = "몬스터를 처치하세요 {0}/{1}" },
                FightingAlone(),
                Press(ways.SceneObject.GetBelow<PadComponent>()!.padOut, "화면을 끌거나 방향키로 직접 움직입니다", 10),
            ],
        },
        Growing("main_attack", 0),
        new() { uniqueId = "main_clearChapter_10100", showCompleteGuide = true, progressItem = [new() { targetText = "몬스터를 처치해 길을 여세요 {2}/{3}" }] },
        Wearing("main_equipEquipment", EquipmentCsvData.Type.equipmentSub1),
        Growing("main_life", 1),
        new()
        {
            uniqueId = "main_monster",
            showCompleteGuide = true,
            guideItems =
            [
                Opening("성장", growth),
                Choosing(ways.upggradeFrame_TabMenu, growth.GetBelow<CharacterMonsterPanel>()!),
                Press(growth.GetBelow<CharacterMonsterPanel>()!.characterMonsterParent),
            ],
        },
        new() { uniqueId = "main_clearChapter_10200", showCompleteGuide = true, guideItems = [GoingOn()] },
        new()
        {
            uniqueId = "main_equipSkill",
            showCompleteGuide = true,
            guideItems =
            [
                Opening("초능력", ways.skillFrame.SceneObject),
                Choosing(ways.skillFrame_TabMenu, ways.skillFrame.SceneObject.GetBelow<SkillPanel>()!),
                Asking(Press(ways.skillFrame.SceneObject.GetBelow<SkillPanel>()!.skillParent), slots.SceneObject),
                Press(slots.skillButtons[1]),
            ],
        },
        Summoning("main_summonEquipment", SummonPanel.Type.equipmentSub1),
        new()
        {
            uniqueId = "main_getBuff4",
            showCompleteGuide = true,
            guideItems = Buffing(ways.SceneObject.GetBelow<BuffFrame>()!),
        },
        Growing("main_armor", 2),
        Summoning("main_summonDrone", SummonPanel.Type.drone),
        Wearing("main_equipDrone", EquipmentCsvData.Type.drone),
        Entering("main_clearArcade_1", 0),
        Using("main_createComputer", EquipmentCsvData.Type.computer, static computers => ((EquipmentComputerPanel)computers).buttonCreate.SceneObject),
        Wearing("main_createNano", EquipmentCsvData.Type.nanoMachine, "나노 입자를 모으세요 {2}/{3}"),
        Wearing("main_equipNano", EquipmentCsvData.Type.nanoMachine),
        Entering("main_clearVr_1", 1),
        Entering("main_clearDungeon_1", 2),
    ];

    /// <summary>
    /// The last step is made by hand because Press would use one control for both targets: here the
    /// mask takes the whole row and the button target only its upgrade button. With row 1 the tab
    /// and both targets come from rows[1].
    /// </summary>
    GuideComponent Growing(string quest, int row) => new()
    {
        uniqueId = quest,
        showCompleteGuide = true,
        guideItems =
        [
            Opening("성장", growth),
            Choosing(ways.upggradeFrame_TabMenu, rows[row]),
            new() { maskTarget = rows[row].SceneObject, buttonTarget = rows[row].buttonUpgrade.SceneObject, postDelay = BetweenPresses },
        ],
        progressItem = [new() { targetText = "몬스터를 처치해 골드를 모으세요" }],
    };

    GuideComponent Wearing(string quest, EquipmentCsvData.Type type, string before = "") =>
        Using(quest, type, static panel => panel.equipmentItemParent, before);

    /// <summary>
    /// `last` picks the final control from the panel found, so one shape serves both wearing and
    /// making. Each type passed in needs a panel below the equipment frame, and the computer quest
    /// casts its panel to EquipmentComputerPanel. An empty `before` gives an empty progressItem.
    /// </summary>
    GuideComponent Using(string quest, EquipmentCsvData.Type type, Func<EquipmentSubPanel, SceneObject> last, string before = "")
    {
        var panel = things.Find(panel => panel.type == type)!;
        return new()
        {
            uniqueId = quest,
            showCompleteGuide = true,
            guideItems = [Opening("장비", ways.equipmentFrame.SceneObject), Choosing(ways.equipmentFrame_TabMenu, panel), Press(last(panel))],
            progressItem = before.Length > 0 ? [new() { targetText = before }] : [],
        };
    }

    GuideComponent Summoning(string quest, SummonPanel.Type type)
    {
        var panel = pulls.Find(panel => panel.type == type)!;
        return new()
        {
            uniqueId = quest,
            showCompleteGuide = true,
            guideItems = [Opening("소환", ways.summonFrame.SceneObject), Choosing(ways.summonFrame_TabMenu, panel), Press(panel.buttonSummon11)],
        };
    }

    /// <summary>
    /// `mode` is a place in battleFrame_ToggleFrameButtons: 0 for the arcade quest, 1 for VR, 2 for
    /// the dungeon. The card's first frame serves twice: the second step checks it, and its
    /// BattlePanel holds the start button of the third.
    /// </summary>
    GuideComponent Entering(string quest, int mode)
    {
        var card = ways.battleFrame_ToggleFrameButtons[mode];
        var door = Press(card.SceneObject.GetBelow<BattleInfoItem>()!.buttonEnter);
        door.checkOpenedObject = card.frames[0];
        return new()
        {
            uniqueId = quest,
            showCompleteGuide = true,
            guideItems = [Opening("전투", ways.battleFrame.SceneObject), door, Press(card.frames[0].Need<BattlePanel>().buttonStart)],
            clearWay = LeaveOtherLobbies(card),
        };
    }

    /// <summary>The battle screen opens where it was left: perhaps in the lobby of another mode.</summary>
    Action LeaveOtherLobbies(ToggleFrameButton card)
    {
        // Captured by the returned action, so each Entering quest keeps its own memory between
        // calls.
        var wasOpen = false;
        return () =>
        {
            // Only the change from closed to open counts. Over three calls that see closed, open,
            // open, the other lobbies are toggled off once, at the second; a lobby the player
            // opens after that is left alone until a call has seen the screen closed again.
            var isOpen = ways.battleFrame.SceneObject.InPlay;
            if (isOpen && !wasOpen)
                foreach (var other in ways.battleFrame_ToggleFrameButtons)
                    if (other != card && other.IsToggleOn())
                        other.OnClickToggle();
            wasOpen = isOpen;
        };
    }

    /// <summary>A newcomer's hero waits for orders until he has pressed this; its circle is round.</summary>
    GuideItem FightingAlone()
    {
        var step = Press(hud.buttonAuto!, "자동을 켜면 스스로 싸웁니다");
        step.maskPading = step.buttonPading = Edges.Of(10, 23);
        return step;
    }

    /// <summary>So far he has stayed where he was.</summary>
    GuideItem GoingOn()
    {
        // This step opens no frame, so it carries a preference and the press itself to check, in
        // place of a checkOpenedObject.
        var step = Press(hud.buttonAutoNext!);
        (step.checkPreference, step.checkButtonPress) = (ButtonAutoNext.Preference, true);
        return step;
    }

    /// <summary>
    /// `tile` is the end of the button's object name: "성장" looks for "Tile 성장". First throws if no
    /// button has that name, so a tile must not be renamed without its lessons.
    /// </summary>
    GuideItem Opening(string tile, SceneObject frame)
    {
        var step = Press(tiles["Tile " + tile].First());
        step.checkOpenedObject = frame;
        return step;
    }

    /// <summary>Its button asks a question, which the next step answers.</summary>
    static GuideItem Asking(GuideItem step, SceneObject question)
    {
        step.checkOpenedObject = question;
        return step;
    }

    /// <summary>
    /// The content serves only to find its tab; what gets checked is the tab's linkedObject. Being
    /// generic, it takes a single row as well as a whole panel.
    /// </summary>
    static GuideItem Choosing<T>(TabMenu menu, T content) where T : class
    {
        var tab = menu.TabOf(content);
        var step = Press(tab);
        step.checkOpenedObject = tab.linkedObject;
        return step;
    }

    /// <summary>Opens the buffs and points at each that does not run yet.</summary>
    GuideItem[] Buffing(BuffFrame strip)
    {
        var popup = (PopupBuffs)strip.popupBuffs!;
        var open = Asking(Told(strip.buttons[0]), popup.SceneObject);
        open.maskTarget2 = guide.textGuide.SceneObject.Parent; // the popup covers it later
        return [open,
            Running("attack", popup.buttonAttack), Running("lifeArmor", popup.buttonLifeArmor),
            Running("epRegen", popup.buttonEpRegen), Running("reward", popup.buttonReward)];

        // All five steps share this text, so it stays the same from opening the popup to the last
        // buff.
        GuideItem Told(Button button) => Press(button, "버프 4종을 모두 켜세요 {2}/{3}");

        GuideItem Running(string key, Button button)
        {
            var step = Told(button);
            step.checkBuff = key;
            return step;
        }
    }

    static GuideItem Press(Component control, string text = "", float border = 0) => Press(control.SceneObject, text, border);

    /// <summary>
    /// Mask and button get the same control and the same border on all four sides; callers
    /// overwrite single fields where a step needs more.
    /// </summary>
    static GuideItem Press(SceneObject control, string text = "", float border = 0) => new()
    {
        maskTarget = control,
        buttonTarget = control,
        maskPading = Edges.All(border),
        buttonPading = Edges.All(border),
        targetText = text,
    };
}
