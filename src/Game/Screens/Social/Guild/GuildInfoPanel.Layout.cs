/*
 * Lays out the guild window: a fixed head and a scrolling body at the left, and at the right two
 * lists that share one place and are switched by tabs. Build makes the panel first, then the two
 * lists, and hands the tab menu back to the caller. Head and Body fill the label, image and bonus
 * fields that the other half of the class draws into.
 */
namespace Orvantis.Game;

public sealed partial class GuildInfoPanel
{
    /// <summary>
    /// Width of a note in the body; the head is 8 wider, 332, which its widest parts fill to the
    /// edge: 66 + 266.
    /// </summary>
    const float Inner = 324;

    /// <summary>The guild at the left; beside it its members, or who wants to be one.</summary>
    public static SceneObject Build(out GuildInfoPanel panel, out TabMenu subTabs)
    {
        panel = new();
        var members = GuildMemberPanel.Build(panel);
        // The build returns only the scene object, so the component is fetched from it.
        panel.guildMemberPanel = members.Need<GuildMemberPanel>();
        var applicants = GuildMemberApprovePanel.Build(out panel.guildMemberApprovePanel);
        // Both lists go to the tabs here and to the board below; the tabs need them built already.
        var choices = Choices(out subTabs, new Tab("길드원", members), new Tab("가입 신청자", applicants)).OnBoard(454, 161, 300, 44);
        return Board("GuildInfoPanel", panel,
            Button(out panel.buttonManageGuild, "길드 관리").OnBoard(1020, 98, Align.TopRight),
            Well(new UiRect()).OnBoardDown(84, 160, 356, 516),
            Head(panel).OnBoard(96, 168, Inner + 8, 128),
            Body(panel).OnBoardDown(96, 302, 336, 366),
            members, applicants, choices);
    }

    static SceneObject Head(GuildInfoPanel panel) => new("Head")
    {
        UiRect = new(),
        Children =
        [
            Picture(out panel.imageMark, "UI/menu-guild", 56).In(UiRect.At(0, 2, 56, 56)),
            Text(out panel.textGuildName, 20, ink: true).In(UiRect.At(66, 0, 266, 30)),
            Text(out panel.textMasterName, 14).In(UiRect.At(66, 30, 150, 24)),
            Text(out panel.textHumanNum, 14, align: Align.Right).In(UiRect.At(0, 30, 112, 24, Align.TopRight)),
            Text(out panel.textLevel, 18, Palette.Value).In(UiRect.At(4, 68, 60, 26)),
            Gauge(out panel.imageExp, out panel.textExp, 266).In(UiRect.At(66, 71, 266, 20)),
            Text(out panel.textMyRank, 15).In(UiRect.At(4, 100, 328, 24)),
        ],
    };

    /// <summary>What grows with its texts scrolls: notice, description and all that the guild gives.</summary>
    static SceneObject Body(GuildInfoPanel panel)
    {
        var list = ListOf(out var content, gap: 6);
        content.Children.Add(Note(out panel.textNotice, Palette.Main));
        content.Children.Add(Note(out panel.textGuildDesc, Palette.Second));
        content.Children.Add(GuildBonusPanel.Build(GuildBonusPanel.Votes, out var votes));
        content.Children.Add(GuildBonusPanel.Build(GuildBonusPanel.Levels, out var levels));
        // RefreshInfo goes through this array, so a bonus panel missing here would not be reached
        // by it. The order on screen comes from the Add calls above.
        panel.guildBonusPanels = [votes, levels];
        return list;
    }

    /// <summary>
    /// A plate that grows with its text. The label has to stay its direct child, because Write in
    /// this class switches off the label's parent to hide an empty note together with its plate.
    /// </summary>
    static SceneObject Note(out Label text, Color color)
    {
        var note = new SceneObject("Note")
        {
            UiRect = new() { Size = new(Inner, 40), FitHeight = true },
            Components =
            [
                new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.NoteBed, TakesPointer = false },
                new Stack { Down = true, Stretch = true, Padding = Edges.Of(12, 8) },
            ],
            Children = [Paragraph(out text, 14, color)],
        };
        // Notice and description are free text of the guild, so markup in them is not to be read
        // as formatting.
        text.Rich = false;
        return note;
    }
}
