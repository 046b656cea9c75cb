/*
 * Keeps a floating gauge in step with one fighter. OnCreate reads the fighter's components while
 * the gauge is still his child, subscribes to them and then moves the gauge to the shared canvas.
 * From there OnEnable fills in the current state, events update single parts, and FollowMover
 * places the gauge in each late frame. Subscriptions last until OnDestroy, so a gauge hidden by a
 * death still hears of the resurrection.
 */
using System.Globalization;

namespace Orvantis.Game;

/// <summary>Floats over a fighter of the side view: his life, element, level and effects, and the special skill that he begins.</summary>
public sealed partial class GaugeBar : Component
{
    /// <summary>Seconds that a skill is announced, even if it is over sooner.</summary>
    const float SkillTime = 1.2f;

    /// <summary>
    /// Looked up again when the remembered canvas is gone.
    /// </summary>
    static SceneObject? parent;

    /// <summary>The canvas on which all of them live; without one there are none.</summary>
    public static SceneObject? parentObject { get => parent = parent.Alive() ?? Initializer.GetCanvasInGame().Alive(); set => parent = value; }

    /// <summary>From his feet to the gauge.</summary>
    public Vector3 offSet;
    public Image imageFill, iconElement, imageSkillIcon;
    public Label textLevel, textFixedBuff;

    /// <summary>Shown while he begins a special skill.</summary>
    public SceneObject skillHolder;
    public Image[] buffIcons = [];

    Life life;
    Mover? mover;
    SkillUser? skillUser;
    AttributeContainer? attr;
    /// <summary>
    /// Time on Clock.Now at which the latest special skill was shown; OnCompleteSkill works out the
    /// remaining time from it.
    /// </summary>
    double skillShownAt;

    static StageSystem? Stage => StageSystem.instance;
    static bool IsRaid => Stage is { currentRaidNum: >= 1 };

    [AtLoad]
    static void StaticInit() => parent = null;

    /// <summary>Still on the character, before it moves to the screen.</summary>
    public override void OnCreate()
    {
        // Must be read before the move below, after which the parent is the canvas. Only Life is
        // required; the other parts may be missing.
        var character = SceneObject.Parent!;
        (life, mover, skillUser, attr) = (character.Need<Life>(), character.Get<Mover>(), character.Get<SkillUser>(), character.Get<AttributeContainer>());
        Listen();
        if (character.Find("GaugeOffSet") is { } place)
            offSet = place.LocalPosition;

        // Boards of the screen lie over it.
        parentObject!.Children.Add(SceneObject);
        SceneObject.SiblingIndex = 0;
        (SceneObject.LocalScale, SceneObject.LocalRotation) = (Vector3.One, Quaternion.Identity);
        skillHolder.Active = false;
        OnChangeBuffIcon();
    }

    public override void OnEnable()
    {
        ShowElement();
        // In a battle or raid, those who are not monsters show their past memory instead of a
        // level.
        ShowLevel(isMemoryShown: BattleSystem.Going is not null || IsRaid);
        textLevel.SceneObject.Active = Stage is not { isStory: true };
        if (attr is { teamIdx: 1 })
            textLevel.Color = Palette.Bad;
        // The event tells only of changes, so the present life is read here.
        OnChangeLife(life);
        FollowMover();
    }

    public override void OnLateFrame() => FollowMover();
    public override void OnDisable() => skillHolder.Active = false;

    void FollowMover()
    {
        // The offset is added in the world before the projection, so it shrinks and grows with the
        // view. Without a mover or camera the gauge stays where it is.
        if (mover.Alive() is { } walker && BackgroundScroll.ViewCamera is { } camera)
            Position = camera.ToScreen(walker.Position + offSet) with { Z = 0 };
    }

    void ShowElement()
    {
        iconElement.Sprite = attr is { currentElement: not Element.none } fighter ? Assets.FindSprite($"UI/Element/{fighter.currentElement}") : null;
        // Hides the picture both for a fighter without an element and when no sprite is found.
        iconElement.SceneObject.Active = iconElement.Sprite is not null;
    }

    /// <summary>A boss of raids counts from the level at which raids begin.</summary>
    void ShowLevel(bool isMemoryShown)
    {
        if (attr is not { characterInfo: { } info })
            return;

        // If raids began at level 200, a legend monster of level 205 with 5 from effects would
        // show 10 in a raid and 210 elsewhere.
        var level = info.level + attr.GetBuffLevel() - (attr is { isMonster: true, csvData.rank: Rank.legend } && IsRaid ? GameConst.RaidBaseLevel : 0);
        textLevel.Text = isMemoryShown && !attr.isMonster ? $"<color=#ffff00>{Format(attr.GetPastMemory())}</color>" : Format(level);

        static string Format(int number) => number.ToString("N0", LocalizeManager.instance?.localCultureInfo ?? CultureInfo.InvariantCulture);
    }

    void OnChangeLevel()
    {
        // A change of level replaces a past memory shown since OnEnable with the level itself.
        ShowLevel(isMemoryShown: false);
        if (attr is { isMonster: true })
            ShowElement();
    }

    void OnChangeLife(Life life) => imageFill.Fill = life.lifeRate;

    /// <summary>
    /// Switching the gauge off also hides the skill icon through OnDisable.
    /// </summary>
    void OnDie(Life life) => SceneObject.Active = false;

    /// <summary>A summon that is gone stays so.</summary>
    void OnResurrect(Life life)
    {
        if (life.SceneObject.Active)
            SceneObject.Active = true;
    }

    /// <summary>
    /// The gauge is no longer a child of the character, so it does not go away with him.
    /// </summary>
    void OnLifeDestroy(Life life) => SceneObject.Destroy();

    void OnChangeBuffIcon()
    {
        var shown = 0;
        // With six effects and four pictures the first four are shown; with two, the loop below
        // hides the other pictures.
        foreach (var icon in life.buffIcons.Values.Take(buffIcons.Length))
            buffIcons[shown++].Sprite = icon;
        for (var i = 0; i < buffIcons.Length; i++)
            buffIcons[i].SceneObject.Active = i < shown;
        textFixedBuff.Text = life.fixedBuffStr ?? "";
        textFixedBuff.SceneObject.Active = textFixedBuff.Text.Length > 0;
    }

    void OnStartSkill(Skill skill)
    {
        if (skill.type != SkillType.Special)
            return;

        // Ends the delayed hiding left by an earlier skill, which would take the new icon away too
        // soon.
        Tween.KillOf(this);
        imageSkillIcon.Sprite = skill.skillIcon;
        skillHolder.Active = true;
        skillShownAt = Clock.Now;
    }

    void OnCompleteSkill(Skill skill)
    {
        // Shown at 10.0 and completed at 10.5, the icon stays another 0.7 seconds; completed at
        // 12, the rest is negative and becomes 0.
        if (skill.type == SkillType.Special)
            this.DODelayCall(MathF.Max(0, (float)(skillShownAt + SkillTime - Clock.Now)), () => skillHolder.Active = false);
    }

    /// <summary>
    /// A forced end hides the icon at once, without waiting for SkillTime.
    /// </summary>
    void OnCancelSkillByForcer(SkillUser user) => skillHolder.Active = false;

    void Listen()
    {
        life.eventChangeLife += OnChangeLife;
        life.eventDie += OnDie;
        life.eventResurrect += OnResurrect;
        life.eventLifeDestroy.Add(OnLifeDestroy);
        // Start and end share one handler, because it draws the whole row anew from the current
        // effects.
        life.eventStartBuffIcon += OnChangeBuffIcon;
        life.eventEndBuffIcon += OnChangeBuffIcon;
        if (skillUser is not null)
        {
            skillUser.eventStartSkill += OnStartSkill;
            skillUser.eventCompleteSkill += OnCompleteSkill;
            skillUser.eventCancelSkillByForcer += OnCancelSkillByForcer;
        }
        if (attr is not null)
            attr.eventChangeLevel += OnChangeLevel;
    }

    /// <summary>
    /// Mirrors Listen, with the same null checks; a subscription added there needs its removal
    /// here, or the fighter would call a destroyed gauge.
    /// </summary>
    public override void OnDestroy()
    {
        life.eventChangeLife -= OnChangeLife;
        life.eventDie -= OnDie;
        life.eventResurrect -= OnResurrect;
        life.eventLifeDestroy.Remove(OnLifeDestroy);
        life.eventStartBuffIcon -= OnChangeBuffIcon;
        life.eventEndBuffIcon -= OnChangeBuffIcon;
        if (skillUser is not null)
        {
            skillUser.eventStartSkill -= OnStartSkill;
            skillUser.eventCompleteSkill -= OnCompleteSkill;
            skillUser.eventCancelSkillByForcer -= OnCancelSkillByForcer;
        }
        if (attr is not null)
            attr.eventChangeLevel -= OnChangeLevel;
    }
}
