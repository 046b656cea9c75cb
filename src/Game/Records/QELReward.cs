namespace Orvantis.Game;

/// <summary>What a player is to receive; the grant may turn a random kind into the one it drew.</summary>
public partial class QELReward
{
    public Type type;

    /// <summary>Amount of what is counted in pieces.</summary>
    public int amount;

    /// <summary>Amount of gold and the currencies of growth.</summary>
    public double doubleAmount;

    /// <summary>Table row of an item.</summary>
    public string? id;
    public int subType;

    /// <summary>Above 0: a reward for time spent in the game, which hands out no items.</summary>
    public int rewardTime;

    // Candidate amounts, and the chance of each in percent.
    public int[]? amountArray;
    public float[]? rateArray;

    public QELReward() { }

    public QELReward(Type type, int amount, string? id = null, int subType = 0, int rewardTime = 0)
    {
        this.type = type;
        this.amount = amount;
        doubleAmount = amount;
        this.id = id;
        this.subType = subType;
        this.rewardTime = rewardTime;
    }

    public QELReward(Type type, double doubleAmount)
    {
        this.type = type;
        this.doubleAmount = doubleAmount;
    }

    public QELReward(Type type, int[] amountArray, float[] rateArray, string? id)
    {
        this.type = type;
        this.amountArray = amountArray;
        this.rateArray = rateArray;
        this.id = id;
    }

    /// <summary>A copy whose amount is drawn from the candidates, if there are any.</summary>
    public QELReward(QELReward reward)
    {
        type = reward.type;
        amount = reward.amount;
        doubleAmount = reward.doubleAmount;
        id = reward.id;
        subType = reward.subType;
        rewardTime = reward.rewardTime;
        if (reward.amountArray is { Length: > 0 } amounts)
            amount = Draw(amounts, reward.rateArray ?? [], otherwise: amount);
    }

    /// <summary>One reward of both. Some carry only one of the two amounts, so the larger counts.</summary>
    public void Add(QELReward more)
    {
        doubleAmount = Math.Max(amount, doubleAmount) + Math.Max(more.amount, more.doubleAmount);
        amount += more.amount;
    }

    /// <summary>Becomes the other reward, counted in pieces.</summary>
    public void Clone(QELReward reward)
    {
        type = reward.type;
        amount = reward.amount;
        doubleAmount = reward.amount;
        id = reward.id;
        subType = reward.subType;
        rewardTime = reward.rewardTime;
    }

    static int Draw(int[] amounts, float[] rates, int otherwise)
    {
        var drawn = Chance.Range(0f, 100f);
        var sum = 0f;
        for (var i = 0; i < rates.Length && i < amounts.Length; i++)
        {
            sum += rates[i];
            if (drawn < sum)
                return amounts[i];
        }
        return otherwise;
    }
}
