/*
 * Holds the contents of one pickup, shows them and hands them over on touch. A setter stores one
 * kind of contents and clears the others, since a pooled pickup may still hold what it had before;
 * Show then draws it and starts the floating, which MagneticLoot stops when a pull begins. On
 * contact with the hero or his drone, Pick books the contents to the user and the reward panel,
 * and the object goes back to the pool. PickableItem beside it ends a pickup that nobody touches
 * in time.
 */
namespace Orvantis.Game;

/// <summary>A find on the ground: shows what it is, and is his who touches it.</summary>
public sealed class QelItemPicker : Component
{
    const string Cause = "드랍템";
    const float FloatHeight = 0.08f, FloatSpeed = 4, Widest = 48, Box = 0.42f;

    public QELReward.Type type;
    public int count = 1;
    public EquipmentCsvData? csvData;
    public SkillCsvData? skillCsvData;
    public QELReward? reward;

    public SpriteView picture;
    public Label textCount;

    /// <summary>In the colour of its rank: small copies of monsters would be taken for their like.</summary>
    public SpriteView plate;

    /// <summary>Shines under a treasure box, in the colour of its rank.</summary>
    public SpriteView boxGlow;

    /// <summary>Picture and number: they float until something pulls them.</summary>
    public SceneObject floating;
    bool isFloating;

    public void SetEquipmentCsvData(EquipmentCsvData csvData)
    {
        (type, count, this.csvData, skillCsvData, reward) = (QELReward.Type.equipment, 1, csvData, null, null);
        // Only a treasure box passes its rank on; a null box makes Show use the plate instead of
        // the glow.
        Show(CharacterIconSystem.GetEquipmentIcon(csvData.icon), csvData.type == EquipmentCsvData.Type.treasureBox ? csvData.rank : null);
    }

    public void SetMaterial(EquipmentCsvData csvData, int count)
    {
        (type, this.count, this.csvData, skillCsvData, reward) = (QELReward.Type.equipment, count, csvData, null, null);
        Show(CharacterIconSystem.GetEquipmentIcon(csvData.icon));
    }

    public void SetSkill(SkillCsvData csvData, int count)
    {
        (type, this.count, this.csvData, skillCsvData, reward) = (QELReward.Type.skill, count, null, csvData, null);
        Show(CharacterIconSystem.GetSkillIcon(csvData.uniqueIdStr));
    }

    public void SetReward(QELReward reward)
    {
        (type, count, csvData, skillCsvData, this.reward) = (reward.type, reward.amount, null, null, reward);
        Show(TextReward.IconOf(reward.type));
    }

    void Show(Sprite? sprite, Rank? box = null)
    {
        picture.Sprite = sprite;
        // A box has a fixed scale; others are scaled until the longer side is 48: a sprite of 96
        // by 64 gets 48 / 96 = 0.5, and a missing sprite gets 1.
        picture.SceneObject.LocalScale = new(box is not null ? Box : Widest / MathF.Max(sprite?.Size.X ?? Widest, sprite?.Size.Y ?? Widest));
        plate.Enabled = box is null;
        plate.Sprite = CharacterIconSystem.GetRankFrame((int)(csvData?.rank ?? skillCsvData?.rank ?? Rank.common));
        // Skills and rewards have no csvData and so count as piles; only equipment that is no
        // material hides its number.
        var isPile = csvData is null || csvData.type == EquipmentCsvData.Type.material;
        textCount.SceneObject.Active = isPile;
        if (isPile)
            textCount.Text = count.ToStringLC("N0");
        boxGlow.SceneObject.Active = box is not null;
        if (box is { } rank)
            boxGlow.Color = RankHelper.GetColor(rank) with { A = 0.8f };
        SetEnableAnimator(true);
    }

    public void SetEnableAnimator(bool value) => isFloating = value;

    public override void OnFrame()
    {
        // Swings between 0 and 0.16. The angle is wrapped to one turn before the cast to float, so
        // the motion stays smooth when the clock has run long.
        if (isFloating)
            floating.LocalPosition = new(0, FloatHeight * (1 + MathF.Sin((float)(Clock.Now * FloatSpeed % MathF.Tau))), 0);
    }

    public override void OnContactStart(Collider other)
    {
        // His pull is not his hand.
        if (other.SceneObject.Get<MagneticLootEnabler>() is not null || LevelManager.Instance is not { curPlayer: { } hero } level
            || other.SceneObject.GetAbove<Character>() is not { } visitor)
            return;
        // Besides the hero only his living drone may collect; other characters leave the pickup
        // lying.
        if (visitor != hero && (level.curDrone.Alive() is not { } drone || visitor != drone))
            return;

        // Pick reads the contents and the position, so it must run before the object is given
        // back.
        Pick();
        ZvPunPool.DestroyObjectByTemplateForClient(SceneObject);
    }

    /// <summary>
    /// Event coins are booked only in chapters below Modes.First; elsewhere the pickup still plays
    /// its effect but gives nothing. Without a panel the user gets the contents all the same.
    /// </summary>
    public void Pick()
    {
        var panel = CombatRewardPanel.instance;
        var user = User.instance;
        if (skillCsvData is { } skill)
        {
            user.PickSkill(skill, count, Cause);
            panel?.AddRewards(new(QELReward.Type.skill, count, skill.uniqueIdStr));
        }
        else if (csvData is { } item)
        {
            user.PickEquipment(item, count, Cause);
            panel?.AddRewards(new(QELReward.Type.equipment, count, item.uniqueId));
        }
        else if (reward is { } gift && LevelManager.Instance.currentChapterData is { } chapter
            && (gift.type != QELReward.Type.eventCoin || chapter.chapter < Modes.First))
        {
            user.GetReward(gift, Cause, chapter.name, chapter.chapterNum.ToString());
            panel?.AddRewards(gift);
        }
        Get<PickableItem>()?.Effects();
    }
}

/// <summary>What nobody picks up is gone after a while.</summary>
public sealed class PickableItem : Component
{
    const float Lifetime = 30;

    public float remainDisableTime;
    public FeedbackPlayer? PickFeedback;

    /// <summary>
    /// A pooled pickup starts each use with the full time.
    /// </summary>
    public override void OnEnable() => remainDisableTime = Lifetime;

    public override void OnFrame()
    {
        // The first test lets the time run out just once; a pickup whose time is set to 0 or less
        // from outside stays.
        if (remainDisableTime > 0 && (remainDisableTime -= Clock.Delta) <= 0)
            ZvPunPool.DestroyObjectByTemplateForClient(SceneObject);
    }

    public void Effects() => BattleFx.Play(PickFeedback, Position);
}
