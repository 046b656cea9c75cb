/*
 * Offers the ways to enter a battle and asks the server before letting the player in. SetNum
 * chooses the level and opens the window; each button then leads to StartBattle, which sends the
 * request with the buttons locked. A successful reply goes on to Enter, which checks the ticket
 * and hands over to BattleDoor; a refusal shows an alert, and a failed request is only traced.
 */
namespace Orvantis.Game;

/// <summary>Asks how to enter a defense or the hunt for the world boss, once the server says that it is open.</summary>
public sealed class PopupBattleStart : BaseFrame
{
    public enum Type { Challenge, Normal, WithRanker, Guild }

    /// <summary>Levels below the best one that still count for the ranking.</summary>
    const int RankedLevels = 5;

    public BattlePanel.Type battleType;
    public Button buttonStartChallenge, buttonStartNormal;
    public Button? buttonStartWithRanker;
    public int battleNum;
    public Type type;

    public static SceneObject Build(out PopupBattleStart popup, BattlePanel.Type battleType)
    {
        popup = new() { battleType = battleType };
        const float width = 400, height = 64;
        var choices = Column(width,
            Button(out popup.buttonStartChallenge, "기록 도전", ButtonKind.Aim, "UI/menu-ranking", width, height),
            Button(out popup.buttonStartNormal, "일반 모드", icon: "UI/tool-players", width: width, height: height)).Spaced(14);
        // Only a defense offers a ranker's help. Elsewhere the button stays null, which is why its
        // uses are guarded with "?.".
        if (battleType == BattlePanel.Type.Defense)
            choices.Children.Add(Button(out popup.buttonStartWithRanker!, "랭커 도움", icon: "UI/star", width: width, height: height));
        return Popup($"PopupBattleStart{battleType}", popup, BattleMode.NameOf(battleType), 480, choices);
    }

    public override void OnCreate()
    {
        buttonStartChallenge.Clicked.Add(OnClickChallenge);
        buttonStartNormal.Clicked.Add(OnClickNormal);
        buttonStartWithRanker?.Clicked.Add(OnClickWithRanker);
    }

    /// <summary>
    /// The boss is ranked at any number. With a best defense of 20, levels from 16 up count, as 16
    /// &gt; 20 - 5, while 15 does not.
    /// </summary>
    bool IsRanked => battleType == BattlePanel.Type.Boss || battleNum > User.instance.userInfo.defenseNum - RankedLevels;

    public void SetNum(int num)
    {
        battleNum = num;
        // Depends on battleNum, so the number has to be stored first.
        buttonStartChallenge.SetInteractableExt(IsRanked);
        SetOn(false);
    }

    public void OnClickChallenge() => StartBattle(Type.Challenge);
    public void OnClickNormal() => StartBattle(Type.Normal);
    public void OnClickWithRanker() => StartBattle(Type.WithRanker);

    public override void SetButtonsInteractable(bool value)
    {
        // Unlocking after a reply must not open the challenge for a level that isn't ranked, so
        // the rule is applied again here.
        buttonStartChallenge.SetInteractableExt(value && IsRanked);
        buttonStartNormal.SetInteractableExt(value);
        buttonStartWithRanker?.SetInteractableExt(value);
        base.SetButtonsInteractable(value);
    }

    void StartBattle(Type startType)
    {
        // Kept in a field because Enter needs it later, when the reply has come.
        type = startType;
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
        // The boss check sends only the battle type; the defense check also needs the level and
        // the way of entering.
        var (path, question) = battleType == BattlePanel.Type.Boss
            ? ("/checkBossTime", new JSONObject { ["type"] = battleType.ToString() })
            : ("/checkDefenseTime", new JSONObject { ["defenseNum"] = battleNum, ["battleStartType"] = type.ToString() });
        // Locked while the request runs, so that a second tap can't send another; reply and error
        // both unlock.
        SetButtonsInteractable(false);
        HttpNetworkManager.instance.ReqInfo(path, question)?.Then(reply =>
        {
            SetButtonsInteractable(true);
            if (reply.GetFieldBool("success"))
                Enter();
            else
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason") is { Length: > 0 } reason ? reason : "지금은 도와줄 수 있는 랭커가 없습니다.".LC());
        }).Catch(error =>
        {
            SetButtonsInteractable(true);
            zv.traceError($"{"보스 전투 시작 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}");
        });
    }

    public bool CheckTicket() => BattleDoor.CheckTicket(battleType);

    void Enter()
    {
        // The server's consent is not enough: without a ticket the window stays open and nothing
        // starts.
        if (!CheckTicket())
            return;

        SceneObject.Active = false;
        // Only a defense has a chosen level; other types enter with number 1.
        BattleDoor.Enter(battleType, battleType == BattlePanel.Type.Defense ? battleNum : 1, type);
    }
}
