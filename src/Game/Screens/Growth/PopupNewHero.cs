/*
 * Presents a hero with picture, name and one of two sentences. Build makes both sentences, and
 * Show picks one by isInBattle, fills in the hero, opens the popup and plays two effects at the
 * picture.
 */
namespace Orvantis.Game;

/// <summary>Introduces a hero who has just joined.</summary>
public sealed class PopupNewHero : BaseFrame
{
    const float PictureSize = 260;

    public Image imgCharacter;
    public Label textDescBatttle, textDescUnlock, textCharName;

    public static SceneObject Build()
    {
        var (inBattle, unlocked) = (Text("전투에 합류했습니다!", 17, align: Align.Center), Text("이제 함께 싸울 수 있습니다!", 17, align: Align.Center));
        var popup = new PopupNewHero { textDescBatttle = inBattle.Need<Label>(), textDescUnlock = unlocked.Need<Label>() };
        return Popup("PopupNewHero", popup, "새로운 영웅", 480, Column(432,
            Picture(out popup.imgCharacter, "", PictureSize), Text(out popup.textCharName, 24, Palette.Value, Align.Center, ink: true), inBattle, unlocked));
    }

    public void Show(AttributeContainer attr, bool isInBattle)
    {
        imgCharacter.SceneObject.DOSparkle(1, 1.1f, targetFlashAmount: 1, ease: Ease.InCubic, ignoreTimeScale: true, maxScale: 1.1f);
        // csvData may be null: the picture is then looked up with a null template, and the name
        // below leaves only the brackets.
        imgCharacter.Sprite = CharacterIconSystem.GetSprite(attr.csvData?.template);
        (textDescBatttle.SceneObject.Active, textDescUnlock.SceneObject.Active) = (isInBattle, !isInBattle);
        textCharName.Text = $"[ {attr.csvData?.name} ]";
        SetOn();

        // Read after SetOn, so the place comes from the popup once it has been told to open; both
        // effects share it.
        var place = imgCharacter.SceneObject.Position;
        FxUiEnchant.Instance?.UIEnchantEffect(1, 0.3f, 1, null, place, 0, FxUiEnchantType.Original);
        FxUiEnchant2.Instance?.UIEnchantEffect(2, 1, 85.40315f, place, 0);
    }
}
