/*
 * Works out the reward of a day from its number alone, with no table or stored state, so the panel
 * can ask for any day again and get the same answer. Events pay gems on each seventh day and a
 * fixed item otherwise, and ignore the membership flag; the endless calendar repeats a pattern of
 * ten days.
 */
namespace Orvantis.Game;

// What each day pays.
public sealed partial class QuestAttendancePanel
{
    public QELReward GetDayReward(int day, bool isMembership) => type switch
    {
        Type.starter => day % 7 == 0 ? Gems(day switch { 7 => 3000, 14 => 4000, 21 => 5000, _ => 7000 }) : new() { type = QELReward.Type.dice, amount = 3 },
        Type.starter2 => day % 7 == 0 ? Gems(day switch { 7 => 1000, 14 => 2000, 21 => 3000, _ => 5000 })
            : new() { type = QELReward.Type.rouletteTicket, amount = 100 },
        _ => isMembership ? OfMember(day) : OfEverybody(day),
    };

    static QELReward OfEverybody(int day) => (day % 10) switch
    {
        0 => Gems(day % DaysOfBlock == 0 ? 1000 : 500),
        3 => new() { type = QELReward.Type.arcadeTicket, amount = 3 },
        7 => new() { type = QELReward.Type.vrTicket, amount = 3 },
        5 => Gems(200),
        _ => Gems(100),
    };

    static QELReward OfMember(int day) => (day % 10) switch
    {
        0 => Gems(day % 30 == 0 ? 2000 : day % 20 == 0 ? 1500 : 1000),
        3 => new() { type = QELReward.Type.arcadeTicket, amount = 3 },
        7 => new() { type = QELReward.Type.vrTicket, amount = 3 },
        1 or 8 => Gems(200),
        4 or 6 => Gems(100),
        _ => Gems(300),
    };

    static QELReward Gems(int amount) => new() { type = QELReward.Type.dia, amount = amount };
}
