/*
 * Compares the touches of this step with those of the step before and calls the matching hooks on
 * both sides. Tell swaps the two lists, fills the new one from the pairs that touched, then
 * reports the ends, and after them the starts and stays. Both lists ascend by Order, so one pass
 * through them side by side finds the differences. Listeners can switch colliders off while they
 * are told, which is why TellPresent asks IsOn again as it goes.
 */
using Pair = Orvantis.Engine.PhysicsLoop.Pair;

namespace Orvantis.Engine;

/// <summary>Tells components which touches began, last and ended.</summary>
static class Contacts
{
    enum Moment { Start, Stay, End }

    /// <summary>A touch and the turns in which both were switched on.</summary>
    readonly record struct Contact(Collider A, Collider B, int TurnA, int TurnB)
    {
        /// <summary>
        /// The turns reveal a collider that was switched off and on again: it is in play, but this
        /// touch belongs to its earlier turn.
        /// </summary>
        public bool IsOn => A.InPlay && B.InPlay && A.Turn == TurnA && B.Turn == TurnB;
        /// <summary>
        /// The serial of A fills the upper 32 bits and that of B the lower, so (2, 7) comes before
        /// (3, 1), just as PhysicsLoop sorts its pairs.
        /// </summary>
        public long Order => (long)A.Serial << 32 | (uint)B.Serial;
    }

    static List<Contact> last = [], present = [];

    public static void Clear()
    {
        last.Clear();
        present.Clear();
    }

    /// <summary>Both lists are in the order in which the colliders were made.</summary>
    public static void Tell(List<Pair> pairs)
    {
        (last, present) = (present, last);
        // After the swap this list holds the step before last, so it is emptied and used again.
        present.Clear();
        foreach (var pair in pairs)
            if (pair.Touched)
                present.Add(new(pair.A, pair.B, pair.A.Turn, pair.B.Turn));

        EndMissing();
        TellPresent();
    }

    static void EndMissing()
    {
        var next = 0;
        foreach (var contact in last)
        {
            while (next < present.Count && present[next].Order < contact.Order)
                next++;
            // Compares the turns too: the same two colliders with a new turn end the old touch and
            // start another.
            if (next == present.Count || present[next] != contact)
                Tell(contact, Moment.End);
        }
    }

    static void TellPresent()
    {
        var (next, kept) = (0, 0);
        for (var i = 0; i < present.Count; i++)
        {
            var contact = present[i];
            if (!contact.IsOn)
                continue; // switched off by a listener before its turn came

            while (next < last.Count && last[next].Order < contact.Order)
                next++;
            if (next == last.Count || last[next] != contact)
                Tell(contact, Moment.Start);
            if (contact.IsOn)
                Tell(contact, Moment.Stay);
            // Closes the holes left by skipped contacts. One that a listener switched off after
            // its start is kept, so that the next step finds it missing and tells its end.
            present[kept++] = contact;
        }
        present.RemoveRange(kept, present.Count - kept);
    }

    static void Tell(Contact contact, Moment moment)
    {
        Tell(contact.A, contact.B, moment);
        Tell(contact.B, contact.A, moment);
    }

    static void Tell(Collider to, Collider about, Moment moment)
    {
        if (to == null)
            return;

        Tell(to.SceneObject, about, moment);
        // The body's object also hears of touches on colliders below it; when both sit on the same
        // object, this check prevents telling it twice.
        if (to.Carrier is { } body && body != null && !ReferenceEquals(body.SceneObject, to.SceneObject))
            Tell(body.SceneObject, about, moment);
    }

    static void Tell(SceneObject listener, Collider about, Moment moment)
    {
        if (!listener.InPlay)
            return;

        var hook = moment switch { Moment.Start => Hook.OnContactStart, Moment.Stay => Hook.OnContact, _ => Hook.OnContactEnd };
        // The try stands inside the loop, so an error in one component is logged and the next ones
        // are still told.
        foreach (var component in listener.Components)
            try
            {
                if (!component.Has(hook))
                    continue;

                if (moment == Moment.Start)
                    component.OnContactStart(about);
                else if (moment == Moment.Stay)
                    component.OnContact(about);
                else
                    component.OnContactEnd(about);
            }
            catch (Exception error)
            {
                Log.Error(error, component);
            }
    }
}
