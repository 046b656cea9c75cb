/*
 * Builds and fills one row of the versus ranking: place, portrait, name, points, record of wins
 * and losses, and up to five heroes. Build creates the cells and the mark for the player's own
 * row, and OnCreate collects the cells and empties the row. SetRanking then overwrites all of it
 * for one player, passing the heroes on to ShowHeroes.
 */
namespace Orvantis.Game;

/// <summary>A player with his place in the versus ranking and the heroes that he sends into battle.</summary>
public sealed class BattlePVPRankingItem : Component
{
    const int LineUp = 5;
    const float CellSize = 46;

    public Label textRank, textName, textPVPPoint, textVictoryDefeat;
    public Image imageCharacter, imageRank;
    public SceneObject characterParent;
    public CharacterSimple[] characters = [];

    /// <summary>Marks the player's own row.</summary>
    public Image? imageMe;

    public static SceneObject Build()
    {
        // Each cell is given 4 more for spacing: 5 * (46 + 4) = 250 wide.
        var item = new BattlePVPRankingItem { characterParent = Row(new UiRect { Size = new(LineUp * (CellSize + 4), CellSize) }).Spaced(4) };
        for (var i = 0; i < LineUp; i++)
            item.characterParent.Children.Add(CharacterSimple.Build(CellSize));
        var row = Row("BattlePVPRankingItem", item, 64, VersusLook.Place(out item.imageRank, out item.textRank, out item.imageCharacter),
            [Text(out item.textName, 18), Text(out item.textVictoryDefeat, 14, Palette.Second)],
            item.characterParent, Text(out item.textPVPPoint, 18, Palette.Value, Align.Right).Sized(140, 30)).Under(Chosen().As(out var own));
        item.imageMe = own.Need<Image>();
        return row;
    }

    public override void OnCreate()
    {
        characters = [.. characterParent.GetAllBelow<CharacterSimple>()];
        textName.Rich = false;
        textRank.Text = textName.Text = textPVPPoint.Text = textVictoryDefeat.Text = "";
        imageMe?.Enabled = false;
        imageCharacter.SceneObject.Active = imageRank.Enabled = false;
        // Has to follow the filling of characters above, since ShowHeroes walks that array; the
        // empty list clears each cell.
        ShowHeroes([]);
    }

    public override void OnDestroy() => characters = [];

    public void SetRanking(int rank, string? profileImageId, string? userNickName, int point, int victory, int defeat, List<string>? characterIds)
    {
        textRank.Text = RankingLook.Place(rank);
        imageRank.ShowMedal(rank);
        imageCharacter.SceneObject.Active = true;
        imageCharacter.Show(CharacterIconSystem.GetSimpleIconSprite(profileImageId));
        textName.Text = userNickName ?? "";
        textPVPPoint.Text = point.ToStringLC("N0");
        textVictoryDefeat.Text = LocalizeString.Format("{0}승{1}패".LC(), victory, defeat);
        ShowHeroes(characterIds ?? []);
        // The own row is recognised by its nickname, as no player id is handed over.
        imageMe?.Enabled = userNickName == User.instance?.userInfo.userNickName;
    }

    void ShowHeroes(List<string> ids)
    {
        // Walks the cells rather than the ids, so nothing of an earlier player stays behind. With
        // three ids, cells 0 to 2 show heroes and 3 and 4 are cleared; a sixth id is ignored. An
        // id that the table lacks clears its own cell and the later ones do not move up.
        foreach (var (i, cell) in characters.Index())
            if (i < ids.Count && CharacterCsvData.dict.TryGetValue(ids[i], out var hero))
                cell.SetData(ids[i], 1, hero.openGrade, 0, 0, 0, 0);
            else
                cell.iconUI.SetNullData();
    }
}
