namespace Orvantis.Game;

/// <summary>A candidate for a slot of the random shop.</summary>
public sealed class RandomShopInfo(string productId, QELReward reward, float rate, int price)
{
    public string productId = productId;
    public QELReward reward = reward;
    public float rate = rate;
    public int price = price;
}

public sealed class SimpleRewardData
{
    public string uniqueId;
    public int count;
}
