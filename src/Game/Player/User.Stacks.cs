namespace Orvantis.Game;

public sealed partial class User
{
    const int FullStack = 1999999999;
    const int NearlyFullStack = 1799999999;

    /// <summary>Refuses what no stack can hold, and a spend beyond what is there; warns when a stack is nearly full.</summary>
    static bool MayHold(int held, int count, string name)
    {
        var sum = (long)held + count;
        if (count > 0 && held > FullStack || sum is > int.MaxValue or < 0)
        {
            Toast(string.Format("더 이상 보유할 수 없습니다. 소모해야만 더 획득할 수 있습니다. : {0}".LC(), name));
            return false;
        }

        if (count > 0 && sum > NearlyFullStack)
            Toast(string.Format("추가 획득시, 더 이상 획득을 못하게 될 수 있습니다. 소모하기 바랍니다. : {0}".LC(), name));
        return true;
    }
}
