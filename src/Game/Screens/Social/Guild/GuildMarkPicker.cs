/*
 * Lets the player page through the guild marks and keeps the choice in curGuildMarkIdx. Step works
 * out the neighbour and plays the sound; Show brings the number into range and sets the picture.
 */
namespace Orvantis.Game;

/// <summary>The mark of a guild, between two arrows; a click on it leads to the next one, too.</summary>
public sealed class GuildMarkPicker : Component
{
    public Image guildMarkSetupImg;
    public Button buttonGuildMark, buttonPrevGuildMark, buttonNextGuildMark;
    public int curGuildMarkIdx;

    static Sprite[] Marks => CharacterIconSystem.instance?.guildMarkSprites ?? [];

    public static SceneObject Build(out GuildMarkPicker picker, float size = 96)
    {
        // Image and button are made beforehand because both sit on the same object, which makes
        // the picture itself clickable.
        picker = new() { guildMarkSetupImg = new() { KeepAspect = true }, buttonGuildMark = new() };
        return new("GuildMarkPicker")
        {
            UiRect = new() { Size = new(size + 104, size) },
            Components = [picker],
            Children =
            [
                Arrow("ButtonPrev", out picker.buttonPrevGuildMark).At(0, 0, Align.Left).Mirrored(),
                new("ImageMark") { UiRect = new() { Size = new(size) }, Components = [picker.guildMarkSetupImg, picker.buttonGuildMark] },
                Arrow("ButtonNext", out picker.buttonNextGuildMark).At(0, 0, Align.Right),
            ],
        };
    }

    public override void OnCreate()
    {
        buttonPrevGuildMark.Clicked.Add(() => Step(-1));
        buttonNextGuildMark.Clicked.Add(() => Step(1));
        buttonGuildMark.Clicked.Add(() => Step(1));
        // Draws the number already set, so a choice made before this point is kept.
        Show(curGuildMarkIdx);
    }

    public void Show(int mark)
    {
        // With 12 marks, 15 becomes 11 and -1 becomes 0. The inner Max is needed when there are no
        // marks: Clamp throws if the upper bound is below the lower.
        curGuildMarkIdx = Math.Clamp(mark, 0, Math.Max(0, Marks.Length - 1));
        guildMarkSetupImg.Sprite = Marks.ElementAtOrDefault(curGuildMarkIdx);
    }

    void Step(int by)
    {
        // Goes round at both ends: with 12 marks, 0 - 1 + 12 gives 11, and 11 + 1 + 12 gives 0.
        // Adding the length keeps the remainder from being negative, and the Max prevents a
        // division by zero.
        Show((curGuildMarkIdx + by + Marks.Length) % Math.Max(1, Marks.Length));
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }
}
