/*
 * Checks that a static field marked with Manager does not keep a component whose object is gone.
 * Baker puts itself into the field in OnCreate, so the latest one wins, and the test destroys two
 * of them in turn and then changes hosts.
 */
namespace Orvantis.Engine.Tests;

public sealed class ManagerTests
{
    sealed class Baker : Component
    {
        [Manager]
        public static Baker? instance;

        public override void OnCreate() => instance = this;
    }

    [Fact]
    public void A_manager_is_forgotten_with_its_object_unless_another_has_taken_over()
    {
        using (var host = new Host())
        {
            var first = new Baker();
            Scene.Current.Add(new("first") { Components = [first] });
            var second = new Baker();
            Scene.Current.Add(new("second") { Components = [second] });

            // The field already holds the second, so the end of the first must leave it alone.
            first.SceneObject.Destroy();
            Assert.Same(second, Baker.instance);
            second.SceneObject.Destroy();
            Assert.Null(Baker.instance);

            Baker.instance = new(); // never in play, so never destroyed
        }
        using var next = new Host();
        // No destroy hook could clear this one, so the change of host has to.
        Assert.Null(Baker.instance);
    }
}
