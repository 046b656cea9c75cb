/*
 * Makes the button beside it explain a currency or an item, and can hide the whole object while a
 * server event is not running. OnCreate reads type, uniqueId and eventType once, so they have to
 * be set before it runs. A click then shows the item's own tooltip, or the currency's text through
 * ResourceBubble.
 */
namespace Orvantis.Game;

/// <summary>Explains one currency or item when it is tapped; it may be there only while its event runs.</summary>
public sealed class ResourceTooltip : Component, IExplained
{
    public QELReward.Type type;
    public string uniqueId = "";
    public ServerEvent.Type eventType;
    public Button buttonForTooltip;
    public EquipmentCsvData? equipmentCsvData;

    public static ResourceTooltip Of(string item) => new() { type = QELReward.Type.equipment, uniqueId = item };

    public override void OnCreate()
    {
        buttonForTooltip = Need<Button>();
        buttonForTooltip.Clicked.Add(OnClickTooltip);
        // Only equipment has a row; for other types the field stays null, which is how
        // OnClickTooltip tells the two apart.
        if (type == QELReward.Type.equipment)
            equipmentCsvData = EquipmentCsvData.dict[uniqueId];
        if (eventType == ServerEvent.Type.none)
            return;

        User.instance.eventChangeServerEvent += OnServerEvents;
        // Called once by hand, since the event reports only later changes.
        OnServerEvents();
    }

    public void OnServerEvents() => SceneObject.Active = User.instance.IsServerEvent(eventType);

    public string? Explanation => equipmentCsvData?._tooltip ?? QELReward.GetShopRewardTextFromType(type, -1);

    public void OnClickTooltip()
    {
        if (equipmentCsvData is not null)
            TooltipUI.instance?.Show(equipmentCsvData._tooltip, SceneObject);
        else
            ResourceBubble.Show(type, SceneObject);
    }
}
