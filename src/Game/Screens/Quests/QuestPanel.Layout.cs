/*
 * Builds the panel's scene tree with as many rows as its quests need. Build first gives the panel
 * its type, event and subtype, then counts the matching quests and adds one row each. The row
 * builders fill the fields of QuestItem through out arguments, which must be done before OnCreate
 * attaches handlers to those buttons. Which optional fields a builder leaves null decides what the
 * row shows: QuestItem tests them before use.
 */
namespace Orvantis.Game;

public sealed partial class QuestPanel
{
    const float RowHeight = 66, ActionWidth = 164;

    /// <summary>A list for the quest or event frame; its badge lights the tab.</summary>
    public static SceneObject Build(QuestCsvData.Type type, NoticeChild badge, ServerEvent.Type eventType = ServerEvent.Type.none, float top = 160,
        QuestCsvData.SubType subType = QuestCsvData.SubType.none)
    {
        var panel = new QuestPanel { type = type, eventType = eventType, subType = subType, noticeObjectChild = new() { noticeChildThis = badge } };
        var list = ListOf(out panel.questParent, emptyText: "진행할 퀘스트가 없습니다", emptyIcon: "Icons/menu-quest").Filling(new(84, 84, top, 44)).FillingWithFew();
        // Listed and BelongsElsewhere read the fields set above. SetQuestItems filters by the same
        // two, so the rows built here match the slots it fills; a change to one side needs the
        // other. The main line reuses a single row for whichever quest is due.
        var count = type == QuestCsvData.Type.main ? 1 : panel.Listed.Count(row => !panel.BelongsElsewhere(row));
        for (var i = 0; i < count; i++)
            panel.questParent.Children.Add(type switch { QuestCsvData.Type.main => MainRow(), QuestCsvData.Type.title => TitleRow(), _ => Row() });

        // The button is made for every type, so buttonGetAll and noticeGetAll are set even for the
        // main line, whose tree leaves it out.
        var all = Button(out panel.buttonGetAll!, "모두 받기").WithBadge(out panel.noticeGetAll!);
        return new("QuestPanel")
        {
            UiRect = UiRect.Fill(),
            Components = [panel, panel.noticeObjectChild],
            Children = type switch
            {
                QuestCsvData.Type.main => [list],
                QuestCsvData.Type.missionEvent => [list, HeadButtons(Text(out panel.textDate!, 16, Palette.Second, ink: true), all)],
                _ => [list, HeadButtons(all)],
            },
        };
    }

    /// <summary>
    /// Claim, goto and the blank share ActionWidth, so whichever of them is active, the texts
    /// before them keep their place.
    /// </summary>
    static SceneObject Row()
    {
        var quest = new QuestItem { noticeChild = new() };
        var claim = Button(out quest.buttonGet, out quest.buttonGetTextTitle!, "완료하기", ButtonKind.Aim, width: ActionWidth)
            .WithBadge(out quest.noticeChild.iconNotice);
        quest.noticeChild.iconNotice.UiRect!.Free = true;
        var row = Widgets.Row("QuestItem", quest, RowHeight, Cell(out quest.rewardItem, 52),
            [Text(out quest.textDesc, 16), Gauge(out quest.progressBar, out quest.textProgress, height: 16)],
            Text(out quest.textGet!, 15, align: Align.Center).Sized(110, 44), claim,
            Button(out quest.buttonGoto!, "바로가기", width: ActionWidth), Space(ActionWidth).As(out quest.noAction));
        quest.textGet.Wrap = true;
        return row.With(quest.noticeChild);
    }

    /// <summary>Stands alone in its list: what it pays shines at the left.</summary>
    static SceneObject MainRow()
    {
        // The column's inset is taken from prize, 276 + 40 = 316, to keep the texts clear of the
        // well; change the size here and both follow.
        const float height = 300, prize = 276;
        var quest = new QuestItem { noticeChild = new() };
        // Neither this row nor the title row has a textGet, so WriteState returns early and the
        // button keeps the words given here.
        var claim = Button(out quest.buttonGet, out quest.buttonGetTextTitle!, "완료하기", ButtonKind.Aim, width: 240, height: 60)
            .WithBadge(out quest.noticeChild.iconNotice);
        return new("QuestItem")
        {
            UiRect = new() { Size = new(400, height) },
            Components = [quest, quest.noticeChild, new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }],
            Children =
            [
                Well(UiRect.At(12, 1, prize, prize, Align.Left), Light(prize, prize),
                    Picture("UI/menu-ranking", 116), Cell(out quest.rewardItem, 136)), // the cup stands behind the rewards until the last is taken
                Column(UiRect.Fill(new(prize + 40, 28, 20, 22)),
                    Text(out quest.textTitle!, 17, Palette.Value),
                    Paragraph(out quest.textDesc, 26),
                    Gauge(out quest.progressBar, out quest.textProgress, height: 26),
                    Widgets.Row(claim, Button(out quest.buttonGoto!, "바로가기", width: 240, height: 60))).Spaced(14).Centered(),
            ],
        };
    }

    /// <summary>
    /// The row must hold a CalledQuestItem and not a plain QuestItem: its OnCreate wires
    /// buttonEquip, and QuestPanel picks the rows to refresh by that class. The equip button stands
    /// outside the claim, goto and blank trio, so it stays visible in each state.
    /// </summary>
    static SceneObject TitleRow()
    {
        var quest = new CalledQuestItem { noticeChild = new() };
        var claim = Button(out quest.buttonGet, out quest.buttonGetTextTitle!, "완료하기", ButtonKind.Aim, width: 132)
            .WithBadge(out quest.noticeChild.iconNotice);
        return Widgets.Row("CalledQuestItem", quest, 106, Cell(out quest.rewardItem, 52),
            [
                Text(out quest.textCalledTitle, 17),
                Text(out quest.textStatDesc, 13, Palette.Second),
                Text(out quest.textDesc, 14, Palette.Second),
                Gauge(out quest.progressBar, out quest.textProgress, height: 14),
            ],
            claim, Button(out quest.buttonGoto!, "바로가기", width: 132), Space(132).As(out quest.noAction),
            Button(out quest.buttonEquip, out quest.textEquip, "장착", width: 132)).With(quest.noticeChild);
    }
}
