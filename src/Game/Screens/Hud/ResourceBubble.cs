namespace Orvantis.Game;

/// <summary>Explains a currency where it was tapped.</summary>
static class ResourceBubble
{
    const float Seconds = 2;

    public static void Show(QELReward.Type type, SceneObject at) => TooltipUI.instance?.Show(QELReward.GetShopRewardTextFromType(type, -1), at, Seconds);
}
