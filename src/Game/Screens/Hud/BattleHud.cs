namespace Orvantis.Game;

/// <summary>The battle screen, for the rules that write on it. Its builder fills what it has.</summary>
public sealed class BattleHud : Component
{
    [Manager]
    public static BattleHud? instance;

    /// <summary>The whole screen.</summary>
    public CanvasGroup? ingameUI;

    /// <summary>Keeps the screen cleared while the battle cameras rest.</summary>
    public SceneObject? emptyCamera;

    /// <summary>The lowest boards at the upper edge; a battle's clock pushes them down.</summary>
    public SceneObject? places;

    /// <summary>From the foot of the screen to its upper boards: what hangs over a tall monster stays below them.</summary>
    public static float FreeHeight => instance?.places is { InPlay: true, UiRect: { } rect } boards ? boards.Position.Y + rect.Rect.Y : Screen.Height;

    /// <summary>Alone or in a room; the button around it asks for the other. The second one stands on the chapter map.</summary>
    public Label? modeIndicator, modeIndicatorInTeleportPanel;

    /// <summary>The plate with the map's name; it shines once the map is cleared.</summary>
    public Image? mapInfo;
    public Label? textMapTitle;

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
    public ChatFrame? chatFrame;

    /// <summary>Who else plays: rankings and lobbies open them.</summary>
    public PopupOtherUserInfo? popupOtherUserInfo;
    public PopupOtherGuildInfo? popupOtherGuildInfo;
    public BaseFrame? popupVillageReward;
}
