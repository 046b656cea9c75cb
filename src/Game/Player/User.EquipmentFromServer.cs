/*
 * Brings the item stacks in line with what the server sends, either as a full list of one kind or
 * as changes plus deleted keys. Both ways first merge the sent stacks through TakeOver, then drop
 * what is gone, and recalculate the hero once at the end.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>The server's whole list of one kind takes the place of ours.</summary>
    public void SetEquipmentsFromCS<TStack>(EquipmentCsvData.Type type, Dictionary<string, TStack> map) where TStack : EquipmentInfo
    {
        TakeOver(type, map);

        var stacks = StacksOf(type)!;
        // Copied to an array, as the loop removes from the same dictionary.
        foreach (var key in stacks.Keys.Cast<string>().Except(map.Keys).ToArray())
        {
            // What is saved with this count is deleted.
            ((EquipmentInfo)stacks[key]!).count = -1;
            // Has to come before the removal, because saving looks the stack up in the dictionary.
            SaveEquipment(type, key);
            stacks.Remove(key);
            Raise(ref EventChangeEquipments, type, int.Parse(key));
        }
        RecalcHero();
    }

    /// <summary>Only what has changed, and what is gone.</summary>
    public void SetEquipmentsFromCS2<TStack>(EquipmentCsvData.Type type, Dictionary<string, TStack> map, List<string> deleteIds) where TStack : EquipmentInfo
    {
        TakeOver(type, map);
        foreach (var key in deleteIds)
        {
            StacksOf(type)!.Remove(key);
            // Raised directly: EventChangeEquipment would also save, and there is no stack left.
            Raise(ref EventChangeEquipments, type, int.Parse(key));
        }
        RecalcHero();
    }

    /// <summary>
    /// Copies count and level into the stack already held, so references to it stay valid; equal
    /// stacks are skipped without save or event.
    /// </summary>
    void TakeOver<TStack>(EquipmentCsvData.Type type, Dictionary<string, TStack> map) where TStack : EquipmentInfo
    {
        var stacks = StacksOf(type)!;
        foreach (var (key, sent) in map)
        {
            if (stacks[key] is not EquipmentInfo stack)
                stacks[key] = sent;
            else if (stack.count == sent.count && stack.level == sent.level)
                continue;
            else
                (stack.count, stack.level) = (sent.count, sent.level);
            EventChangeEquipment(type, int.Parse(key));
        }
    }
}
