/*
 * Fills a one-button notice and shows it. OnCreate records the sizes that the frame and its image
 * start with. The two public SetTitleAndDesc overloads choose sizes and alignment and hand them to
 * the private one, which writes them with the texts and the callback before it calls SetOn. Sizes
 * are written on each call, so one notice's special size does not carry over to the next.
 */
namespace Orvantis.Game;

/// <summary>A notice with one button; its window may be given another size.</summary>
public sealed partial class PopupSimpleConfirm : ConfirmFrame
{
    [Manager(ByHand = true)]
    public static PopupSimpleConfirm? instance;

    UiRect? frameRect, frameImageRect;
    Vector2 baseFrameRectSize, baseImageFrameRectSize;

    public override void OnCreate()
    {
        if (isSingleton)
            instance = this;
        frameRect = SceneObject.Find("Frame")?.UiRect;
        frameImageRect = SceneObject.Find("Frame/Image")?.UiRect;
        (baseFrameRectSize, baseImageFrameRectSize) = (frameRect?.SizeDelta ?? default, frameImageRect?.SizeDelta ?? default);
        RefreshSetup();
    }

    public void SetTitleAndDesc(string title, string desc, bool useCloseConfirm = false, Action? confirmFunc = null) =>
        SetTitleAndDesc(title, desc, useCloseConfirm, confirmFunc, baseFrameRectSize, Align.Center, baseImageFrameRectSize);

    /// <summary>
    /// The image gets half the frame's size: 600 by 400 gives an image of 300 by 200.
    /// </summary>
    public void SetTitleAndDesc(string title, string desc, bool useCloseConfirm, Action? confirmFunc, Vector2 sizeDelta, Align alignmentOptions) =>
        SetTitleAndDesc(title, desc, useCloseConfirm, confirmFunc, sizeDelta, alignmentOptions, sizeDelta * 0.5f);

    void SetTitleAndDesc(string title, string desc, bool useCloseConfirm, Action? confirmFunc, Vector2 frameSize, Align align, Vector2 imageSize)
    {
        (textTitle.Text, textDesc.Text, textDesc.Align) = (title, desc, align);
        if (frameRect is not null)
            frameRect.SizeDelta = frameSize;
        if (frameImageRect is not null)
            frameImageRect.SizeDelta = imageSize;
        (this.confirmFunc, confirmFuncExecOnce, banCloseOnConfirm) = (confirmFunc, true, false);
        SetOn(useCloseConfirm);
    }
}
