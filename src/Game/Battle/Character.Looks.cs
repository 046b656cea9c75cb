namespace Orvantis.Game;

// What shows how he is: animators, flashes, fading.
public partial class Character
{
    protected virtual void AssignAnimator() { }
    protected virtual void UpdateAnimators() { }
    void CollectPictures() { }
    void ShowWhole() { }

    public virtual void OnHit(double damage, bool isCritical, Vector3 direction) { }
}
