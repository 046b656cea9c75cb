namespace Orvantis.Game;

/// <summary>A wheel of eight rewards. The turns are drawn and given before it moves; then it stops where the first of them lies.</summary>
public sealed partial class RewardWheel : Component
{
    const float Slot = 45, FullTurns = 1080, PauseBeforeResults = 0.5f;

    public SceneObject imageCircle, itemParent;
    public QELReward[] rewards = [];

    /// <summary>Chances of the slots; together 1.</summary>
    public float[] rates = [];
    public Item[] items = [];
    public float targetRotation, rotateTime = 2, remainRotateTime;
    public int resultIdx, resultCount;

    /// <summary>One for each turn.</summary>
    public readonly List<QELReward> resultRewards = [];

    /// <summary>The results are on the screen.</summary>
    public Action? finished;

    public override void OnCreate()
    {
        items = [.. itemParent.GetAllBelow<Item>()];
        foreach (var (item, reward) in items.Zip(rewards))
            item.SetReward(reward, "");
        HideResult();
    }

    /// <param name="type">What the server's log calls the game.</param>
    public void GetRewards(int count, string type)
    {
        resultCount = count;
        resultRewards.Clear();
        var slots = Enumerable.Range(0, count).Select(_ => Draw()).ToArray();
        resultIdx = slots.FirstOrDefault();
        foreach (var slot in slots)
        {
            User.instance.GetReward(new(rewards[slot]), "이벤트", type, "사용", LocalizeString.Format("{0}회".LC(), count));
            resultRewards.Add(rewards[slot]);
        }
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    public void StartRouletteWithResult()
    {
        remainRotateTime = rotateTime;
        targetRotation = -(FullTurns + resultIdx * Slot);
        Turn(0);
        HideResult();
        AudioClips.PlayForUI(AudioClips.Instance?.rouletteSound);
        if (!SceneObject.InPlay)
            OnDisable(); // closed before the answer came
    }

    public override void OnFrame()
    {
        if (remainRotateTime <= 0)
            return;

        remainRotateTime -= Clock.RealDelta;
        Turn(Math.Min(1, (rotateTime - remainRotateTime) / rotateTime) * targetRotation);
        if (remainRotateTime > 0)
            return;

        remainRotateTime = 0;
        items[resultIdx].fxResult!.Active = true;
        ShowResults();
    }

    /// <summary>Closed in the middle of a turn: all of it is given already.</summary>
    public override void OnDisable()
    {
        if (remainRotateTime <= 0)
            return;

        remainRotateTime = 0;
        finished?.Invoke();
    }

    void ShowResults()
    {
        var popup = PopupReward.instance;
        popup?.SetOffItems();
        foreach (var (i, reward) in resultRewards.Index())
            popup?.SetReward(reward, "", i);
        zv.delayCallIgnoreTimeScale(PauseBeforeResults, () =>
        {
            if (SceneObject.InPlay)
                popup?.SetOnWithTitle(false, LocalizeString.Format("룰렛 결과 {0}회".LC(), resultCount));
            finished?.Invoke();
        });
    }

    int Draw()
    {
        var drawn = Chance.Range(0f, 1f);
        var sum = 0f;
        for (var i = 0; i < rates.Length; i++)
            if (drawn < (sum += rates[i]))
                return i;
        return 0;
    }

    /// <summary>The rewards ride along and stay upright.</summary>
    void Turn(float degrees)
    {
        imageCircle.LocalAngles = new(0, 0, degrees);
        foreach (var item in items)
            item.SceneObject.LocalAngles = new(0, 0, -degrees);
    }

    void HideResult()
    {
        foreach (var item in items)
            item.fxResult!.Active = false;
    }
}
