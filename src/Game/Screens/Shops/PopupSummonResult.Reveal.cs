/*
 * Times how the results of a summon appear. SetReadyAni ends the previous run and sizes the grid,
 * then ShowSummonAni is called for each result and queues its Reveal; the call for the last place
 * also queues the end of the run. While showedAni is true a run is still going on, and CompleteAni
 * can cut it short. Waiting calls are kept in delayCallTweens, so that ResetAni can drop them all.
 */
namespace Orvantis.Game;

// Results appear one after another; the best one has a fanfare.
public sealed partial class PopupSummonResult
{
    const float ShineTime = 0.6f;

    /// <summary>
    /// Highest rank of the results and the cell that holds it; the two belong together. A negative
    /// maxRankIdx means no fanfare.
    /// </summary>
    public int maxRank = -1, maxRankIdx = -1;
    public bool showedAni;

    /// <summary>All at once and without effects.</summary>
    public bool turnOffShowEffectAni;

    readonly List<Tween> delayCallTweens = [];
    /// <summary>
    /// Cells whose effect has begun, so that Reveal and CompleteAni do not start it twice.
    /// </summary>
    readonly HashSet<int> startedFxAniIdxs = [];
    readonly float _showDuration1 = 0.5f, _showDuration2 = 0.3f;
    bool maxSummonSoundStart;

    /// <summary>Waiting for something rare is shortened.</summary>
    float Haste => !IsRepeating ? 1 : autoOption switch { AutoOption.mythic => 0.5f, AutoOption.legend => 0.75f, _ => 1 };

    /// <summary>From the first cell to the last.</summary>
    public float GetShowDuration1() => _showDuration1 * Haste;

    /// <summary>From the last cell to the end.</summary>
    public float GetShowDuration2() => _showDuration2 * Haste;

    public void RefreshSaveOriPos()
    {
        foreach (var item in resultItems)
            item.RefreshSaveOriPos();
    }

    public void SetReadyAni()
    {
        // Must come before the flag is set: ResetAni acts only on a run that is still going on,
        // and it ends by clearing the flag.
        ResetAni();
        showedAni = true;
        // From index 2 on the size depends on how many cells are active, so the results must have
        // been set before: 40 cells are enlarged, 41 are not.
        var scale = summonIdx switch
        {
            0 => OneScale,
            1 => FewScale,
            _ => resultItems.Count(static item => item.SceneObject.Active) > FourRows ? 1 : FourRowsScale,
        };
        itemParent.LocalScale = new(scale, scale, 1);
    }

    /// <summary>
    /// seqIdx is the place in the order of appearing, idx the cell. The cell is made transparent
    /// here and stays so until its Reveal.
    /// </summary>
    public void ShowSummonAni(int seqIdx, int idx, int totalSeqCount)
    {
        maxSummonSoundStart = false;
        resultItems[idx].SetAlphaCanvasGroup(0);
        if (turnOffShowEffectAni)
        {
            Reveal(seqIdx, idx, totalSeqCount);
            showedAni = false;
            return;
        }

        var delay = DelayOf(seqIdx, idx, totalSeqCount);
        After(delay, () => Reveal(seqIdx, idx, totalSeqCount));
        if (seqIdx + 1 == totalSeqCount)
            After(lead + GetShowDuration1() + GetShowDuration2(), () =>
            {
                showedAni = false;
                ShowNewLevel();
            });
    }

    /// <summary>
    /// A tween that changes nothing serves as a timer in real time, with at least 0.001 seconds.
    /// </summary>
    void After(float seconds, Action call) =>
        delayCallTweens.Add(Tween.Run(0, 1, Math.Max(0.001f, seconds), static _ => { }).Real().OnComplete(call).Link(SceneObject, complete: false));

    /// <summary>
    /// Sounds are thinned out by place: with 11 results they come at places 0, 5 and 10, with 34 at
    /// 0, 12 and 24.
    /// </summary>
    void Reveal(int seqIdx, int idx, int totalSeqCount)
    {
        var item = resultItems[idx];
        if (turnOffShowEffectAni)
            item.ShowAppear();
        else
        {
            item.ShowAppearAni(0, true);
            StartEffect(idx);
        }

        // A few sounds stand for many cells.
        if (seqIdx % (totalSeqCount < 2 ? 1 : totalSeqCount < 12 ? 5 : 12) == 0)
            AudioClips.PlayForUI(AudioClips.Instance?.summonSound);
        // Silent if the gate has already played the fanfare for this summon, as PlayFanfare
        // remembers it.
        if (idx == maxRankIdx)
            PlayFanfare();
    }

    void StartEffect(int idx)
    {
        if (!startedFxAniIdxs.Add(idx))
            return;

        var (item, rank) = (resultItems[idx], RankOf(resultItems[idx]));
        Light(0.9f, FxUiEnchantType.ItemIconEffect);
        if (rank < Rank.rare)
            return;

        // The rank is cast straight to an effect type, so both enums must agree on the values from
        // rare upwards.
        Light(1, (FxUiEnchantType)rank);
        item.imageFrame.DOShineStart(ShineTime);

        void Light(float scale, FxUiEnchantType type) =>
            FxUiEnchant.Instance?.UIEnchantEffect(FxUiEnchant.Endless, 1, scale, Color.White, item.imgGroup.Position, 0, type);
    }

    static Rank RankOf(Item item) => item.type == Item.Type.Skill ? item.skillCsvData!.rank : item.equipmentCsvData?.rank ?? Rank.common;

    void PlayFanfare()
    {
        if (maxSummonSoundStart || maxRankIdx < 0)
            return;

        maxSummonSoundStart = true;
        // Rare takes the first sound and each rank above it the next, so maxRank must lie between
        // rare and three ranks higher.
        AudioClips.PlayForUI(Fanfares[maxRank - (int)Rank.rare]);
    }

    /// <summary>
    /// Without AudioClips there are still four entries, all null, so that indexing and looping work
    /// unchanged.
    /// </summary>
    static SoundClip?[] Fanfares => AudioClips.Instance is { } clips
        ? [clips.summonsound_1, clips.summonsound_2, clips.summonsound_3, clips.summonsound_4]
        : new SoundClip?[4];

    /// <summary>Shows all that has not appeared yet.</summary>
    public void CompleteAni()
    {
        // Effects and fanfare come before ResetAni, which forgets which of them have already
        // started.
        for (var i = 0; i < resultItems.Length; i++)
            if (resultItems[i] is { SceneObject.Active: true, type: Item.Type.Equipment })
                StartEffect(i);
        PlayFanfare();
        maxSummonSoundStart = false;
        ResetAni();
        paysFrom = Clock.RealNow + RestAfterSkip;
        // Called by hand, as ResetAni has just killed the delayed call that would have done it.
        ShowNewLevel();
    }

    public void ResetAni()
    {
        if (!showedAni)
            return;

        foreach (var call in delayCallTweens)
            call.Kill();
        delayCallTweens.Clear();
        startedFxAniIdxs.Clear();
        gate.Close();
        foreach (var item in resultItems)
            item.ResetAni();
        showedAni = false;
    }

    public void StopAllEffects()
    {
        FxUiEnchant.Instance?.StopAllEffects();
        foreach (var item in resultItems)
            item.imageFrame.DOShineStop();
        // Lets the same cells light up again with the next results.
        startedFxAniIdxs.Clear();
        StopSounds();
    }

    public void StopSounds()
    {
        foreach (var sound in Fanfares)
            AudioClips.StopForUI(sound);
    }
}
