/*
 * Creates one set of popups for all lobbies, along with the row of ticket counts for their header.
 * The constructor builds everything once; the fields are what BattleLobby hands to the panels,
 * while objects holds the scene trees, which the caller has to put into the scene.
 */
using Type = Orvantis.Game.BattlePanel.Type;

namespace Orvantis.Game;

/// <summary>Windows that the lobbies share.</summary>
public sealed class BattlePopups
{
    public readonly PopupBattleSweep sweep;
    public readonly PopupBattleStart defenseStart, bossStart;
    public readonly PopupBattleRanking defenseRanking, bossRanking, guildRanking;

    /// <summary>The keys on the header of the lobbies.</summary>
    public readonly SceneObject Keys;

    /// <summary>To be put above the main frames.</summary>
    public readonly SceneObject[] objects;

    public BattlePopups()
    {
        const float width = 66;
        var keys = new TicketUI();
        // Guild modes have no count here, since their lobbies show their tickets themselves.
        Keys = HeadButtons(
            Balance(out keys.textArcade, "UI/Icon/ui_icon_arcadeTicket", width: width),
            Balance(out keys.textVr, "UI/Icon/ui_icon_vrTicket", width: width),
            Balance(out keys.textDungeon, "UI/Icon/ui_icon_dungeonTicket", width: width),
            Balance(out keys.textDefense, "UI/Icon/ui_icon_defenseTicket", width: width),
            Balance(out keys.textBoss, "UI/Icon/ui_icon_bossTicket", width: width)).With(keys);
        // Has to come after Keys, which the sweep popup is built with. The result popup hands back
        // no reference, so it is reached only through the scene.
        objects =
        [
            PopupBattleStart.Build(out defenseStart, Type.Defense), PopupBattleStart.Build(out bossStart, Type.Boss),
            PopupBattleRanking.Build(out defenseRanking, BossRankingPanel.BossRankType.Defense, ""),
            PopupBattleRanking.Build(out bossRanking, BossRankingPanel.BossRankType.Boss, "월드 보스 랭킹"),
            PopupBattleRanking.Build(out guildRanking, BossRankingPanel.BossRankType.Guild, "길드 전투 랭킹"),
            PopupBattleSweep.Build(out sweep, Keys), PopupBattleResult.Build(),
        ];
    }
}
