/*
 * Lets several cameras share one layer by switching views on and off around each drawing. The
 * instances share a static list of views, which each joins in OnCreate and leaves in OnDestroy.
 * Before its own camera draws, an instance enables only its own view, and afterwards it enables
 * all in the list.
 */
namespace Orvantis.Game;

/// <summary>Lets a camera film its own character alone, though all who are filmed stand on one layer.</summary>
public sealed class CameraPreRenderProcess : Component
{
    static readonly List<SkeletonView> allSkeletonMeshRenderers = [];

    Camera? _camera;
    SkeletonView? _skeletonMeshRenderer;

    [AtLoad]
    static void StaticInit() => allSkeletonMeshRenderers.Clear();

    public override void OnCreate()
    {
        _camera = Get<Camera>();
        _skeletonMeshRenderer = SceneObject.Parent?.GetBelow<SkeletonView>();
        if (_skeletonMeshRenderer is not null)
            allSkeletonMeshRenderers.Add(_skeletonMeshRenderer);
        Camera.Drawing += HideOthers;
        Camera.Drawn += ShowAll;
    }

    public override void OnDestroy()
    {
        // The events are static, so a handler left on them would keep being called after this
        // component is gone.
        Camera.Drawing -= HideOthers;
        Camera.Drawn -= ShowAll;
        if (_skeletonMeshRenderer is not null)
            allSkeletonMeshRenderers.Remove(_skeletonMeshRenderer);
    }

    void HideOthers(Camera camera)
    {
        if (camera != _camera)
            return;

        foreach (var view in allSkeletonMeshRenderers)
            view.Enabled = view == _skeletonMeshRenderer;
    }

    void ShowAll(Camera camera)
    {
        if (camera != _camera)
            return;

        foreach (var view in allSkeletonMeshRenderers)
            view.Enabled = true;
    }
}
