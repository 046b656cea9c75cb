/*
 * Plays the two halves of a teleport's fade and tells listeners when each begins and ends. Darken
 * covers the old map; Brighten opens the new one and leads, after the fade, to EndJourney, which
 * permits teleports again. The timers ignore the time scale, so a slowed game does not stretch the
 * fade. TeleportSequenceEnd is the way into the second half, and it clears teleporting while the
 * screen is still opening.
 */
namespace Orvantis.Game;

// The screen darkens while one map gives way to the next.
public partial class LevelManager
{
    internal const float TitleIn = 0.5f, TitleStays = 1.5f;

    /// <summary>Dots behind the map's name show how the search for a room goes.</summary>
    public Label? mapTitleForUI;

    /// <summary>Turns while a room is joined.</summary>
    public SceneObject? objectMapLoading;

    /// <summary>
    /// Shared with CheckAndChangeGameMode, which cancels the call kept here and may put its waiting
    /// notice in its place.
    /// </summary>
    public int _mapTitleUI_CallId;
    internal TravelScreen? travelScreen;

    public event Action? eventTeleportStart_FadeStart, eventTeleportStart_FadeEnd, eventTeleportEnd_FadeStart, eventTeleportEnd_FadeEnd;

    public void ShowTeleportEffectAni(bool start, float dur)
    {
        if (start)
            Darken(dur);
        else
            Brighten(dur);
    }

    void Darken(float seconds)
    {
        AudioClips.PlayForUI(AudioClips.Instance?.teleportSound);
        travelScreen?.Darken(seconds, HeroPlace);
        StopShineMapInfo();
        Raise(ref eventTeleportStart_FadeStart);
        zv.delayCallIgnoreTimeScale(seconds, () => Raise(ref eventTeleportStart_FadeEnd));
    }

    void Brighten(float seconds)
    {
        zv.delayCallIgnoreTimeScale(0, OnThisJourney(() =>
        {
            FieldCamera.Instance?.RefreshPosition();
            travelScreen?.Clear(seconds, HeroPlace);
            Raise(ref eventTeleportEnd_FadeStart);
            zv.delayCallIgnoreTimeScale(seconds, OnThisJourney(EndJourney));
        }));
        // MapTitle() runs when the timer fires, so the name belongs to the chapter current by
        // then.
        _mapTitleUI_CallId = zv.delayCallIgnoreTimeScale(seconds, () => travelScreen?.ShowTitle(MapTitle(), TitleIn, TitleStays, TitleIn));
    }

    void EndJourney()
    {
        travelScreen?.HideWait();
        // A battle can end while the screen still opens, since teleporting is false by then; its
        // ban on teleports has to outlast the fade.
        banTeleport = isBattleOver;
        Raise(ref eventTeleportEnd_FadeEnd);
        // Semi-auto turns into full auto on arrival, unless the flag asks to keep it for this one
        // journey.
        if (!triggerRemainSemiAutoByTeleport && hud.buttonAuto.Alive() is { } auto && auto.IsSemiAutoOn())
            auto.SetFullAuto();
        triggerRemainSemiAutoByTeleport = false;
    }

    string MapTitle() => currentChapterData switch
    {
        null => "",
        { chapter: < Modes.First } place => place.name,
        { chapter: Modes.Boss or Modes.Guild } mode => mode.name.LC(),
        { chapter: Modes.Defense or Modes.GuildDefense } => WaveTitle(1),
        var mode => $"{mode.name.LC()} {currentBattleNum}",
    };

    internal string WaveTitle(int wave) =>
        string.Format("<size=90%>{0} {1}</size>\n<size=75%>웨이브 {2}</size>".LC(), currentChapterData?.name.LC(), currentBattleNum, wave);

    public void TeleportSequenceEnd(bool bySequence, float fadeDur)
    {
        ShowTeleportEffectAni(false, fadeDur);
        teleporting = false;
        if (!IsForceChangingMode)
            return;

        IsForceChangingMode = false;
        foreach (var button in ModeButtons())
            button.Interactable = true;
    }
}
