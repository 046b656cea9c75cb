/*
 * Pairs each skill of the Skill table with a string of picture layers, joined by " + ", where
 * colours may follow a picture's name after a colon. Make walks the rows, splits a known ending
 * off the id to choose an overlay, and looks up what is left, first in the table of own drawings
 * and then in that of motifs. Motif colours a disc and a motif from one element; UpgradePictures
 * calls it too, so a change to its format reaches both lists. The tables are static and only read.
 */
namespace Orvantis.Tables;

/// <summary>A disc in the colours of the element, and one motif that shows the deed.</summary>
public sealed class SkillPictures : PictureList
{
    /// <summary>Light, main and deep colour of the motif, and the dark rim of its disc.</summary>
    static readonly Dictionary<string, (string Hi, string Main, string Deep, string Dark)> elements = new()
    {
        ["fire"] = ("FFE0A8", "FF6F3A", "B52A4A", "6A1A48"),
        ["water"] = ("D6F8FF", "2FA8F0", "2358C8", "1B2F7A"),
        ["ice"] = ("E6FBFF", "5FB8FF", "2C5AD0", "1C2E80"),
        ["thunder"] = ("EBD6FF", "A070FF", "5A2FC0", "2E1768"),
        ["light"] = ("FFFBD8", "FFD23F", "F08A2A", "8A3A3A"),
        ["dark"] = ("E0C8FF", "7A4FD0", "3F2590", "1E1250"),
        ["life"] = ("F2FFD0", "5CCB6A", "1F8A66", "125264"),
        ["mind"] = ("D8FFFA", "35D0D0", "1A6FA8", "163C6C"),
        ["space"] = ("FFE0FA", "F070D8", "8A2FC0", "461A78"),
        ["time"] = ("FFF3C8", "7C8CFF", "3A3AB0", "231F6C"),
        ["impact"] = ("FFD0DC", "E8508A", "8A1F6A", "3A1458"),
    };

    /// <summary>Skills that have a drawing of their own.</summary>
    static readonly Dictionary<string, string> drawn = new()
    {
        ["FireBall"] = "fireball",
        ["Blink"] = "blink",
        ["Blizzard"] = "blizzard",
        ["Thunder"] = "thunder",
        ["MultiHeal"] = "heal",
        ["Shield"] = "shield",
        ["TimeStop"] = "time-stop",
        ["Meteor"] = "meteor",
    };

    /// <summary>
    /// Consulted only for a deed that has no drawing of its own. The first part ends the picture
    /// name "Icons/skill-motif-…", the second must be a key of elements.
    /// </summary>
    static readonly Dictionary<string, (string Motif, string Element)> motifs = new()
    {
        ["Fighting"] = ("fist", "impact"),
        ["Lightning"] = ("bolts", "thunder"),
        ["Reinforce"] = ("barbell", "fire"),
        ["Critical"] = ("target", "impact"),
        ["Telekinesis"] = ("orb", "mind"),
        ["Pull"] = ("magnet", "mind"),
        ["Push"] = ("wave", "mind"),
        ["FireGround"] = ("quake", "fire"),
        ["BlackHall"] = ("hole", "dark"),
        ["LifeRegen"] = ("leaf", "life"),
        ["EpRegen"] = ("fork", "mind"),
        ["Bomb"] = ("bomb", "impact"),
        ["Slow"] = ("snail", "time"),
        ["ThunderGround"] = ("spike", "thunder"),
        ["Reflection"] = ("mirror", "mind"),
        ["Ice"] = ("spike", "ice"),
        ["ChainBomb"] = ("bombs", "fire"),
        ["Concentration"] = ("eye", "mind"),
        ["Laser"] = ("shot", "light"),
        ["Causation"] = ("rewind", "life"),
        ["MultiLaser"] = ("sun", "light"),
        ["Chain"] = ("chain", "dark"),
        ["TimeDistortion"] = ("clock", "space"),
        ["Ultimate"] = ("wings", "space"),
        ["SatelliteRay"] = ("ray", "light"),
        ["SatelliteRain"] = ("drop", "water"),
        ["SatelliteFrost"] = ("flake", "ice"),
        ["SatelliteBolt"] = ("ray", "thunder"),
        ["SatelliteFlame"] = ("ray", "fire"),
        ["SatelliteDrop"] = ("junk", "impact"),
        ["SatelliteGravity"] = ("hole", "space"),
        ["SatelliteMirror"] = ("sun", "fire"),
        ["SatelliteComet"] = ("comet", "ice"),
        ["SatelliteGrid"] = ("grid", "mind"),
        ["SatelliteMoon"] = ("moon", "dark"),
        ["SatelliteNova"] = ("burst", "space"),
    };

    public override string Folder => "UI/Skill";

    /// <summary>
    /// Runs lazily, so a failing lookup shows only while the caller enumerates. A skill whose deed
    /// is in neither table yields nothing: a new skill needs an entry in one of them to get a
    /// picture.
    /// </summary>
    public override IEnumerable<(string Name, string Layers)> Make()
    {
        foreach (var row in Rows("Skill"))
        {
            var id = row["uniqueId"];
            // Variants share the picture of their base skill under an overlay: "FireBallReal"
            // loses four letters, finds "fireball" and yields "Icons/skill-fireball +
            // Icons/skill-sparks", still under its full id.
            var (deed, over) = id.EndsWith("Real") ? (id[..^4], " + Icons/skill-sparks") : id.EndsWith("Final") ? (id[..^5], " + Icons/skill-crown") : (id, "");
            if (drawn.TryGetValue(deed, out var drawing))
                yield return (id, $"Icons/skill-{drawing}{over}");
            else if (motifs.TryGetValue(deed, out var motif))
                yield return (id, Motif(motif.Motif, motif.Element) + over);
        }
    }

    /// <summary>
    /// Motif("spike", "ice") gives "Icons/skill-disc:E6FBFF 5FB8FF 1C2E80 +
    /// Icons/skill-motif-spike:E6FBFF 5FB8FF 2C5AD0": the layers differ only in the third colour,
    /// dark for the disc and deep for the motif.
    /// </summary>
    public static string Motif(string motif, string element)
    {
        // An unknown element throws here instead of giving a picture without colours.
        var (hi, main, deep, dark) = elements[element];
        return $"Icons/skill-disc:{hi} {main} {dark} + Icons/skill-motif-{motif}:{hi} {main} {deep}";
    }
}
