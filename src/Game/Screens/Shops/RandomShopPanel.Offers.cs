/*
 * Holds the table of offers for the random shop and draws from it. The static tables give type,
 * amount, chance and price; randomRewardsList turns them into one list per slot, five from offers
 * and the last from skills. Draw picks one entry index per slot, writes it into the player's
 * randomShopIdxs and saves it. The panel later reads the offers back through these indexes, so the
 * order of entries is part of the saved data as well as of the product ids.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

// What each of the six slots may offer, with its chance. The first is free.
public sealed partial class RandomShopPanel
{
    const float Often = 0.3f, Seldom = 0.095f, Rarely = 0.005f;
    const int SkillPrice = 10000, MythicPrice = 25000;

    /// <summary>
    /// One price for each row of offers, by index: all entries of row 2 cost 500. A new row needs a
    /// price here too.
    /// </summary>
    static readonly int[] prices = [0, 300, 500, 1000, 3000];

    /// <summary>
    /// The chances of a row add up to 1, as in the first: 0.3 + 0.3 + 0.19 + 0.19 + 0.02. Changing
    /// one means balancing another. Moving an entry changes its product id and what an already
    /// saved index points to.
    /// </summary>
    static readonly (Type Type, int Amount, float Rate)[][] offers =
    [
        [(Type.arcadeTicket, 1, Often), (Type.vrTicket, 1, Often), (Type.summonBox34Equipment, 1, 0.19f),
            (Type.summonBox34Drone, 1, 0.19f), (Type.dia, 300, 0.02f)],
        [
            (Type.arcadeTicket, 1, Often), (Type.vrTicket, 1, Often), (Type.summonBox11Equipment, 4, Seldom), (Type.summonBox11Equipment, 5, Seldom),
            (Type.summonBox11Drone, 4, Seldom), (Type.summonBox11Drone, 5, Seldom),
            (Type.summonBox11Amplifier, 3, 0.006667f), (Type.summonBox11Equipment, 6, 0.006667f), (Type.summonBox11Drone, 6, 0.006666f),
        ],
        [
            (Type.dungeonTicket, 1, Often), (Type.defenseTicket, 1, Often), (Type.summonBox11Equipment, 6, Seldom), (Type.summonBox11Equipment, 7, Seldom),
            (Type.summonBox11Drone, 6, Seldom), (Type.summonBox11Drone, 7, Seldom),
            (Type.summonBox11Amplifier, 4, 0.006667f), (Type.summonBox11Amplifier, 5, 0.006667f), (Type.summonBox11Skill, 5, 0.006666f),
        ],
        [
            (Type.dungeonTicket, 2, Often), (Type.defenseTicket, 2, Often), (Type.summonBox34Equipment, 4, Seldom), (Type.summonBox34Amplifier, 2, Seldom),
            (Type.summonBox34Drone, 4, Seldom), (Type.summonBox34Skill, 2, Seldom),
            (Type.summonBox11Skill, 7, Rarely), (Type.summonBox11Amplifier, 7, Rarely), (Type.summonBox34Skill, 3, Rarely),
            (Type.summonBox34Amplifier, 3, Rarely),
        ],
        [
            (Type.defenseTicket, 7, Often), (Type.bossTicket, 5, Often), (Type.summonBox11Amplifier, 16, Seldom), (Type.summonBox34Amplifier, 6, Seldom),
            (Type.summonBox11Skill, 16, Seldom), (Type.summonBox34Skill, 6, Seldom),
            (Type.summonBox34Equipment, 12, Rarely), (Type.summonBox34Drone, 12, Rarely), (Type.summonBox34Skill, 7, Rarely),
            (Type.summonBox34Amplifier, 7, Rarely),
        ],
    ];

    /// <summary>
    /// The rate belongs to a single skill, not to its group: the eight skills of the first group
    /// take 8 x 0.0425 = 0.34 together, and the 32 skills add up to 1. Entries are numbered
    /// straight through the groups, so Telekinesis, the first of the second group, is random5_8.
    /// </summary>
    static readonly (string[] Skills, int Copies, float Rate, int Price)[] skills =
    [
        (["FireBall", "Fighting", "Blink", "MultiHeal", "Lightning", "Blizzard", "Reinforce", "Critical"], 133, 0.0425f, SkillPrice),
        (["Telekinesis", "Thunder", "Pull", "Push", "FireGround", "BlackHall", "LifeRegen", "EpRegen"], 117, 0.0375f, SkillPrice),
        (["Bomb", "Slow", "ThunderGround", "Reflection"], 83, 0.05f, SkillPrice),
        (["Ice", "TimeStop", "ChainBomb", "Concentration"], 10, 0.025f, SkillPrice),
        (["Laser", "Causation", "MultiLaser", "Shield"], 1, 0.0125f, SkillPrice),
        (["Chain", "TimeDistortion", "Meteor", "Ultimate"], 1, 0.0025f, MythicPrice),
    ];

    /// <summary>By slot and entry; the shop's table knows each as "random{slot}_{entry}".</summary>
    public readonly List<List<RandomShopInfo>> randomRewardsList =
    [
        .. offers.Select((slot, i) => slot.Select((offer, entry) => new RandomShopInfo($"random{i}_{entry}", new(offer.Type, offer.Amount),
            offer.Rate, prices[i])).ToList()),
        [
            .. skills.SelectMany(group => group.Skills.Select(skill => (group, skill)))
                .Select((offer, entry) => new RandomShopInfo($"random{offers.Length}_{entry}", new(Type.skill, offer.group.Copies, offer.skill),
                    offer.group.Rate, offer.group.Price)),
        ],
    ];

    /// <summary>Chance picks an entry for each slot; the record keeps them until the next draw.</summary>
    void Draw()
    {
        // A player without a draw gets an array of nine places, of which the loop below can fill
        // the first six.
        if (Player.userInfo.randomShopIdxs is not { Length: > 0 })
            Player.userInfo.randomShopIdxs = new int[9];
        // This is the player's own array, so the writes below change the record directly.
        var drawn = Player.userInfo.randomShopIdxs;
        for (var slot = 0; slot < randomRewardsList.Count; slot++)
        {
            var (pick, sum) = (Chance.Unit, 0f);
            // Adds up the rates until the sum passes pick. In slot 0 a pick of 0.65 fails at 0.3
            // and 0.6 and stops at 0.79, which is entry 2.
            var entry = randomRewardsList[slot].FindIndex(offer => pick < (sum += offer.rate));
            // FindIndex gives -1 if the rates sum to no more than pick, as rounding may cause; the
            // slot then keeps its former index, or 0 in a new array.
            if (entry >= 0)
                drawn[slot] = entry;
        }
        GameSaveDataManager.instance.SetRecord("randomShopIdxs", drawn);
        GameSaveDataManager.instance.SaveToServerNow(false);
    }
}
