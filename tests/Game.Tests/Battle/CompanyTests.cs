/*
 * Puts four heroes side by side and checks what Company does to their depth and their name labels.
 * The player's hero is first crowded by strangers and then moved away, and both states are read
 * from the models after a second of running.
 */
namespace Orvantis.Game.Tests.Battle;

public sealed class CompanyTests : IDisposable
{
    readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void Among_many_heroes_his_own_stands_in_front_and_the_names_that_show_can_be_read()
    {
        Scene.Current.Add(new("Company") { Components = [new Company()] });
        arena.Hero.ChangeName_("Nova");
        var (before, beside, away) = (Stranger("Luna", 0.1f, -1), Stranger("MeteorMasterOfTheEast", 1, 0), Stranger("Bora", 5, 0));
        arena.Host.Run(1);

        // A lower depth stands in front. Luna is one unit further down, so by place alone she
        // would cover him.
        Assert.True(DepthOf(arena.Hero) < DepthOf(before));
        // Both names near his own give way, while Bora, five units off, keeps hers.
        Assert.Equal((1, 0, 0, 1), (Seen(arena.Hero), Seen(before), Seen(beside), Seen(away)));

        arena.Hero.Position = new(-3, 0, 0);
        arena.Host.Run(1);
        Assert.Equal((1, 1, 1), (Seen(arena.Hero), Seen(before), Seen(beside)));
        Assert.True(DepthOf(arena.Hero) > DepthOf(before), "Alone he stands where he is.");
    }

    static Character Stranger(string name, float x, float y)
    {
        var hero = ZvPunPool.InstantiateObject("Characters/Human", new(x, y, 0), Quaternion.Identity, roomObject: false)!.Need<Character>();
        hero.InitPlayer_(isAi: false);
        hero.ChangeName_(name);
        return hero;
    }

    static float DepthOf(Character hero) => hero.SceneObject.Find("Depth")!.Position.Y;
    /// <summary>
    /// The label's opacity: 1 is shown, 0 hidden.
    /// </summary>
    static float Seen(Character hero) => hero.CharacterModel!.Find("NickName")!.Need<Label>().Color.A;
}
