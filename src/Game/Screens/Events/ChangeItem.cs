/*
 * Trades nanoparticles, which are held as an equipment row and not as a currency, for a target
 * item. A press checks the stock and opens the number popup, whose callback _Change pays and
 * grants through ChangeEventItem.Exchange.
 */
namespace Orvantis.Game;

/// <summary>Exchanges all-purpose nanoparticles for another item.</summary>
public sealed class ChangeItem : Component
{
    public Button button;
    public QELReward.Type targetType = QELReward.Type.equipment;
    public string targetId = "";
    public int price;
    public QELReward targetReward;

    /// <summary>Of the last exchange.</summary>
    public readonly List<QELReward> rewards = [];

    static User Player => User.instance;
    static EquipmentCsvData Particle => EquipmentCsvData.typeDictDict[EquipmentCsvData.Type.material][GameConst.NanoAIdx];
    /// <summary>
    /// A particle that the player has no record of counts as 0.
    /// </summary>
    static int Owned => Player.GetEquipmentInfo(Particle)?.count ?? 0;

    public static SceneObject Build(string targetId, int price)
    {
        var exchange = new ChangeItem { targetId = targetId, price = price };
        return Button(out exchange.button, "아이템 교환", width: 180).With(exchange);
    }

    public override void OnCreate()
    {
        // Built once for an amount of 1, which Exchange multiplies by the count; targetType and
        // targetId must be set before this runs.
        targetReward = new(targetType, 1, targetId);
        button.Clicked.Add(OnClickButton);
    }

    public void OnClickButton()
    {
        if (Owned < price)
            AlertUI.instance?.ShowAlert("나노 입자A가 부족합니다.".LC());
        else
            PopupShopConfirm.instance?.SetItemAndPrice(targetReward, price, Owned, QELReward.Type.equipment, Particle.uniqueId, false, _Change);
    }

    public void _Change(int count)
    {
        var spent = price * count;
        // The stock may have changed while the popup was open.
        if (Owned < spent)
            return;

        Player.PickEquipment(Particle, -spent);
        // Owned is read when the reward is given, after the payment: with 450 held, three at 100
        // are logged as 150 left and -300 changed.
        ChangeEventItem.Exchange(targetReward, count, rewards, "아이템 교환", "아이템 교환 {0}회", reward => Player.GetReward(reward, "장비", "나노머신", "교환",
            EquipmentCsvData.dict[targetId].name, count: count, resourceType: "나노 입자A", resource: Owned, resourceDelta: -spent));
    }

    public void SetButtonInteractables(bool interactable) => button.SetInteractableExt(interactable);
}
