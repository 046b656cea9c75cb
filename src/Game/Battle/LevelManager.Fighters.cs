/*
 * Holds what fighters and spawners share in a battle, and gives plain answers that a derived level
 * may override. Buffs of the player's hero come in from Health and leave through the two events,
 * so listeners need not know the hero himself.
 */
namespace Orvantis.Game;

// What characters ask of the battle.
public partial class LevelManager
{
    /// <summary>Everybody who fights stands below it.</summary>
    public SceneObject? levelItemsParent;
    public SceneObject? currentBackground;
    public MonsterSpawn[] MonsterSpawns = [];
    public SceneObject? stunPref, hittedEpBonusSkillEffect, epLuckySkillEffect, defenseMonsterLifeBuffTemplate, defenseMonsterSpeedBuffTemplate;
    public bool teleporting;
    public float elapsedChapterTime;
    public double bossTotalDamage;

    public event Action<SkillEffectDuration, Sprite?>? eventStartPlayerBuffIcon;
    public event Action<SkillEffectDuration>? eventEndPlayerBuffIcon;

    /// <summary>
    /// The chapter alone decides here; battleNum matters only to an override.
    /// </summary>
    public virtual int GetBattleMonsterLevel(ChapterCsvData chapterCsvData, int battleNum) => chapterCsvData.mobLevel;
    public virtual (Vector3 Position, Vector3 OffSet) GetSpawnPosition(MonsterSpawn monsterSpawn, int rank) => (monsterSpawn.Position, default);
    public virtual int GetRemainMonsterSpawnIdx() => 0;
    /// <summary>
    /// Does nothing by itself, though each simulated skill button calls it with false first.
    /// </summary>
    public virtual void SetPauseState(bool paused) { }
    public virtual void AddBossDamage(double damage) => bossTotalDamage += damage;
    public void AddPlayerBuffIcon(SkillEffectDuration effect, Sprite? icon) => eventStartPlayerBuffIcon?.Invoke(effect, icon);
    public void RemovePlayerBuffIcon(SkillEffectDuration effect) => eventEndPlayerBuffIcon?.Invoke(effect);
}
