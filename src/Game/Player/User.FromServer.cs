/*
 * Puts lists that arrive whole from the server into userInfo and tells the listeners; abilities
 * and patterns are also saved and followed by a recalculation of the hero, while battle lists are
 * only stored and announced.
 */
namespace Orvantis.Game;

// Lists that the server replaces whole.
public sealed partial class User
{
    public void SetBattlesFromCS(string? key, List<BattleInfo> battleInfos)
    {
        switch (key)
        {
            case "myArcades": userInfo.myArcades = battleInfos; break;
            case "myVrs": userInfo.myVrs = battleInfos; break;
            case "myDungeons": userInfo.myDungeons = battleInfos; break;
            case "myDefenses": userInfo.myDefenses = battleInfos; break;
        }
        // One event serves all four lists, so the key has to tell the listeners which of them was
        // replaced.
        Raise(ref eventChangeBattleInfosFromCS, key!);
    }

    public void SetAbilityFromCS(List<Dictionary<string, double>> abilities)
    {
        userInfo.myAbilities = abilities;
        Save("myAbilities", abilities);
        Raise(ref eventChangeAbilityFromCS);
        RecalcHero();
    }

    public void SetPatternFromCS(List<List<List<string>>> patterns)
    {
        userInfo.myPatterns = patterns;
        Save("myPatterns", patterns);
        Raise(ref eventChangePatternFromCS);
        RecalcHero();
    }

    public void EventChangePackageSkill() => Raise(ref eventChangePackageSkill);
}
