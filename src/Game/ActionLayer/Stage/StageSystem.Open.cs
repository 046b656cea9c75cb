namespace Orvantis.Game;

// Places for what a stage does not do yet: it pays nothing, fills no wave by itself and moves nobody for a scene.
public sealed partial class StageSystem
{
    /// <summary>Somebody on his way through a scene.</summary>
    public sealed class CharData(Mover mover)
    {
        public Mover mover = mover;
        public int instanceId = mover.SceneObject.Id;
        public bool moving;
        public float moveSpeed = 1;
        public Action? onArriveCallback;
    }

    public readonly Dictionary<int, CharData> charDataDict = [];

    /// <summary>The shop adds no gold of the stage.</summary>
    public static double GetShopGold() => 0;
    public static double GetMonsterRewardGold(int level, bool isBoss, bool isRest) => 0;
    public static double GetMonsterRewardExp(int level, bool isRest) => 0;

    public Vector3 GetCharacterInitPosition(AttributeContainer attr) => default;
    public AttributeContainer? GetBattleCharacter0ByTimeSlotIdx(int timeSlotIdx) => null;
    public CharData? GetCharData(Mover mover) => null;
    public SceneObject? ShowTooltipBubble(string text, Vector3 pos, float dur) => null;

    public void SetCurrentStageNum(int num, bool immediateBackgroundChange) { }
    public void CreateWaveEnemies() { }
    public void CreateEnemies(List<GradeData> monsterDatas, int level, bool addDamageBuffSkill) { }
    public void OnDieTeam1(Life life) { }
    public void AddBattleCharacters0Exp(double exp) { }
    public void PrepareCharData(Mover mover) { }
    public void MoveChar(Mover mover, Vector3 worldPos, float speed, Action? onArriveCallback) { }
    public void RefreshGameTimeScale() { }
    public void SetRestButtonOn() { }
    public void Reset() { }
    public void ShowRewardAni(QELReward rewardData, Vector3 from) { }
    public void ShowFlyAni(Vector3 to, SceneObject icon, SceneObject targetUi) { }
    public void ShowPopupNewHero(AttributeContainer attr) { }
}
