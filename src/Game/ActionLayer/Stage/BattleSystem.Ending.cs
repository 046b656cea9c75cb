/*
 * Counts the living of each team down on a death and up on a resurrection, and closes the battle
 * when team 0 has nobody left or, in a normal battle, team 1. EndBattle then halts the survivors,
 * sends the result to the server and lets Receive store the pay. remainEndTime is set once the
 * request is over, or at once without a network manager.
 */
namespace Orvantis.Game;

// The fall of a team, and what the server pays for it.
public sealed partial class BattleSystem
{
    const int Defeat = 0, Victory = 1;

    /// <summary>0 lost, 1 won.</summary>
    public int result;
    public double gold;
    public int rewardDia, pvpPoint, rewardPoint;
    public readonly List<ItemInfo> rewardItems = [];

    /// <summary>Seconds until the end, once the server has answered.</summary>
    public float remainEndTime;

    public void OnResurrectTeam0(Life life) => currentTeamMemberCount[0]++;
    public void OnResurrectTeam1(Life life) => currentTeamMemberCount[1]++;

    public void OnDieTeam0(Life life)
    {
        // In a normal battle the team that falls first has lost, so deaths after the victory no
        // longer count.
        var isWon = battleType == BattleType.Normal && currentTeamMemberCount[1] == 0;
        if (isWon || battleState is not (BattleState.Going or BattleState.Gather))
            return;

        currentTeamMemberCount[0]--;
        if (currentTeamMemberCount[0] == 0)
            EndBattle(null, Defeat, defaultPreEndTime);
    }

    /// <summary>In a continuous battle the next enemies come.</summary>
    public void OnDieTeam1(Life life)
    {
        var isLost = currentTeamMemberCount[0] == 0;
        if (isLost || battleState != BattleState.Going)
            return;

        currentTeamMemberCount[1]--;
        if (currentTeamMemberCount[1] == 0 && battleType == BattleType.Normal)
            EndBattle(null, Victory, defaultPreEndTime);
    }

    public void Die0()
    {
        foreach (var fighter in TeamOf(0))
            fighter.life!.SetLife(0);
    }

    static List<AttributeContainer> TeamOf(int team) => StageSystem.instance?.battleCharacters[team] ?? [];

    public void EndBattle(BattleUserInfo? battleInfo, int result, float preEndTime)
    {
        // The first end stands; giving up after the last hero has fallen changes nothing.
        if (battleState == BattleState.PreEnd)
            return;

        // From here on OnDieTeam0 and OnDieTeam1 ignore further deaths, as neither accepts PreEnd.
        battleState = BattleState.PreEnd;
        CloseGiveUp();
        foreach (var fighter in TeamOf(0).Concat(TeamOf(1)))
            Halt(fighter);
        (this.result, gold, rewardDia) = (result, 0, 0);
        rewardItems.Clear();

        var body = new JSONObject { ["result"] = result };
        if (battleType == BattleType.Continuous)
            body["clearedWaveNum"] = conBattleIdx;
        // Finally runs after a failed request as well, so remainEndTime is set even when no pay
        // arrives.
        if (HttpNetworkManager.instance?.ReqInfo("/endBattle", body) is { } answer)
            answer.Then(Receive).Catch(static error => zv.traceError(error)).Finally(() => remainEndTime = preEndTime);
        else
            remainEndTime = preEndTime;
    }

    void Halt(AttributeContainer fighter)
    {
        if (fighter.life is not { died: false } life)
            return;

        fighter.skillUser!.Enabled = fighter.mover!.Enabled = false;
        // A survivor who dies after this no longer greys his portrait.
        life.eventDie -= OnDie;
    }

    void Receive(JSONObject reply)
    {
        // A refusal leaves gold and rewardDia at the 0 set by EndBattle.
        if (!reply.GetFieldBool("success"))
        {
            AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
            return;
        }

        if (result == Victory)
            rewardDia = reply.GetFieldInt("rewardDia");
        gold = reply.GetFieldNumber("addGold");
        pvpPoint = reply.GetFieldInt("pvpPoint");
        rewardPoint = reply.GetFieldInt("rewardPoint");
    }
}
