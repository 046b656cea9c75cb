namespace Orvantis.Game;

// What makes a summon a moment: the gate before the results, and a new summon level behind them.
public sealed partial class PopupSummonResult
{
    const float RisenTime = 2.2f, RisenFade = 0.2f;

    /// <summary>The cell lights up while its find still flies to it.</summary>
    const float Overlap = 0.15f;

    /// <summary>Whoever skips by quick taps does not mean to pay with the last of them.</summary>
    const float RestAfterSkip = 0.4f;

    double paysFrom;

    /// <summary>Until the best find lies in its cell; the others follow it.</summary>
    float lead;
    int first = -1;

    /// <summary>Reached with the last summon; 0 for none.</summary>
    int newLevel;
    bool getsBetter;

    /// <summary>Who summons by itself wants to be quick, until what he waits for has come.</summary>
    public void OpenGate(int best)
    {
        (lead, first) = (0, -1);
        if (turnOffShowEffectAni || IsRepeating || PowerSaving.isPowerSaving)
            return;

        var item = resultItems[best];
        var (name, grade) = item.type == Item.Type.Skill
            ? (item.skillCsvData!.name, "")
            : (item.equipmentCsvData!.name, LocalizeString.Format("{0}등급".LC(), GameConst.SubRankStrs[item.equipmentCsvData.idx]));
        lead = gate.Open(item, RankOf(item), name, grade, newTags[best].Active);
        first = best;
        After(gate.ShownAt, PlayFanfare);
    }

    float DelayOf(int place, int idx, int count) => idx == first ? lead - Overlap : lead + (float)place / count * GetShowDuration1();

    public void TellNewLevel(int level, bool getsBetter) => (newLevel, this.getsBetter) = (level, getsBetter);

    void ShowNewLevel()
    {
        if (newLevel == 0)
            return;

        (textRisen.Text, textRisenGain.Text) = (LocalizeString.Format("소환 레벨 {0}".LC(), newLevel), (getsBetter ? "이제 더 좋은 것이 나옵니다" : "레벨 보상이 기다립니다").LC());
        newLevel = 0;
        risen.SceneObject.Active = true;
        risen.Alpha = 0;
        Tween.KillOf(risen);
        new Sequence().Then(risen.DOFade(1, RisenFade)).Then(RisenTime).Then(risen.DOFade(0, RisenFade)).Real().Target(risen)
            .OnComplete(() => risen.SceneObject.Active = false).Link(SceneObject);
        textLevel.SceneObject.DOSparkle(0.5f, 1.5f, ignoreTimeScale: true, maxScale: 1.5f);
        AudioClips.PlayForUI(AudioClips.Instance?.liberationCompletetSound);
    }
}
