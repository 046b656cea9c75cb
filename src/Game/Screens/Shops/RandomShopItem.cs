/*
 * Fills one slot of the random shop from its offer: Show writes reward, name and price, and NameOf
 * also serves the panel's confirmation and purchase records.
 */
namespace Orvantis.Game;

/// <summary>A slot of the random shop.</summary>
public sealed class RandomShopItem : Component
{
    public Item item;
    public Button buttonBuy;
    public SceneObject objectBuyed;
    public Label textName, textPrice;
    public Image imagePriceIcon;
    public NoticeChild iconNotice;

    public void Show(RandomShopInfo offer, bool isBought)
    {
        item.SetReward(offer.reward, "");
        textName.Text = NameOf(offer);
        var look = buttonBuy.Need<PriceLook>();
        // A price of 0 means free, which also hides the currency icon below.
        if (offer.price == 0)
            look.ShowFree();
        else
            look.Show(offer.price.ToStringLC("N0"), offer.price <= User.instance.userInfo.allDia);
        imagePriceIcon.SceneObject.Active = offer.price > 0;
        objectBuyed.Active = isBought;
        // The badge calls for a free offer not yet taken; paid offers raise none.
        iconNotice.SetNotice(offer.price == 0 && !isBought);
    }

    public static string NameOf(RandomShopInfo offer) =>
        offer.reward.type == QELReward.Type.skill ? SkillCsvData.dict[offer.reward.id!].name : QELReward.GetShopRewardName(offer.reward.type);
}
