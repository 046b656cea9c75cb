/*
 * Holds start settings and cheat values as plain fields. The first object made puts itself in
 * Instance, and later ones leave it there, so their values don't reach code that reads Instance.
 */
namespace Orvantis.Game;

/// <summary>How a developer wants the game to start.</summary>
public sealed class SingleGameConfig
{
    /// <summary>The first that was made.</summary>
    [Manager]
    public static SingleGameConfig? Instance;

    public bool useSingleGameConfig;
    public int StartCharacterCount, StageMaxWave, FirstReincarnationStage, MinimumBossStage;
    public CheatInvincibleMode cheatInvincibleMode;
    public int cheatStageStep, cheatNewHeroStageStep;
    public float cheatFeverAddValue;
    public bool cheatUseTestChar;
    public string cheatTestChar1 = "", cheatTestChar2 = "", cheatTestChar3 = "", cheatTestChar4 = "", cheatTestChar5 = "";
    public int cheatTestCharStageNum;

    public SingleGameConfig() => Instance ??= this;
}
