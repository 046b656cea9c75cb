namespace Orvantis.Game;

/// <summary>Results of one kind of summon that were not yet reported.</summary>
public sealed class SummonHistory
{
    public string? type;
    public Dictionary<string, int> results = [];
}

/// <summary>A day's summons, result by count.</summary>
public sealed class SummonHistoryInfos
{
    public Dictionary<string, int>? equipmentSub1 = [], equipmentSub2 = [], equipmentSub3 = [], equipmentSub4 = [];
    public Dictionary<string, int>? equipmentSub5 = [], equipmentSub6 = [], equipmentSub7 = [];
    public Dictionary<string, int>? drone = [], amplifier = [], skill = [];
}

/// <summary>One line of a summon's result.</summary>
public sealed class SummonResult
{
    public string type;
    public string uniqueId;
    public int count;
    public int rank;
}
