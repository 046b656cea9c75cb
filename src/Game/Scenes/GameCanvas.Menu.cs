/*
 * Builds the column of tiles at the right edge and the folding plate that its first tile opens.
 * The tiles take their frames from GotoUtil while they are built, so the frames must be there
 * already. Badges flow upwards: tabs feed the tile of their frame, and the tiles on the folding
 * plate feed the first tile, so a notice stays visible while the plate is folded.
 */
namespace Orvantis.Game;

// The side menu: seven screens at hand, the others behind the first tile.
static partial class GameCanvas
{
    static SceneObject Menu(BattleHud hud, GotoUtil ways)
    {
        // Stored in ways as well, so that other code can reach the same fold. Its button is filled
        // by MenuTile on the next line, before the fold is attached.
        var fold = ways.menu = new() { savesPower = true };
        var more = MenuTile(out fold.button, "UI/menu-more", "메뉴").Named("ButtonMenu").With(fold);
        // Three columns fill the width: 3 × 68, two gaps of 2 and two paddings of 8 make 224. Nine
        // visible tiles need a height of 3 × 60 + 2 × 4 + 16, which is 204.
        var opened = Plate("BurgerMenu", UiRect.OnBoard(968, 76, 224, 204, Align.TopRight),
            Tile("UI/menu-event", "이벤트", ways, ways.eventFrame),
            Tile("UI/menu-package", "패키지", ways, ways.packageFrame),
            Tile("UI/menu-costume", "꾸미기", ways, ways.costumeFrame),
            Tile("Icons/menu-bag", "가방", ways, ways.inventoryFrame),
            Tile("UI/menu-guild", "길드", ways, ways.guildFrame),
            Tile("UI/menu-ranking", "랭킹", ways, ways.rankingFrame),
            MailTile(ways),
            NoticeTile(ways),
            Tile("Icons/menu-settings", "설정", ways, ways.settingFrame),
            MenuTile(out hud.buttonNaverLounge!, "UI/tool-players", "라운지").Named("ButtonLounge").Hidden())
            .With(new Grid { Columns = 3, CellSize = new(68, 60), Spacing = new(2, 4), Padding = Edges.All(8) });
        opened.Need<Image>().TakesPointer = true;
        // Showing the hidden lounge tile starts a fourth row, which needs 268 in height. The pivot
        // at the top right makes the plate grow downwards from its corner.
        opened.UiRect!.FitHeight = true;
        opened.UiRect.Pivot = new(1, 1);
        fold.burgerMenu = opened;
        fold.openSign = more.Find("ImageSelected");
        // Collects the badges of the tiles built above, once, so a tile added to the plate later
        // would not count. Mail has its own kind of notice and is gathered separately.
        more.Under(BadgeOnTheWay().As(out var waits).Hidden()).With(new BurgerNoticeChecker
        {
            iconNotice = waits,
            iconNotices =
            [
                .. opened.GetAllBelow<NoticeObject>().Select(static tile => tile.iconNotice!),
                .. opened.GetAllBelow<MailNotice>().Select(static tile => tile.noticeObject),
            ],
        });

        // The height of 508 holds eight tiles of 60 with seven gaps of 4. The battle tile uses the
        // overload with a plain action and so gets no badge.
        var tiles = new SceneObject("QuickMenu")
        {
            UiRect = UiRect.OnBoard(1200, 84, 68, 508, Align.TopRight),
            Components = [new Stack { Down = true, Spacing = 4 }],
            Children =
            [
                more,
                Tile("UI/menu-growth", "성장", ways, ways.upgradeFrame),
                Tile("UI/menu-equipment", "장비", ways, ways.equipmentFrame),
                Tile("Icons/menu-skill", "초능력", ways, ways.skillFrame),
                Tile("Icons/menu-summon", "소환", ways, ways.summonFrame),
                Tile("UI/menu-battle", "전투", ways.Goto_BattleFrame),
                Tile("Icons/menu-quest", "퀘스트", ways, ways.questFrame),
                Tile("Icons/menu-shop", "상점", ways, ways.shopFrame),
            ],
        };
        return new("SideMenu") { UiRect = UiRect.Fill(), Children = [opened, tiles] };
    }

    static SceneObject MailTile(GotoUtil ways)
    {
        // The frame is read from ways at the press, not now. The badge is driven by MailNotice and
        // not by tabs.
        var tile = Tile("UI/menu-mail", "우편", () => ways.OpenOrSetAsLastSibling(ways.mailFrame)).WithBadge(out var badge);
        return tile.With(new MailNotice { noticeObject = badge });
    }

    static SceneObject NoticeTile(GotoUtil ways)
    {
        var tile = Tile("UI/menu-notice", "공지", ways, ways.noticeFrame);
        // The notice frame's own badge is added to those collected from tabs, or its notice would
        // not reach the tile.
        tile.Need<NoticeObject>().noticeChildren.Add(ways.noticeFrame.noticeChild);
        return tile;
    }

    static SceneObject Tile(string icon, string name, Action open)
    {
        var tile = MenuTile(out var button, icon, name).Named("Tile " + name);
        button.Clicked.Add(open);
        return tile;
    }

    /// <summary>Its badge gathers those of the frame's tabs.</summary>
    static SceneObject Tile(string icon, string name, GotoUtil ways, BaseFrame frame)
    {
        // Captures the frame given now, so a frame put into ways later would not be opened by this
        // tile.
        var tile = Tile(icon, name, () => ways.OpenOrSetAsLastSibling(frame)).Under(BadgeOnTheWay().As(out var badge).Hidden());
        // Tabs without a NoticeChild yield null, and OfType drops those, so only tabs that can
        // carry a notice are watched.
        return tile.With(new NoticeObject
        {
            iconNotice = badge,
            noticeChildren = [.. frame.SceneObject.GetAllBelow<TabItem>().Select(tab => tab.Get<NoticeChild>()).OfType<NoticeChild>()],
        });
    }
}
