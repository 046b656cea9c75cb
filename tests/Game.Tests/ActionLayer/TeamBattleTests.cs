/*
 * Tests a battle of two teams up to the report to the server and its reward. The constructor sets
 * up the user, the stage, a battle already in state Going and a server with a prepared answer.
 * Join adds a fighter to his team, connects his death to the battle and keeps member count and
 * portraits in step. A lost fight or a give-up then leads to a request to /endBattle, and a
 * positive remainEndTime tells the tests that the answer has been dealt with.
 */
using Orvantis.Game.Tests.Net;
using Orvantis.VisualFx;
using State = Orvantis.Game.BattleSystem.BattleState;
using Type = Orvantis.Game.BattleSystem.BattleType;

namespace Orvantis.Game.Tests;

public sealed class TeamBattleTests : IDisposable
{
    readonly SideView view = new();
    readonly OneAnswer server;
    readonly StageSystem stage = new();
    readonly BattleSystem battle = new() { buttonPVPGiveUp = new(), battleState = State.Going, remainBattleTime = BattleSystem.defaultBattleTime };

    public TeamBattleTests()
    {
        StageSystem.instance = stage;
        Scene.Current.Add(new("Player") { Components = [new User { started = true }, new GameSaveDataManager()] });
        var record = User.instance.userInfo;
        record.FillGaps();
        record.lastAttendanceDate = record.lastAttendanceClientDate = Clock.Device;
        Scene.Current.Add(new("Battle") { Components = [stage, battle], Children = [new("GiveUp") { Components = [battle.buttonPVPGiveUp!] }] });
        server = new() { Answer = new() { ["success"] = true, ["rewardDia"] = 5, ["addGold"] = 2.5, ["pvpPoint"] = 7, ["rewardPoint"] = 3 } };
    }

    public void Dispose()
    {
        server.Dispose();
        view.Dispose();
    }

    /// <summary>
    /// Other requests are left out, so Assert.Single counts just the reports of an ended battle.
    /// </summary>
    IEnumerable<JSONObject> Reports => server.Requests.Where(static request => request.Action == "/endBattle").Select(static request => request.Body);

    /// <summary>In his line-up, and counted.</summary>
    Life Join(int team, double life, float x)
    {
        var fighter = view.Begin(Scene.Current.Add(SideView.Warrior("Team" + team, team, life, new(x, 0, 0))));
        fighter.Get<SkillUser>()!.SetEquipState();
        fighter.eventDie += battle.OnDie;
        fighter.eventDie += team == 0 ? battle.OnDieTeam0 : battle.OnDieTeam1;
        stage.battleCharacters[team].Add(fighter.attr!);
        battle.currentTeamMemberCount[team]++;

        var portrait = new BattleCharacterItem { imageCharacter = new(), attr = fighter.attr };
        Scene.Current.Add(new("Portrait") { Components = [portrait, portrait.imageCharacter] });
        if (team == 0)
            battle.battleCharacterItem0 = [.. battle.battleCharacterItem0, portrait];
        else
            battle.battleCharacterItem1 = [.. battle.battleCharacterItem1, portrait];
        return fighter;
    }

    [Fact]
    public void Two_teams_fight_until_one_has_fallen_and_the_server_pays()
    {
        var (winner, other, loser) = (Join(0, 1000, 0), Join(0, 1000, 1), Join(1, 100, 5));
        view.Host.RunUntil(() => loser.died);

        // The death event itself brings PreEnd and locks the button, before the reward is in.
        Assert.Equal((State.PreEnd, false), (battle.battleState, battle.buttonPVPGiveUp!.Interactable));
        Assert.Equal([false, false], [winner.Get<SkillUser>()!.Enabled, other.Get<Mover>()!.Enabled]);
        Assert.Equal([0, 1f], [battle.battleCharacterItem0[0].imageCharacter.GetGrayAmount(), battle.battleCharacterItem1[0].imageCharacter.GetGrayAmount()]);
        // The sum covers both teams: the loser's 100 life had to be dealt, and the rest is what he
        // did to the heroes.
        Assert.InRange(battle.statisticInfos.Values.Sum(static fighter => fighter.dealedDamage), 100, 1000);

        view.Host.RunUntil(() => battle.remainEndTime > 0);
        Assert.Equal((1, 5, 2.5, 7, 3, 1.5f), (battle.result, battle.rewardDia, battle.gold, battle.pvpPoint, battle.rewardPoint, battle.remainEndTime));
        // Giving up after the end sends nothing more, as the single report below shows.
        battle.OnClickGiveUpConfirm();
        view.Host.Run(0.1f);
        var report = Assert.Single(Reports);
        Assert.Equal((1, false), (report.GetFieldInt("result"), report.HasField("clearedWaveNum")));
    }

    [Theory]
    [InlineData(Type.Normal, State.Gather, 0, State.PreEnd)]
    [InlineData(Type.Normal, State.Gather, 1, State.Gather)]
    [InlineData(Type.Continuous, State.Going, 1, State.Going)]
    [InlineData(Type.Continuous, State.Going, 0, State.PreEnd)]
    [InlineData(Type.Normal, State.Ready, 0, State.Ready)]
    public void The_fall_of_a_team_ends_what_it_should(Type type, State before, int falls, State after)
    {
        // Placed 40 units apart to keep them from fighting; SetLife raises the death event at
        // once, so the state is read without a host run.
        Life[] fighters = [Join(0, 10, -20), Join(1, 10, 20)];
        (battle.battleType, battle.battleState) = (type, before);
        // Index 0 is team 0 and index 1 its enemy: a continuous battle goes on when the enemies
        // fall and ends with team 0.
        fighters[falls].SetLife(0);
        Assert.Equal(after, battle.battleState);
    }

    [Fact]
    public void Who_gives_up_gets_no_gems_and_hears_of_a_refusal()
    {
        var alert = new AlertUI { imageAlert = new(), textAlert = new() };
        Scene.Current.Add(new("Alert") { UiRect = new(), Components = [alert, alert.imageAlert], Children = [new("Text") { Components = [alert.textAlert] }] });
        (battle.battleType, battle.conBattleIdx, battle.rewardDia) = (Type.Continuous, 4, 9);
        battle.OnClickGiveUpConfirm();
        // Giving up leaves a wait of 0.1 instead of the 1.5 after a battle fought out.
        view.Host.RunUntil(() => battle.remainEndTime == 0.1f);
        // The 9 gems from before and the 5 in the answer both give way to 0, while the gold of 2.5
        // is kept.
        Assert.Equal((0, 0, 2.5), (battle.result, battle.rewardDia, battle.gold));
        // In a continuous battle the report carries conBattleIdx as the wave number; a normal one
        // leaves the field out.
        Assert.Equal(4, Assert.Single(Reports).GetFieldInt("clearedWaveNum"));

        (battle.battleState, battle.remainEndTime) = (State.Going, 0);
        server.Answer = new() { ["failReason"] = "너무 늦었습니다." };
        battle.OnClickGiveUpConfirm();
        view.Host.RunUntil(() => battle.remainEndTime > 0);
        // Gold falls to 0, but the points are still the 7 of the first answer. The reason reaches
        // the alert word for word, and the wait begins all the same.
        Assert.Equal((0, 7, "너무 늦었습니다."), (battle.gold, battle.pvpPoint, alert.textAlert!.Text));
    }

    [Fact]
    public void What_only_disturbs_is_hidden_or_closed_while_they_fight()
    {
        var (toggles, tab) = (new ToggleSyncor(), new TabItem { button = new() });
        var hidden = Scene.Current.Add(new("Menu") { Components = [new BattleVisibleOff()] });
        var closed = Scene.Current.Add(new("Toggles") { Components = [toggles] });
        toggles.AddTabItems([tab]);

        battle.eventStartBattle.Raise(new());
        Assert.Equal((false, false), (hidden.Active, tab.button.Interactable));
        // Can be called directly because the components listen; with no listener the event is
        // null, as the last check shows.
        battle.eventEndBattle!(new(), 1, 0, 0, 0, 0, []);
        Assert.Equal((true, true), (hidden.Active, tab.button.Interactable));

        // Destroying the two has to take their handlers off, or the battle would go on calling
        // objects that are gone.
        hidden.Destroy();
        closed.Destroy();
        Assert.Null(battle.eventEndBattle);
    }
}
