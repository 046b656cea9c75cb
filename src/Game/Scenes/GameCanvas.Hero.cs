/*
 * Builds the top left of the battle screen: the hero's plate, the four buffs, the main quest row,
 * the active effects and the stay reward. The builders create the components, wire them to each
 * other and leave those that change during play in BattleHud or in the owning component. Plate and
 * FoldArrow are shared pieces: Plate makes a background that ignores the pointer, and callers that
 * want presses turn it back on. FoldArrow fills fields of the BurgerButton it gets, so code that
 * uses those fields must come after it.
 */
namespace Orvantis.Game;

// Top left: the hero, his buffs, his quest, and what works on him.
static partial class GameCanvas
{
    static SceneObject HeroPlate(BattleHud hud)
    {
        // The health gauge's front image is wrapped in a bar component that is attached to the
        // gauge below, so the bar must be made first. Energy has no such wrapper, and the hud
        // holds its front image directly.
        var life = Gauge(out var front, out hud.textHealth!, 202, 20);
        front.Sprite = Sprite("UI/gauge-fill-hero");
        hud.faceHealthBar = new() { front = front };
        var energy = Gauge(out hud.faceEpBar!, out hud.textEp!, 202, 18);
        hud.faceEpBar.Sprite = Sprite("UI/gauge-fill-energy");
        hud.textEp.Size = 13;
        // One skeleton view is shown by the face and driven by the CharacterSkeleton, so both must
        // get this same object.
        var face = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") };
        return Plate("HeroPlate", UiRect.OnBoard(12, 12, 300, 84, Align.TopLeft),
            FaceView.Build(face, new(74, 72)).With(new CharacterSkeleton { skeletonGraphic = face }).At(7, 6),
            Text(out hud.textPower!, 17, ink: true).At(88, 5, 204, 24),
            life.With(hud.faceHealthBar).At(87, 31),
            energy.At(87, 56));
    }

    static SceneObject Buffs(PopupBuffs popupBuffs)
    {
        // Buffs, buttons and the icons below are matched by index: buff 2, epRegen, goes with
        // buttons[2] and the third icon. A new buff needs an entry in the lists and a longer
        // button array, since a fifth icon alone would run past the end.
        var frame = new BuffFrame
        {
            buffs =
            [
                new() { key = "attack" },
                new() { key = "lifeArmor" },
                new() { key = "epRegen" },
                new() { key = "reward" },
            ],
            buttons = new Button[4],
            popupBuffs = popupBuffs,
        };
        string[] icons = ["UI/stat-attack", "UI/stat-armor", "UI/stat-ep-regen", "Icons/coin-gold"];
        // The four tiles fill the strip exactly: 4 × 72 plus 3 gaps of 4 is 300. The button array
        // is filled as a side effect of building the children.
        return new("BuffFrame")
        {
            UiRect = UiRect.OnBoard(12, 104, 300, 44, Align.TopLeft),
            Components = [frame, new Stack { Spacing = 4 }],
            Children = [.. icons.Select((icon, i) => Buff(frame.buffs[i], out frame.buttons[i], icon))],
        };
    }

    /// <summary>
    /// Fills the look, time effect, image, time text and ad sign of the given buff, and hands the
    /// button back to be stored by index. The time and the ad sign share the bottom of the tile,
    /// and the sign starts hidden.
    /// </summary>
    static SceneObject Buff(BuffFrame.Buff buff, out Button button, string icon)
    {
        button = new();
        buff.look = new();
        return new("Buff")
        {
            UiRect = new() { Size = new(72, 44) },
            Components = [new Image { Sprite = Sprite("UI/panel-hud") }, button, buff.look],
            Children =
            [
                new SceneObject("TimeEffect")
                {
                    UiRect = UiRect.Fill(Edges.All(6)),
                    Components = [new Image { Sprite = Sprite("UI/disc"), KeepAspect = true, Color = Palette.Psi with { A = 0.14f }, TakesPointer = false }],
                }.As(out buff.timeEffect),
                new("Bed")
                {
                    UiRect = UiRect.At(0, 0, 48, 28, Align.Top),
                    Components = [new Image { Sprite = Sprite("Fx/glow"), Color = Palette.Second with { A = 0.75f }, TakesPointer = false }],
                },
                Picture(out buff.image, icon, 24).At(0, 2, 24, 24, Align.Top),
                Text(out buff.textTime, 13, Color.Hex("FFF6B0"), Align.Center, ink: true).At(0, 1, 70, 19, Align.Bottom),
                Picture("UI/tool-ad", 18).At(0, 2, 18, 16, Align.Bottom).As(out buff.adSign).Hidden(),
            ],
        };
    }

    /// <summary>The whole row claims, or leads to the work.</summary>
    static SceneObject MainQuest(BattleHud hud)
    {
        var quest = new QuestItem { buttonGet = new() };
        hud._mainQuestItemInGame = quest;
        var row = Plate("MainQuestRow", UiRect.Fill(),
            Cell(out quest.rewardItem, 50).At(9, 0, Align.Left),
            Text(out quest.textTitle!, 13, Palette.Second, ink: true).At(70, 4, 190, 17),
            Text(out quest.textDesc, 16, ink: true).At(70, 20, 190, 30),
            Gauge(out quest.progressBar, out quest.textProgress, 172, 14).At(70, 50));
        quest.textDesc.Wrap = true;
        // Plate makes images that ignore the pointer. It is switched back on here so the row's
        // button can be pressed anywhere on the row.
        row.Need<Image>().TakesPointer = true;
        row.With(quest.buttonGet, quest);

        // The badge hangs on a point at the corner, beside the row and not inside it. Folding
        // hides the row, and a badge within it would vanish too.
        var corner = new SceneObject("Notice") { UiRect = UiRect.At(0, 0, 1, 1, Align.TopRight), Children = [Badge().As(out var badge).Hidden()] };
        var fold = new BurgerButton { button = new(), burgerMenu = row, defaultIsOn = true, inheritMenuNotice = corner };
        // The panel and the notice component both get the row as quest parent, so they look at the
        // same quest item.
        var panel = new QuestPanel { type = QuestCsvData.Type.main, questParent = row };
        hud._mainQuestPanelInGame = new("MainQuest")
        {
            UiRect = UiRect.OnBoard(12, 156, 300, 68, Align.TopLeft),
            Components = [panel, new QuestNotice { questParent = row, objectNotice = badge }],
            Children = [row, FoldArrow("MainQuestBurger", fold).At(6, 0, Align.Right), corner],
        };
        // Runs after FoldArrow, which creates this image. The scale of -1 turns the arrow upside
        // down to suit a menu that starts unfolded.
        fold.imageSprite!.SceneObject.LocalScale = new(1, -1, 1);
        return hud._mainQuestPanelInGame;
    }

    static SceneObject ActiveEffects()
    {
        // The cells are made in advance and start inactive. In a single row the eight would take 8
        // × 40 plus 7 × 4, which is 348.
        const int cells = 8;
        // The grid is created with the panel because two places need it: the panel keeps the
        // reference, and the Items object carries it as a component.
        var panel = new CombatBuffPanel { gridLayoutGroup = new() { CellSize = new(40), Spacing = new(4) } };
        panel.buffItemParent = new("Items") { UiRect = UiRect.Fill(), Components = [panel.gridLayoutGroup] };
        for (var i = 0; i < cells; i++)
            panel.buffItemParent.Children.Add(Effect());
        return new("CombatBuffPanel")
        {
            UiRect = CombatBuffPanel.Place(isTaken: false),
            Components = [panel],
            Children = [panel.buffItemParent, Badge(out panel.textCount, BadgeKind.Info).At(-8, -8)],
        };
    }

    /// <summary>
    /// The button and the item are both attached to the cell. Icon and time are reached through the
    /// item's fields, which the out parameters fill here.
    /// </summary>
    static SceneObject Effect()
    {
        var item = new CombatBuffItem { button = new() };
        return new("CombatBuffItem")
        {
            UiRect = new() { Size = new(40) },
            Active = false,
            Components = [new Image { Sprite = Sprite("UI/panel-hud") }, item.button, item],
            Children =
            [
                Picture(out item.imageIcon, "", 32).In(new() { Size = new(32) }),
                Text(out item.textRemainTime, 14, align: Align.Right, ink: true).At(3, 0, 34, 18, Align.BottomRight),
            ],
        };
    }

    static SceneObject StayReward()
    {
        // Cell fills the reward's item through the out parameter, and the reward is then attached
        // to that same cell, which is renamed after it.
        var reward = new ConnectingRewardItem();
        return Cell(out reward.rewardItem, 52).OnBoard(324, 12, 52, 52, Align.TopLeft).Named("ConnectingRewardItem").With(reward);
    }

    /// <summary>
    /// The caller must have set fold.button, because it is attached here. The clear image covers
    /// the full 36, so the area to press is larger than the arrow of 24.
    /// </summary>
    static SceneObject FoldArrow(string name, BurgerButton fold)
    {
        fold.imageSprite = new() { Sprite = Sprite("UI/tool-fold"), TakesPointer = false };
        return new(name)
        {
            UiRect = new() { Size = new(36) },
            Components = [new Image { Color = Color.Clear }, fold.button, fold],
            Children =
            [
                Plate("Folded", UiRect.Fill(Edges.Of(-4, 2))).As(out fold.foldedPlate),
                new("Arrow") { UiRect = new() { Size = new(24) }, Components = [fold.imageSprite] },
            ],
        };
    }

    /// <summary>A see-through plate over the map.</summary>
    static SceneObject Plate(string name, UiRect place, params SceneObject[] parts) =>
        new(name) { UiRect = place, Components = [new Image { Sprite = Sprite("UI/panel-hud"), TakesPointer = false }], Children = [.. parts] };

    /// <summary>
    /// The result may be null, and callers pass it on to an image as it is.
    /// </summary>
    static Sprite? Sprite(string path) => Assets.Get<Sprite>(path);
}
