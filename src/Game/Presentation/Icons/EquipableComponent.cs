/*
 * Shows a row with the faces of those heroes who can wear an item and whom the player has. Cells
 * are made on demand and reused: SetEquipmentData fills them from the left and hides the rest, and
 * SetNull hides the whole row.
 */
namespace Orvantis.Game;

/// <summary>The player's heroes who may wear an item.</summary>
public sealed class EquipableComponent : Component
{
    /// <summary>One hero; his face is the second child. Others are copies of it.</summary>
    public SceneObject baseEquipableCharacter;
    public readonly List<SceneObject> equipableCharacters = [];

    /// <summary>
    /// The template is itself the first cell, so a single hero needs no copy.
    /// </summary>
    public override void OnCreate() => equipableCharacters.Add(baseEquipableCharacter);
    public override void OnDestroy() => equipableCharacters.Clear();

    public void SetEquipmentData(EquipmentCsvDataDep equipmentCsvData)
    {
        SceneObject.Active = true;
        var shown = 0;
        // Heroes without a record or with a negative index are skipped and leave no gap, because
        // the place only moves on when one is shown.
        foreach (var hero in equipmentCsvData.equipableCharacters ?? [])
            if (User.instance.GetAttrByUniqueId(hero.uniqueId) is { myCharacterIdx: >= 0 })
                Show(shown++, hero);
        // After three heroes, an item with one hides cells 1 and 2 but keeps them for later.
        for (var i = shown; i < equipableCharacters.Count; i++)
            equipableCharacters[i].Active = false;
    }

    public void SetNull() => SceneObject.Active = false;

    void Show(int place, CharacterCsvData hero)
    {
        // Places rise one by one, so at most one cell is missing at a time.
        if (place == equipableCharacters.Count)
        {
            equipableCharacters.Add(baseEquipableCharacter.Copy());
            baseEquipableCharacter.Parent!.Children.Add(equipableCharacters[place]);
        }
        equipableCharacters[place].Active = true;
        // Child 1 is the picture that Build puts after the plate; a change of order there must be
        // followed here.
        equipableCharacters[place].Children[1].Need<Image>().Sprite = CharacterIconSystem.GetIconSprite(hero.template);
    }

    public static SceneObject Build(float size = 40)
    {
        var one = new SceneObject("EquipableCharacter")
        {
            UiRect = new() { Size = new(size) },
            Children = [Plate("UI/cell-common"), Picture("", size - 6).In(new() { Size = new(size - 6) })],
        };
        return Row(new UiRect { Size = new(200, size) }, one).Spaced(4).With(new EquipableComponent { baseEquipableCharacter = one });
    }
}
