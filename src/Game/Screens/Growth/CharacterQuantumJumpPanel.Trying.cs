/*
 * Runs one attempt at a quantum jump, or one paid raise of its odds, behind a server check. A
 * click fixes the level and price, and ServerGate.Pass gets the work together with a function that
 * returns a refusal text or null. Jump spends, draws against the rate and goes on to Succeed or
 * Fail; RaiseRate spends stones and moves the same counter as a failure. The gate works
 * canTryQuantum through Allow, and both paths end with a save to the server.
 */
using Mission = Orvantis.Game.QuestCsvData.Mission;

namespace Orvantis.Game;

public sealed partial class CharacterQuantumJumpPanel
{
    /// <summary>
    /// Kept untranslated because the log takes it as it stands; what the player sees goes through
    /// LC() first.
    /// </summary>
    string Word => IsFirst ? "퀀텀 점프" : "퀀텀 점프2";

    public void OnClickQuantumJump()
    {
        // The level and price are taken at the click, so the refusal test, the payment and the log
        // agree on them. With full points the price is 0 and the energy test lets it through.
        var (level, price) = (Level, GetQuantumJumpPrice());
        ServerGate.Pass(Allow, "퀀텀 점프 인터넷 연결 실패.", () => Jump(level, price),
            () => Record.quantum < price ? "양자 에너지가 부족합니다." : IsMax ? "더 이상 강화할 수 없습니다." : null);
        if (canTryQuantum)
            hold.End(); // refused: once is enough to read why
    }

    public void OnClickRateUp()
    {
        // The price is twice the base one and ignores full points. At level 5 with a count of 5,
        // level - Count is 0: the odds have no step left to gain, so the raise is refused.
        var (level, price) = (Level, csvData.GetPrice(0) * 2);
        ServerGate.Pass(Allow, "퀀텀 점프 확률 증가 인터넷 연결 실패.", () => RaiseRate(level, price),
            () => level - Count < 1 || IsMaxQuantumPoint() || IsMax ? "더 이상 확률을 증가시킬 수 없습니다." : Record.powerCoin < price ? "해탈석이 부족합니다." : null);
    }

    static void Allow(bool value) => canTryQuantum = value;

    void Jump(int level, double price)
    {
        User.instance.Spend(nameof(UserInfo.quantum), price);
        CharacterUpgradePanel.Restart(fxTry);
        // Both are read before the outcome changes the level, count or points, so the log shows
        // the odds that were really drawn against. A rate of 1 wins with any draw below 1.
        var (rate, maxPoint) = (GetQuantumJumpRate(), GetMaxQuantumPoint());
        if (Chance.Unit < rate)
            Succeed(level, price, rate, maxPoint);
        else
            Fail(level, price, rate, maxPoint);

        User.instance.AddQuestCount(Mission.tryQuantumJump, 1, null);
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    void Succeed(int level, double price, float rate, int maxPoint)
    {
        // A price of 0 marks a jump paid for with full points, so the gauge starts again from
        // empty.
        if (price == 0)
            User.instance.SetUserInfoInt("quantumPoint", 0);
        AlertUI.instance?.ShowAlert("퀀텀 점프 성공".LC(), 3, Palette.Good, AudioClips.Instance?.hotTimeBuffStartSound);
        preview.CountUp();
        User.instance.AddUpgrade(csvData.uniqueId, 1);
        ShowSuccessAni();
        SetCount(0);
        hold.End(); // the next level has its own price and odds
        Note("성공", price, level, rate, maxPoint);
        if (IsFirst)
            User.instance.AddQuestCount(Mission.quantumJump, 1, null);
    }

    void Fail(int level, double price, float rate, int maxPoint)
    {
        AlertUI.instance?.ShowAlert("퀀텀 점프 실패".LC(), noSound: true);
        // If the gauge is open at level 100, its cap is 100 * 100 - 5000 = 5000 and a failure adds
        // 100, so 50 failures fill it. Math.Min cuts off what would go over.
        if (IsFirst && level >= GameConst.QuanumPointUnlockLevel)
            User.instance.SetUserInfoInt("quantumPoint", Math.Min(maxPoint, Record.quantumPoint + level));
        SetCount(Count + 1);
        Note("실패", price, level, rate, maxPoint);
        ShowFailAni();
    }

    void RaiseRate(int level, double price)
    {
        User.instance.Spend(nameof(UserInfo.powerCoin), price);
        CharacterUpgradePanel.Restart(fxTry);
        // Read before SetCount, so the log pairs the old rate with the new count.
        var rate = GetQuantumJumpRate();
        AlertUI.instance?.ShowAlert("확률 증가 성공".LC(), 3, Palette.Good, AudioClips.Instance?.hotTimeBuffStartSound);
        SetCount(Count + 1);
        User.Note("성장", Word, null, "확률 증가", "해탈석", Record.powerCoin, -price, level, Count, rate);
        ShowFailAni();
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    /// <summary>
    /// The key must be one that OnChangeQuantumCount listens for, or the panel would not redraw.
    /// </summary>
    void SetCount(int value) => User.instance.SetUserInfoInt(IsFirst ? "quantumCount" : "quantum2Count", value);

    /// <summary>
    /// Called after Spend and SetCount: the energy and count are the new ones, while level is the
    /// one the attempt started from.
    /// </summary>
    void Note(string outcome, double price, int level, float rate, int maxPoint) =>
        User.Note("성장", Word, null, outcome, "양자 에너지", Record.quantum, -price, level, Count, rate,
            result: IsFirst ? $"{Record.quantumPoint}/{maxPoint}" : null);

    void ShowSuccessAni()
    {
        if (SceneObject.InPlay)
        {
            FxUiEnchant.Instance?.UIEnchantEffect(1, 0.3f, 1, null, characterImgObj.Position, 0, FxUiEnchantType.Original);
            FxUiEnchant2.Instance?.UIEnchantEffect(0.5f, 0.5f, 100, buttonQuantumJump.SceneObject.Position, 0);
        }
        // Level is read again here, after AddUpgrade, so the banner names the level just reached.
        GrowthBoard.Celebrate(characterImgObj, $"{Word.LC()} Lv.{Level}", csvData);
        CharacterUpgradePanel.Restart(fxSuccess);
        AudioClips.PlayForUI(AudioClips.Instance?.quantumJumpSuccessSound);
    }

    void ShowFailAni()
    {
        if (SceneObject.InPlay)
            baseFrame.DOSparkleColorAdd(0.5f, 1, SquashOption.None, ZvColor.PastelRed, 0.8f, Ease.OutQuad, ignoreTimeScale: true, maxScale: 1);
        AudioClips.PlayForUI(AudioClips.Instance?.quantumJumpFailSound);
    }
}
