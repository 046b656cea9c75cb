/*
 * Hooks into the start and end of BattleSystem's battle and switches its own object off and on
 * with them, whatever the result.
 */
namespace Orvantis.Game;

/// <summary>Hides its object while a battle of teams runs.</summary>
public sealed class BattleVisibleOff : Component
{
    public override void OnCreate()
    {
        // With no BattleSystem at this moment, nothing is hooked and the object stays as it is.
        if (BattleSystem.instance is not { } battle)
            return;

        battle.eventStartBattle.Add(OnStartBattle);
        battle.eventEndBattle += OnEndBattle;
    }

    public override void OnDestroy()
    {
        if (BattleSystem.instance is not { } battle)
            return;

        battle.eventStartBattle.Remove(OnStartBattle);
        battle.eventEndBattle -= OnEndBattle;
    }

    void OnStartBattle(BattleUserInfo battleUserInfo) => SceneObject.Active = false;

    void OnEndBattle(BattleUserInfo battleInfo, int result, double gold, int rewardDia, int rewardItemShopTicket, int rewardPoint, List<ItemInfo> itemDatas) =>
        SceneObject.Active = true;
}
