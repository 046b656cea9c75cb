namespace Orvantis.VisualFx;

/// <summary>A colour with the name by which it is looked up.</summary>
public sealed class ZvPalleteColor
{
    public string Name = "";
    public Color Color = Color.White;
}

/// <summary>Named colours that belong together.</summary>
public sealed class ZvPallette : EngineObject
{
    public ZvPalleteColor[] Colors = [];

    public Color GetColor(int colorIdx) => Colors[colorIdx].Color;

    /// <summary>An unknown name is an error.</summary>
    public Color GetColor(string colorName) => GetColor(Array.FindIndex(Colors, color => color.Name == colorName));
}

/// <summary>The game's palettes, by name or place.</summary>
public sealed class ZvPalletteManager : SceneDontDestroyedSingleton<ZvPalletteManager>
{
    public ZvPallette[] pallettes = [];

    public Color GetColor(string palletteName, int colorIdx) => Find(palletteName).GetColor(colorIdx);
    public Color GetColor(string palletteName, string colorName) => Find(palletteName).GetColor(colorName);
    public Color GetColor(int palletteIdx, int colorIdx) => pallettes[palletteIdx].GetColor(colorIdx);
    public Color GetColor(int palletteIdx, string colorName) => pallettes[palletteIdx].GetColor(colorName);

    ZvPallette Find(string name) => pallettes[Array.FindIndex(pallettes, pallette => pallette.Name == name)];
}
