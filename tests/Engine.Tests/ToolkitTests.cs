/*
 * Tests brains, which act and move between states, and feedback players, which play effects after
 * a delay. Note and Beep only record that they were called, so the expected lists and counts show
 * the order and timing of the calls. The tests drive the frames themselves with host.Run.
 */
namespace Orvantis.Engine.Tests;

public sealed class ToolkitTests : IDisposable
{
    readonly Host host = new(new() { Seed = 1 });

    public void Dispose() => host.Dispose();

    sealed class Note : BrainAction
    {
        public string word = "";
        public List<string> Heard = [];
        /// <summary>
        /// Sets a new list instead of adding to the old one, so a copy's record begins with its own
        /// start.
        /// </summary>
        public override void Initialization() => Heard = [$"init {word}"];
        public override void OnEnterState() => Heard.Add("enter");
        public override void OnExitState() => Heard.Add("exit");
        public override void PerformAction() => Heard.Add(word);
    }

    sealed class HasTarget : BrainDecision
    {
        public override bool Decide() => Brain.Target != null;
    }

    [Fact]
    public void Each_copy_of_a_brain_thinks_for_itself()
    {
        var model = new SceneObject("monster")
        {
            Components =
            [
                new Brain
                {
                    States =
                    [
                        new("Rest") { Actions = [new Note { word = "rest" }], Ways = [new(new HasTarget(), "Fight")] },
                        new("Fight") { Actions = [new Note { word = "fight" }] },
                    ],
                },
            ],
        };
        var one = Scene.Current.Add(model.Copy());
        var other = Scene.Current.Add(model.Copy());

        host.Run(1 / 60f);
        one.Need<Brain>().Target = other;
        host.Run(2 / 60f);

        Assert.Equal(("Fight", "Rest"), (one.Need<Brain>().State, other.Need<Brain>().State));
        // "rest" comes from frames one and two: in the second the action still runs before the way
        // to "Fight" is taken. "fight" comes from frame three.
        Assert.Equal([["init rest", "enter", "rest", "rest", "exit"], ["init fight", "enter", "fight"]], one.GetAllBelow<Note>().Select(note => note.Heard));

        // This removes the state that the brain is in, and it has to go on in the one that is
        // left, without an error.
        one.Need<Brain>().States.RemoveAt(1);
        host.Run(1 / 60f);
        Assert.Equal("Rest", one.Need<Brain>().State);
        Assert.Empty(host.Errors);
    }

    sealed class Beep : Feedback
    {
        public static int Played;
        public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1) => Played++;
    }

    [Fact]
    public void Feedbacks_wait_for_their_delay_and_can_be_stopped()
    {
        // The counter is static and outlives a test, so it starts from zero here.
        Beep.Played = 0;
        var player = new FeedbackPlayer { Feedbacks = [new Beep(), new Beep { Delay = 0.5f, FeedbackDuration = 1 }] };
        Scene.Current.Add(new() { Components = [player] });

        player.Play(default);
        Assert.Equal(1, Beep.Played);
        host.Run(1);
        // The second beep comes at 0.5 and lasts 1, so the player is busy until 1.5.
        Assert.Equal((2, true), (Beep.Played, player.IsPlaying));

        player.Play(default);
        // Only the undelayed beep has sounded by now, which makes three.
        player.Stop();
        host.Run(1);
        Assert.Equal((3, false), (Beep.Played, player.IsPlaying));
    }
}
