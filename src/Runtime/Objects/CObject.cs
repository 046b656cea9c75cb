namespace Orvantis.Runtime;

public delegate void OnTickIntervalDelgate(CObject sender);
public delegate void OnTickStartDelgate(CObject sender);
public delegate void OnTickEndDelgate(CObject sender);
public delegate void OnPostRenderDelgate(Camera camera);

/// <summary>A component with a tick of its own, its parts at hand and a slide to any place; ticked also while it is switched off.</summary>
public partial class CObject : Component
{
    public static OnPostRenderDelgate? onPostRender;

    double nextTickTimePeriod;
    bool _tickStart;

    public Vector3 prevPos;
    public Vector2 prevAncPos;

    /// <summary>The way of the last setPos, not a speed.</summary>
    public Vector3 vel { get; set; }
    public Vector3 velAnc { get; set; }

    public SceneObject? tr;
    public UiRect? rectTr;
    public SpriteView? spr;
    public Drawable? meshRenderer;
    public Graphic? graphic;
    public Image? img;
    public Button? btn;
    public Label? txt;

    /// <summary>None for objects of the interface.</summary>
    public Material? material;
    public bool isUiObject { get; private set; }
    public bool isMeshObject { get; private set; }
    public bool isSpriteObject { get; private set; }

    /// <summary>Seconds between two calls of onTickInterval; useTickFrame calls it on every tick instead.</summary>
    public float tickIntervalTime = 1 / 60f;
    public bool useTickFrame;
    public OnTickIntervalDelgate? onTickInterval;
    public OnTickStartDelgate? onTickStart;
    public OnTickEndDelgate? onTickEnd;

    /// <summary>For whoever owns the object.</summary>
    public object? userData, userData2, userData3;
    public bool pause;

    /// <summary>Scaled seconds of all ticks without pauses.</summary>
    public float time;

    [AtLoad]
    public static void StaticInit()
    {
        Camera.Drawn -= _onPostRender;
        Camera.Drawn += _onPostRender;
        onPostRender = null;
    }

    public static void _onPostRender(Camera cam) => onPostRender?.Invoke(cam);

    /// <summary>Does nothing: set onPostRender.</summary>
    public static void PostRender(OnPostRenderDelgate func) { }

    public override void OnCreate()
    {
        tr = SceneObject;
        rectTr = SceneObject.UiRect;
        spr = Get<SpriteView>();
        graphic = Get<Graphic>();
        meshRenderer = Get<Drawable>() is { } drawable and not (SpriteView or Graphic) ? drawable : null;
        img = Get<Image>();
        btn = Get<Button>();
        txt = Get<Label>();
        isUiObject = graphic is not null;
        isMeshObject = meshRenderer is not null;
        isSpriteObject = spr is not null;
        nextTickTimePeriod = Clock.Now + tickIntervalTime;

        if (graphic is not null)
            Own(graphic);
        else if ((meshRenderer ?? spr) is { } seen)
            material = Own(seen);
    }

    static Material? Own(Drawable drawable)
    {
        if (drawable.Material is { } shared && !shared.Name.EndsWith("(Clone)"))
            drawable.Material = shared.Copy();
        return drawable.Material;
    }

    public override void OnStart()
    {
        if (!zv.isInited)
            zv.init();
        zv.zvUtil.cobjectManager[this] = 1;
    }

    /// <summary>Once a frame. After a long pause it makes up for one interval a tick.</summary>
    public virtual void UpdateTick()
    {
        if (pause)
            return;
        if (!_tickStart)
        {
            _tickStart = true;
            onTickStart?.Invoke(this);
        }

        if (useTickFrame)
            onTickInterval?.Invoke(this);
        else if (Clock.Now > nextTickTimePeriod)
        {
            onTickInterval?.Invoke(this);
            nextTickTimePeriod += tickIntervalTime;
        }
        time += Clock.Delta;
    }

    public override void OnDisable()
    {
        _tickStart = false;
        onTickEnd?.Invoke(this);
    }

    public override void OnDestroy()
    {
        zv.zvUtil.Alive()?.cobjectManager.Remove(this);
        (tr, rectTr, spr, meshRenderer, graphic, img, btn, txt) = (null, null, null, null, null, null, null, null);
        slideTween?.Kill();
        slideUpdateTween?.Kill();
    }

    public void setPos(Vector3 pos)
    {
        prevPos = Position;
        Position = pos;
        vel = Position - prevPos;
    }

    public void setAncPos(Vector2 ancPos)
    {
        prevAncPos = rectTr!.AnchoredPosition;
        rectTr.AnchoredPosition = ancPos;
        velAnc = (rectTr.AnchoredPosition - prevAncPos).AtZ();
    }
}
