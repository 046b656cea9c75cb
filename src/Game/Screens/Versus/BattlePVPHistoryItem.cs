/*
 * Builds one row of the versus battle history and fills it from a battle record. Build makes the
 * scene objects and hands their labels and images to the component, OnCreate blanks the texts, and
 * SetHistory then writes one battle over whatever the row showed before.
 */
namespace Orvantis.Game;

/// <summary>A versus battle: against whom, how it ended, and what it left the player with.</summary>
public sealed class BattlePVPHistoryItem : Component
{
    public Label textRank, textResult, textPVPPoint, textType, textName, textOtherPoint;
    public Image imageCharacter, imageRank;

    public static SceneObject Build()
    {
        var item = new BattlePVPHistoryItem();
        return Row("BattlePVPHistoryItem", item, 64, VersusLook.Place(out item.imageRank, out item.textRank, out item.imageCharacter),
            [Text(out item.textName, 18), Text(out item.textOtherPoint, 14, Palette.Second)],
            Text(out item.textType, 16, Palette.Second, Align.Center).Sized(90, 30),
            Text(out item.textResult, 18, align: Align.Center, ink: true).Sized(110, 30),
            Text(out item.textPVPPoint, 18, Palette.Value, Align.Right).Sized(140, 30));
    }

    public override void OnCreate()
    {
        // Players choose these names, so markup typed into one is shown as it stands instead of
        // being read as formatting.
        textName.Rich = false;
        foreach (var text in (ReadOnlySpan<Label>)[textRank, textResult, textPVPPoint, textType, textName, textOtherPoint])
            text.Text = "";
    }

    public void SetHistory(BattlePVPHistoryInfo battle)
    {
        // Only two outcomes are shown: a result other than Victory reads as a defeat, just as a
        // type other than Attack reads as a defence below.
        var won = battle.result == BattlePVPHistoryInfo.Victory;
        textRank.Text = battle.rank.ToStringLC("N0");
        imageRank.ShowMedal(battle.rank);
        textPVPPoint.Text = battle.pvpPoint.ToStringLC("N0");
        textOtherPoint.Text = battle.otherPvpPoint.ToStringLC("N0");
        textResult.Text = (won ? "승리" : "패배").LC();
        textResult.Color = won ? Palette.Good : Palette.Bad;
        textType.Text = (battle.type == BattlePVPHistoryInfo.Attack ? "공격" : "방어").LC();
        textName.Text = battle.userNickName ?? "";
        imageCharacter.Show(CharacterIconSystem.GetSimpleIconSprite(battle.profileImageId));
    }
}
