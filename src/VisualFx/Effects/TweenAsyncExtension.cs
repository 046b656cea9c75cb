using System.Runtime.CompilerServices;

namespace Orvantis.VisualFx;

/// <summary>Lets tasks wait for a tween; one that is killed first never ends the wait.</summary>
public static class TweenAsyncExtension
{
    public static TaskAwaiter GetAwaiter(this Tween tween)
    {
        var done = new TaskCompletionSource();
        tween.Completed += Finish;
        return done.Task.GetAwaiter();

        void Finish()
        {
            tween.Completed -= Finish;
            done.TrySetResult();
        }
    }

    public static void FireForget(this Tween tween) { }
}
