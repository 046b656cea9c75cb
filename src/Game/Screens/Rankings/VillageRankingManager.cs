/*
 * Builds a row of ranking stands, one for each place handed to Build, and fills them from the
 * server. The manager and the stands share the same items by index, so the order of the reply
 * decides who stands where. Each start of a chapter or battle raises the event that OnCreate
 * listens to, and only chapter 0 leads to a request through RankingLook.Ask.
 */
namespace Orvantis.Game;

/// <summary>The first of the ranking stand in the village as holograms, asked anew at each visit.</summary>
public sealed class VillageRankingManager : Component
{
    const float HologramBlend = 0.7f;

    static readonly Color stripes = ZvColor.FromHex("092253");

    /// <summary>In the order of the places.</summary>
    public ChapterRankingItem[] rankingItems = [];

    public static SceneObject Build(Vector2[] places)
    {
        // The items are made before the stands, because stand i must hold the very object that the
        // reply later fills as rankingItems[i].
        var manager = new VillageRankingManager { rankingItems = [.. places.Select(static _ => new ChapterRankingItem())] };
        return new("Rankings") { Components = [manager], Children = [.. places.Select((place, i) => Stand(place, manager.rankingItems[i]))] };
    }

    static SceneObject Stand(Vector2 place, ChapterRankingItem item)
    {
        // Each tag goes into the stand's children, while its label goes to the item, which is how
        // the item reaches the text.
        var (name, guild, number) = (CharacterTemplates.NameTag("NickName", 2.08f, 17, Color.White),
            CharacterTemplates.NameTag("GuildName", 1.83f, 14, Color.Hex("B8FFD0")), CharacterTemplates.NameTag("Rank", -0.3f, 20, Palette.Value));
        (item.textNamePro, item.textGuildNamePro, item.textRank) = (name.Need<Label>(), guild.Need<Label>(), number.Need<Label>());
        item.skeletonGraphic.MatBlock_SetColor("_HologramStripeColor", stripes);
        item.skeletonGraphic.MatBlock_SetFloat("_HologramBlend", HologramBlend);
        return new("RankingStand")
        {
            LocalPosition = place.AtZ(),
            Active = false,
            Components = [new SortGroup { SortLayer = BattleLayers.Characters }, item],
            Children = [MapThings.Disc("Disc", 1, 0.8f), new("Figure") { Components = [item.skeletonGraphic] }, name, guild, number],
        };
    }

    public override void OnCreate() => LevelManager.Instance.eventStartChapterOrBattle += OnStartChapterOrBattle;

    void OnStartChapterOrBattle()
    {
        // A missing chapter fails the pattern as well, so nothing is asked then. No list is passed
        // to Ask, so no loading look appears, and a failed request brings an alert and leaves the
        // stands as they were.
        if (LevelManager.Instance.currentChapterData is { chapter: 0 })
            RankingLook.Ask("/chapterRanking", new() { ["rankType"] = (int)ChapterRankingPanel.RankType.Top3 }, reply =>
                rankingItems.Fill(reply.GetFieldRecords<ChapterRankingInfo>("rankings"), static (stand, info) => stand.SetRanking(info)));
    }
}
