/*
 * Makes sure that User's change event skips listeners whose object is destroyed and survives one
 * that throws.
 */
namespace Orvantis.Game.Tests;

public class UserEventTests
{
    sealed class Label : Component
    {
        public int Heard;
        public override void OnCreate() => User.instance.EventUpdateUserInfoInt += (_, value) => Heard = value;
    }

    [Fact]
    public void A_destroyed_listener_hears_no_more_and_a_faulty_one_stops_nobody()
    {
        using var scene = new PlayerScene();
        var label = new Label();
        var place = Scene.Current.Add(new SceneObject { Components = { label } });
        // Stands between the two other listeners, so the last one hears a value only if this
        // exception doesn't end the round.
        scene.User.EventUpdateUserInfoInt += (_, _) => throw new InvalidOperationException();
        var last = 0;
        scene.User.EventUpdateUserInfoInt += (_, value) => last = value;

        scene.User.SetUserInfoInt("guildCoin", 5);
        place.Destroy();
        scene.User.SetUserInfoInt("guildCoin", 6);
        // The label still holds 5, as it was gone before the 6 was sent.
        Assert.Equal((5, 6, 6), (label.Heard, last, scene.Record.guildCoin));
    }
}
