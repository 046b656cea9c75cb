/*
 * Asks the server to forget the player's purchases and, once it agrees, updates the ad times and
 * the local products to match.
 */
namespace Orvantis.Game;

/// <summary>A developer's button: the shop forgets what he has bought. It stays hidden until he shows it.</summary>
public sealed class ShopResetCheatItem : Component
{
    public Button button;

    public override void OnCreate()
    {
        button.Clicked.Add(OnClickReset);
        SceneObject.Active = false;
    }

    public void OnClickReset()
    {
        // Locked until a reply or an error comes, so a second click sends no second request
        // meanwhile.
        button.Interactable = false;
        HttpNetworkManager.instance.ReqInfo("/resetProducts")?.Then(reply =>
        {
            button.Interactable = true;
            // A refusal leaves the local purchases as they were.
            if (!reply.GetFieldBool("success"))
            {
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"), 3);
                return;
            }
            ShopItem.SetAdTimes(reply);
            User.instance.ResetProducts();
        }).Catch(error =>
        {
            button.Interactable = true;
            Log.Error(error);
            AlertUI.instance?.ShowAlert(error.Message);
        });
    }
}
