namespace Orvantis.Game;

// The battle screen: GameCanvas fills these before anything runs.
public partial class LevelManager
{
    static LevelManager? coming;

    public LevelManager() => coming = this;

    /// <summary>The one that the scene under construction has got; the canvas hands it its widgets.</summary>
    internal static LevelManager Coming => coming.Alive() ?? new();

    /// <summary>Alone or in a room; the button around it asks for the other. The second one stands on the chapter map.</summary>
    public Label? modeIndicator, modeIndicatorInTeleportPanel;

    /// <summary>The plate with the map's name; it shines once the map is cleared.</summary>
    public Image? mapInfo;
    public Label? textMapTitle;

    /// <summary>Turns while a room is joined.</summary>
    public SceneObject? objectMapLoading;

    /// <summary>What clears the map, what that pays, and that it is done.</summary>
    public Label? textTarget, textClear;
    public Item? itemTargetReward;

    /// <summary>Seconds or wave of a battle mode; its parent is the whole sign.</summary>
    public Label? textRemainBattleTime, textDefenseElapsedTime;
    public Label? textBattleHotTimeEvent;

    /// <summary>Fills until the fallen hero stands up; its parent is the whole sign.</summary>
    public Image? imageReviveGauge;
    public Label? textRemainReviveTime;

    public Label? textHealth, textEp, textPower;
    public ProgressBar? faceHealthBar;
    public Image? faceEpBar;

    public ButtonAuto? buttonAuto;
    public ButtonAutoNext? buttonAutoNext;
    public SkillUsePanel? inGameSkillUsePanel;
    public SceneObject? _mainQuestPanelInGame;
    public QuestItem? _mainQuestItemInGame;
    public Button? buttonNaverLounge;
}
