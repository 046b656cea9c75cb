/*
 * Builds the reward table of both season passes, one row for each step with its free and its paid
 * prize side by side. Make runs the same steps for either pass and picks the prizes from two
 * shared lists by the step's number, so the passes differ only in their type and in one costume.
 */
namespace Orvantis.Tables;

/// <summary>Thirty steps for a season of 28 days; every tenth is a big one.</summary>
public sealed class MissionPassRecipe : Recipe
{
    const int Steps = 30, StepOfCostume = 15;

    /// <summary>Repeated until the tenth step.</summary>
    static readonly (Prize Free, Prize Paid)[] smallSteps =
    [
        (Prize.Gems(100), Prize.Gems(300)),
        (new("arcadeTicket", 2), new("arcadeTicket", 5)),
        (Prize.Cube(11, "Equipment"), Prize.Cube(34, "Equipment")),
        (new("vrTicket", 2), new("vrTicket", 5)),
        (Prize.Gems(100), Prize.Gems(300)),
        (Prize.Cube(11, "Drone"), Prize.Cube(34, "Drone")),
        (new("dungeonTicket", 2), new("dungeonTicket", 5)),
        (Prize.Cube(11, "Skill"), Prize.Cube(34, "Skill")),
        (new("defenseTicket", 2), new("defenseTicket", 5)),
    ];

    static readonly (Prize Free, Prize Paid)[] bigSteps =
    [
        (Prize.Gems(300), new("costumeTicket", 20)),
        (Prize.Cube(34, "Amplifier"), Prize.Gems(1500)),
        (Prize.Gems(500), Prize.Item("treasureBox_41", 2)),
    ];

    public override string Name => "MissionPass";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        foreach (var (type, costume) in new[] { ("battlePass", "Hat_Violet"), ("battlePass2", "Wing_Sky") })
            for (var num = 1; num <= Steps; num++)
            {
                // Step 7 takes smallSteps[6] and step 20 takes bigSteps[1]. So smallSteps needs
                // nine entries and bigSteps one for every ten of Steps: forty steps without a
                // fourth big one would run past its end.
                var (free, paid) = num % 10 == 0 ? bigSteps[num / 10 - 1] : smallSteps[num % 10 - 1];
                // Only the paid prize gives way: step 15 keeps the 100 free gems of smallSteps[4].
                if (num == StepOfCostume)
                    paid = Prize.Costume(costume);
                sheet.Add(new
                {
                    type,
                    num,
                    freeRewardType = free.Type,
                    freeAmount = free.Amount,
                    freeRewardId = free.Id,
                    cashRewardType = paid.Type,
                    cashAmount = paid.Amount,
                    cashRewardId = paid.Id,
                });
            }
        return sheet;
    }
}
