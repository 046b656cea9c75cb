namespace Orvantis.Game;

/// <summary>A member of a set and its level; a click leads to where it grows.</summary>
public abstract class SetMember : Component
{
    /// <summary>Faces are at the foot of their pictures.</summary>
    const float BelowFace = 14;

    public Image imageIcon, imageFrame, objectLock;
    public Label textLevel;
    public Button button;

    protected string _uniqueId = "";
    SceneObject picture;

    protected abstract void ShowPicture();
    protected abstract void GoToIt();

    public SceneObject Build(float size)
    {
        var cell = Cell(out var item, size);
        (imageIcon, imageFrame, objectLock, textLevel, button, picture) = (item.imageIcon, item.imageFrame, item.imageLock!, item.textCount,
            item.button, item.imgGroup);
        textLevel.SceneObject.UiRect!.AnchoredPosition -= new Vector2(0, BelowFace);
        return cell.With(this);
    }

    public override void OnCreate() => button.Clicked.Add(GoToIt);

    /// <summary>Locked while it holds its set back.</summary>
    public void Show(string uniqueId, int level, bool locked)
    {
        _uniqueId = uniqueId;
        ShowPicture();
        textLevel.Text = LocalizeString.Format("Lv.{0}", level);
        (imageIcon.SceneObject.Active, textLevel.SceneObject.Active, objectLock.SceneObject.Active) = (true, true, locked);
    }

    /// <summary>A lock that comes back with the new level waits for the sparkle.</summary>
    public void ShowRise(float time, float delay)
    {
        objectLock.Color = Color.White with { A = 0 };
        picture.DOSparkleColorAddDescendantsAndSelf(time, 1.1f, ease: Ease.InBack, delay: delay, ignoreTimeScale: true, maxScale: 1.1f,
            excepts: [objectLock.SceneObject, textLevel.SceneObject]);
        this.ZvDelayCallIgnoreTimescale(time, () => objectLock.Color = Color.White);
    }
}
