namespace Orvantis.Gallery;

/// <summary>The hero in outfits of all eight kinds.</summary>
public sealed class Outfits : Exhibit
{
    static readonly string[][] outfits =
    [
        ["Head_Nova", "Acc_Headset", "Weapon_Fork", "Balloon_Spark"],
        ["Head_Sunny", "Cloth_Ocean", "Hat_Cone", "Weapon_Sign", "Balloon_Coral"],
        ["Head_Rose", "Cloth_Rose", "Acc_Crystal", "Weapon_Wand", "Wing_Rose", "Balloon_Rose"],
        ["Head_Mint", "Cloth_Leaf", "Acc_Leaf", "Weapon_Brush", "Tail_Mint", "Balloon_Mint"],
        ["Head_Night", "Cloth_Night", "Acc_Horns", "Weapon_Umbrella", "Wing_Night", "Tail_Night", "Balloon_Night"],
        ["Head_Snow", "Cloth_Snow", "Hat_Beanie", "Weapon_Icicle", "Tail_Snow", "Balloon_Sky"],
        ["Head_Ember", "Cloth_Ember", "Acc_Headset", "Weapon_Fork", "Wing_Ember", "Balloon_Coral"],
        ["Head_Violet", "Cloth_Psi", "Acc_Antenna", "Weapon_Wand", "Wing_Light", "Balloon_Violet"],
        ["Head_Ocean", "Cloth_Sun", "Hat_Straw", "Weapon_Umbrella", "Tail_Fox", "Balloon_Sky"],
        ["Head_Forest", "Cloth_Iron", "Hat_Helm", "Weapon_Pan", "Balloon_Mint"],
        ["Head_Sunny", "Cloth_Gold", "Hat_Courier", "Weapon_Fork", "Wing_Gold", "Balloon_Spark"],
    ];

    /// <summary>Hair and clothes alone, and how they move.</summary>
    static readonly string[][] plain =
    [
        ["Head_Nova"], ["Head_Sunny", "Cloth_Ocean"], ["Head_Rose", "Cloth_Rose"], ["Head_Mint", "Cloth_Leaf"], ["Head_Night", "Cloth_Night"],
        ["Head_Snow", "Cloth_Snow"],
        ["Head_Ember", "Cloth_Ember"], ["Head_Violet", "Cloth_Psi"], ["Head_Ocean", "Cloth_Sun"], ["Head_Forest", "Cloth_Iron"], ["Head_Sunny", "Cloth_Gold"],
    ];

    public override IReadOnlyList<string> Sheets => ["all", "plain"];

    public override SceneObject Build()
    {
        var all = new SceneObject("Outfits");
        var outfits = Sheet == "plain" ? plain : Outfits.outfits;
        for (var i = 0; i < outfits.Length; i++)
        {
            var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/hero") };
            var worn = new SkeletonSkin("worn");
            worn.Add(view.Data!.FindSkin("Base_M")!);
            foreach (var part in outfits[i])
                worn.Add(view.Data.FindSkin(part)!);
            view.Skeleton!.Skin = worn;
            view.Play(Sheet == "plain" ? "run" : "idle", loop: true);
            all.Children.Add(new($"Outfit {i}") { LocalPosition = new(-6.6f + i % 6 * 2.6f, 1.8f - i / 6 * 3.2f, 0), Components = [view] });
        }
        return all;
    }
}
