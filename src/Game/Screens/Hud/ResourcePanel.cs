/*
 * Keeps balance labels current by their names. OnCreate sorts the labels below textParents into
 * three dictionaries, for whole numbers, doubles and materials, and subscribes to the player's
 * events. Each event looks up its key and writes the label it finds, while ShowAll redraws them
 * all on start and on eventStartGame.
 */
namespace Orvantis.Game;

/// <summary>Balances of a screen: each label is named after a field of the record, or after a material.</summary>
public sealed class ResourcePanel : Component
{
    public SceneObject[] textParents = [];
    public readonly Dictionary<string, Label> textIntDict = [], textDoubleDict = [], textMaterialDict = [];

    public override void OnCreate()
    {
        // Names have to be unique within a dictionary, since a later label replaces an earlier one
        // of the same name.
        foreach (var parent in textParents)
            foreach (var label in parent.GetAllBelow<Label>())
                DictOf(label.Name)[label.Name] = label;
        User.instance.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        User.instance.EventUpdateUserInfoDouble += OnUpdateUserInfoDouble;
        User.instance.EventChangeEquipments += OnChangeEquipments;
        User.instance.eventStartGame += ShowAll;
    }

    /// <summary>
    /// Fills the labels even if eventStartGame was raised before this panel subscribed.
    /// </summary>
    public override void OnStart() => ShowAll();

    public void OnUpdateUserInfoInt(string key, int value)
    {
        if (textIntDict.TryGetValue(key, out var label))
            label.Text = value.ToStringLC("N0");
        // The value passed is only one part of the sum, so the sum is read from the record.
        if (key is "dia" or "cashDia" && textIntDict.TryGetValue("allDia", out var all))
            all.Text = User.instance.userInfo.allDia.ToStringLC("N0");
    }

    public void OnUpdateUserInfoDouble(string key, double value)
    {
        if (textDoubleDict.TryGetValue(key, out var label))
            label.Text = NumberHelper.GetNumString(value);
    }

    public void OnChangeEquipments(EquipmentCsvData.Type type, int idx)
    {
        // The event names a material by its index but the labels go by uniqueId, so the row is
        // needed to get from one to the other.
        if (type == EquipmentCsvData.Type.material && EquipmentCsvData.typeDictDict[type].TryGetValue(idx, out var row)
            && textMaterialDict.TryGetValue(row.uniqueId, out var label))
            ShowMaterial(label, row);
    }

    /// <summary>
    /// The object only decides where the bubble appears; the text is that of mileage for each of
    /// them.
    /// </summary>
    public void OnClickResource(SceneObject btnObject) => ResourceBubble.Show(QELReward.Type.mileage, btnObject);

    void ShowAll()
    {
        foreach (var (name, label) in textIntDict)
            label.Text = User.instance.userInfo.GetIntValue(name).ToStringLC("N0");
        foreach (var (name, label) in textDoubleDict)
            label.Text = NumberHelper.GetNumString(User.instance.userInfo.GetDoubleValue(name));
        // A label whose name is neither a key of the record nor an item also lands here; it is
        // passed over and keeps its text.
        foreach (var (id, label) in textMaterialDict)
            if (EquipmentCsvData.dict.TryGetValue(id, out var row))
                ShowMaterial(label, row);
    }

    static void ShowMaterial(Label label, EquipmentCsvData row) => label.Text = (User.instance.GetEquipmentInfo(row)?.count ?? 0).ToStringLC("N0");

    Dictionary<string, Label> DictOf(string name)
    {
        var player = User.instance.userInfo;
        return player.intKeys.Contains(name) ? textIntDict : player.doubleKeys.Contains(name) ? textDoubleDict : textMaterialDict;
    }
}
