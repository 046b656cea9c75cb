/*
 * Holds a list row for a guild and the base of the panels that list guilds. A subclass names the
 * button through Action, calls Load with its path and gets the row back in OnClickItem. Load and
 * Remove change guildInfos and then call RefreshInfo, which brings the rows in line with it.
 */
namespace Orvantis.Game;

/// <summary>A guild in a list, with one button.</summary>
public sealed class GuildItem : Component
{
    const float Height = 88;

    public Label textGuildName, textGuildDesc, textLevel, textMasterName, textHumanNum;
    public Button buttonAction;
    public GuildInfo guildInfo;
    /// <summary>
    /// Hands over the row itself, so that the listener can read guildInfo from it.
    /// </summary>
    public readonly EngineEvent<GuildItem> eventAction = new();

    public static SceneObject Build(out GuildItem item, string buttonTitle, ButtonKind kind)
    {
        item = new();
        var row = Widgets.Row("GuildItem", item, Height, Text(out item.textLevel, 17, Palette.Value, Align.Center).Sized(72, 30),
            [Text(out item.textGuildName, 18), Paragraph(out item.textGuildDesc, 14, Palette.Second)],
            Column(208, Text(out item.textMasterName, 15), Text(out item.textHumanNum, 15)).Spaced(2),
            Button(out item.buttonAction, buttonTitle, kind));
        // The description is free text of a guild, so markup in it is left unread.
        item.textGuildDesc.Rich = false;
        return row;
    }

    public override void OnCreate() => buttonAction.Clicked.Add(() => eventAction.Raise(this));

    public void SetGuildInfo(GuildInfo info)
    {
        // Kept for the click: a row can be given another guild later, and listeners read what it
        // holds then.
        guildInfo = info;
        textGuildName.Text = GuildTexts.Name(info);
        textGuildDesc.Text = GuildTexts.Description(info);
        textLevel.Text = GuildTexts.Level(info.level);
        textMasterName.Text = GuildTexts.Master(info);
        textHumanNum.Text = GuildTexts.Members(info);
    }
}

/// <summary>Guilds below each other, each with the same button.</summary>
public abstract class GuildListPanel : Component
{
    public SceneObject guildItemParent;
    public ListLook look;

    /// <summary>Null until the first answer.</summary>
    public List<GuildInfo>? guildInfos;

    /// <summary>
    /// The rows made so far, handed to Fill together with the guilds at each refresh.
    /// </summary>
    readonly List<GuildItem> guildItems = [];

    protected abstract (string Title, ButtonKind Kind) Action { get; }
    protected abstract void OnClickItem(GuildItem item);

    protected static SceneObject List(GuildListPanel panel, string emptyText)
    {
        var list = ListOf(out panel.guildItemParent, emptyText: emptyText, emptyIcon: "UI/menu-guild").OnBoardDown(84, 216, 1112, 460).FillingWithFew();
        panel.look = list.Need<ListLook>();
        return list;
    }

    protected void Load(string path, JSONObject? body)
    {
        // The loading sign shows only before the first answer; a later reload leaves the old list
        // in view.
        look.SetLoading(guildInfos is null);
        SocialRequest.Send(path, body, reply =>
        {
            guildInfos = reply.GetFieldRecords<GuildInfo>("guildInfos");
            RefreshInfo();
        }, answered: () => look.SetLoading(false));
    }

    protected void Remove(int guildIdx)
    {
        // A missing list gives null and a missing guild gives -1; neither passes the test, so
        // nothing is removed.
        if (guildInfos?.FindIndex(guild => guild.guildIdx == guildIdx) is >= 0 and var place)
            guildInfos.RemoveAt(place);
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        // The first function writes a guild into a row, the second makes a new row.
        guildItems.Fill(guildInfos, static (row, guild) => row.SetGuildInfo(guild), () =>
        {
            guildItemParent.Children.Add(GuildItem.Build(out var row, Action.Title, Action.Kind));
            // Added where the row is made and not where it is filled, or each refresh would add
            // another handler and one click would act several times.
            row.eventAction.Add(OnClickItem);
            return row;
        });
    }
}
