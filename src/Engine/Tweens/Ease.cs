namespace Orvantis.Engine;

/// <summary>Shapes of a movement over time; 0 stands for OutQuad.</summary>
public enum Ease
{
    Default, Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InExpo = 17, OutExpo, InOutExpo,
    InBack, OutBack, InOutBack,

    /// <summary>There and back quickly, then there.</summary>
    InFlash, OutFlash, InOutFlash,
}
