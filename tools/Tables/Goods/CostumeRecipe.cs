/*
 * Builds the Costume sheet from a hand-written list, grouped by type except for the keepsakes at
 * its end. Make calls Add once for each type, sale type and price; Add appends a row per piece and
 * works out its bonuses from the sale type, the price and the number of rows already there. The
 * order of the calls therefore decides not only the row numbers but also which second stat a piece
 * carries.
 */
namespace Orvantis.Tables;

/// <summary>The wardrobe. Looks travel as row numbers: new ones go to the end.</summary>
public sealed class CostumeRecipe : Recipe
{
    /// <summary>
    /// Handed out in turn by row number, so a change of order or length here gives other second
    /// stats to the whole wardrobe.
    /// </summary>
    static readonly string[] stats = ["attack", "life", "armor", "ep", "regenLife", "regenEp"];

    /// <summary>
    /// Shared by Make and Add, which needs its row count. Make fills this one sheet and returns it,
    /// so it is meant to run once per instance: a second run would append the same pieces again.
    /// </summary>
    readonly Sheet sheet = new();

    public override string Name => "Costume";

    public override Sheet Make()
    {
        // What nobody sells is what a new player wears.
        Add("head", "none", 0, ("Head_Nova", "까치집 머리"));
        Add("head", "dia", 1000, ("Head_Sunny", "아침형 인간"), ("Head_Rose", "딸기우유 머리"), ("Head_Mint", "민트초코 논란"), ("Head_Night", "밤샘의 흔적"));
        Add("head", "dia", 2000, ("Head_Snow", "세월의 흔적"), ("Head_Ember", "뒤통수에 불"), ("Head_Violet", "포도맛 머리"), ("Head_Ocean", "파도타기 머리"));
        // Tickets are not measured like dia: any sale type but none and dia earns the full gold
        // bonus of 5, whatever the price.
        Add("head", "costumeTicket", 30, ("Head_Forest", "새집 분양 중"));

        Add("cloth", "none", 0, ("Base_M", "첫 출근 점퍼"));
        Add("cloth", "dia", 1500, ("Cloth_Ocean", "바닷바람 점퍼"), ("Cloth_Leaf", "텃밭 작업복"), ("Cloth_Sun", "레몬 점퍼"), ("Cloth_Rose", "분홍은 진리"));
        Add("cloth", "dia", 3000, ("Cloth_Night", "야간 근무복"), ("Cloth_Snow", "눈사람 점퍼"), ("Cloth_Iron", "깡통 정장"), ("Cloth_Ember", "불조심 점퍼"));
        Add("cloth", "costumeTicket", 50, ("Cloth_Gold", "졸부 점퍼"));
        Add("cloth", "mileage", 0, ("Cloth_Psi", "초능력 영업부 정장"));

        Add("acc", "none", 0, ("Acc_Headset", "안 들리는 척 헤드셋"));
        Add("acc", "dia", 1000, ("Acc_Leaf", "머리 위 새싹"));
        Add("acc", "dia", 2500, ("Acc_Horns", "가짜 악마 뿔"), ("Acc_Antenna", "와이파이 안테나"));
        // The price in coins stands in ChangeEventRecipe, 800 for this piece and 160,000 for those
        // of changeEvent2; its offers name the costumes by these ids, so rename them in both
        // places.
        Add("acc", "changeEvent", 0, ("Acc_Crystal", "생각하는 수정"));

        // Hats, wings and tails have no piece with sale type none, unlike the other types.
        Add("hat", "dia", 1000, ("Hat_Courier", "배달부 모자"), ("Hat_Rose", "딸기 모자"), ("Hat_Sky", "하늘 모자"), ("Hat_Beanie", "할머니표 비니"));
        Add("hat", "shop", 0, ("Hat_Straw", "휴가 중 밀짚모자"));
        Add("hat", "costumeTicket", 30, ("Hat_Cone", "길에서 주운 고깔"));
        Add("hat", "changeEvent2", 0, ("Hat_Helm", "냄비 아님 투구"));

        Add("weapon", "none", 0, ("Weapon_Fork", "식당에서 빌린 포크"));
        Add("weapon", "dia", 1500, ("Weapon_Umbrella", "주인 없는 우산"), ("Weapon_Pan", "국민 프라이팬"));
        Add("weapon", "dia", 3000, ("Weapon_Wand", "문방구 요술봉"), ("Weapon_Brush", "화가의 꿈"));
        Add("weapon", "shop", 0, ("Weapon_Icicle", "녹지 않는 고드름"));
        Add("weapon", "mileage", 0, ("Weapon_Sign", "뽑아 온 표지판"));

        Add("wing", "dia", 4000, ("Wing_Light", "빛으로 만든 날개"), ("Wing_Ember", "매운맛 날개"), ("Wing_Rose", "꽃잎 날개"));
        Add("wing", "dia", 5000, ("Wing_Gold", "황금 날개"));
        Add("wing", "costumeTicket", 80, ("Wing_Night", "박쥐 흉내 날개"));
        Add("wing", "changeEvent", 0, ("Wing_Leaf", "바스락 날개"));

        Add("tail", "dia", 2000, ("Tail_Fox", "여우 꼬리"), ("Tail_Snow", "눈여우 꼬리"), ("Tail_Rose", "딸기여우 꼬리"));
        Add("tail", "costumeTicket", 40, ("Tail_Night", "밤여우 꼬리"));
        Add("tail", "changeEvent2", 0, ("Tail_Mint", "민트여우 꼬리"));

        Add("balloon", "none", 0, ("Balloon_Spark", "반짝 풍선"));
        Add("balloon", "dia", 1000, ("Balloon_Rose", "딸기맛 풍선"), ("Balloon_Sky", "하늘로 간 풍선"), ("Balloon_Mint", "민트맛 풍선"));
        Add("balloon", "shop", 0, ("Balloon_Coral", "산호색 풍선"));
        Add("balloon", "costumeTicket", 20, ("Balloon_Violet", "포도맛 풍선"));
        Add("balloon", "mileage", 0, ("Balloon_Night", "밤하늘 풍선"));

        // Keepsakes of the seasons.
        Add("hat", "battlePass", 0, ("Hat_Violet", "정기권 모자"));
        Add("wing", "battlePass2", 0, ("Wing_Sky", "첫 비행 날개"));
        Add("tail", "missionEvent", 0, ("Tail_Ember", "노을여우 꼬리"));
        Add("balloon", "missionEvent2", 0, ("Balloon_Leaf", "네 잎 클로버 풍선"));
        return sheet;
    }

    /// <summary>The dearer a piece, the more it helps. What a new player wears helps with nothing.</summary>
    void Add(string type, string saleType, int price, params (string Id, string Name)[] costumes)
    {
        foreach (var (id, name) in costumes)
        {
            // Whole-number division: dia prices of 1000, 1500, 3000 and 5000 give 2, 3, 4 and 5,
            // and 4000 still gives 4. Min holds anything dearer at 5.
            var gold = saleType == "none" ? 0 : saleType == "dia" ? Math.Min(5, 2 + price / 1500) : 5;
            // The row count is read before this row joins, so it equals the row's own index:
            // Head_Sunny, at index 1, gets life. Pieces without a bonus use up a turn too. A
            // second stat of 1 changes nothing as a factor; gold 2 or 3 gives 1.01, 4 gives 1.02
            // and 5 gives 1.03.
            sheet.Add(new
            {
                uniqueId = id,
                skinName = id,
                type,
                saleType,
                name,
                skinNum = "",
                price,
                stat1 = "goldUp",
                stat1ValueType = "Base",
                stat1Value = gold,
                stat2 = gold == 0 ? "none" : stats[sheet.Rows.Count % stats.Length],
                stat2ValueType = "Multiply1Fix",
                stat2Value = gold == 0 ? 1 : gold < 4 ? 1.01 : gold < 5 ? 1.02 : 1.03,
            });
        }
    }
}
