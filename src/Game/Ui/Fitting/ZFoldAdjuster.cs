namespace Orvantis.Game;

/// <summary>Makes a part a little smaller on screens that are nearly square, and leaves it so.</summary>
public sealed class ZFoldAdjuster : Component
{
    const float NearlySquare = 4 / 3f;

    public float manualAdjustScaleIfZFold = 0.95f;

    public override void OnStart()
    {
        VfxUtil.eventResizeScreenNextFrame += OnResizeScreen;
        OnResizeScreen();
    }

    public void OnResizeScreen()
    {
        if (SafeAreaPanel.Instance is { LastSafeArea: var area } && area.Width / area.Height < NearlySquare)
            SceneObject.LocalScale = new(manualAdjustScaleIfZFold);
    }
}
