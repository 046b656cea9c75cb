/*
 * Shows a popup with one row for each entry of a fixed table, where the button of a row leads to a
 * screen of the game. Build creates the frame and has BuildPost make the rows, which collects
 * their buttons in table order. OnCreate later pairs buttons and posts by index, so it needs the
 * list that Build has filled. A click closes the popup and hands the post's code to LevelManager.
 */
namespace Orvantis.Game;

/// <summary>The community lounge: news and advice, each of which leads to its screen. It speaks Korean only, as its visitors do.</summary>
public sealed class PopupLounge : BaseFrame
{
    const float Width = 660, Inner = Width - 48;

    /// <summary>Picture, headline, text, and the code of the screen it leads to.</summary>
    static readonly (string Icon, string Title, string Text, string Code)[] posts =
    [
        ("UI/menu-growth", "첫 골드는 공격력에", "빨리 쓰러뜨릴수록 골드도 빨리 모입니다.", "Goto_UpgradeFrame_Upgrade"),
        ("Icons/menu-summon", "장비는 11회 소환으로", "보석을 모아 한 번에 소환하면 레벨도 오릅니다.", "Goto_SummonFrame_Equipment"),
        ("Icons/menu-quest", "매일 출석 체크!", "하루 한 번, 보상이 기다립니다.", "Goto_QuestFrame_Attendance"),
        ("UI/menu-event", "오늘의 핫타임", "골드, 장비, 재료가 늘어나는 시간을 확인하세요.", "Goto_EventFrame_HotTime"),
        ("UI/menu-guild", "함께할 길드를 찾아요", "길드에 가입하면 버프를 받을 수 있습니다.", "Goto_GuildFrame_Join"),
    ];

    [Manager]
    public static PopupLounge? instance;

    /// <summary>
    /// Filled by BuildPost in the order of the table, so buttons[i] belongs to posts[i]. A button
    /// added elsewhere would shift the pairs.
    /// </summary>
    public readonly List<Button> buttons = [];

    public static SceneObject Build()
    {
        var lounge = new PopupLounge();
        return Popup("PopupLounge", lounge, "라운지", Width, Column(Inner, [.. posts.Select(lounge.BuildPost)]));
    }

    SceneObject BuildPost((string Icon, string Title, string Text, string Code) post)
    {
        var open = Button(out var button, "보기", width: 96);
        buttons.Add(button);
        return new("Post")
        {
            UiRect = new() { Size = new(Inner, 76) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }],
            Children =
            [
                Picture(post.Icon, 48).At(14, 0, Align.Left),
                Text(post.Title, 17).In(UiRect.At(76, 13, 410, 26)),
                Text(post.Text, 14, Palette.Second).In(UiRect.At(76, 40, 410, 22)),
                open.At(12, 0, Align.Right),
            ],
        };
    }

    public override void OnCreate()
    {
        RefreshSetup();
        for (var i = 0; i < posts.Length; i++)
        {
            // Each handler needs its own copy. A handler that read i itself would find
            // posts.Length there by the time of a click.
            var code = posts[i].Code;
            buttons[i].Clicked.Add(() =>
            {
                SetOff(false);
                LevelManager.Instance.OnNaverSdkCallInGameMenuCode(code);
            });
        }
    }
}
