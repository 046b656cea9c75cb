namespace Orvantis.Gallery;

/// <summary>The hero against three monsters, or FOES of them, of the KINDS that you name, without any rules of a stage around it.</summary>
public sealed class Fight : Exhibit
{
    public override SceneObject Build() => new("Fight") { Components = [new Arena()] };

    public override void Try(Host host) => host.RunUntil(() => Character.allHumans.Count > 0, atMost: 20);

    sealed class Arena : Component
    {
        public override void OnStart() => Begin().Detach();

        async Task Begin()
        {
            await TableBatches.LoadAll();
            if (this == null)
                return;

            var level = new LevelManager { levelItemsParent = SceneObject };
            SceneObject.Add(new User());
            SceneObject.Add(level);
            SceneObject.Add(new InputManager());
            SceneObject.Add(new VfxUtil());
            var texts = TextMeshValue.BuildCamera();
            SceneObject.Children.Add(texts);
            TextMeshValue.StaticInit("TextMeshValues", texts);
            level.currentChapterData = ChapterCsvData.dictList[1][0];
            SceneObject.Children.Add(MapScenery.Build(MapLook.Of(1), new(24, 16), [Vector2.Zero], seed: 3));

            var user = User.instance;
            user.userInfo.FillGaps();
            user.userInfo.userNickName = "노바";
            user.userInfo.myCharacters = [new(CharacterCsvData.dict["WarriorR"], 1)];
            var skills = (Environment.GetEnvironmentVariable("SKILLS") ?? "FireBall,Thunder,Blizzard").Split(',');
            List<string?> page = [.. skills, .. new string?[6 - skills.Length]];
            user.userInfo.myEquippedSkills = [page, page, page];
            user.userInfo.equippedSatellite = -1;
            user.userInfo.mySkills = skills.ToDictionary(id => id, _ => new SkillInfo { level = 1 });
            user.equippedSkillSlotIdx = 0;
            user.started = true;

            var hero = Place("Human", default);
            level.Players.Add(hero);
            hero.InitPlayerAttr();
            hero.SetAuto(1);
            var drones = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.drone];
            if (int.TryParse(Environment.GetEnvironmentVariable("DRONE"), out var grade))
            {
                level.curDrone = Place("Drone", new(-1, 1, 0));
                level.curDrone.InitDrone(drones[grade]);
            }
            var foes = int.Parse(Environment.GetEnvironmentVariable("FOES") ?? "3");
            var kinds = (Environment.GetEnvironmentVariable("KINDS") ?? "Slime,Outlaw,Cube,Poltergeist,CubeGolem").Split(',');
            for (var i = 0; i < foes; i++)
            {
                var angle = i * MathF.Tau / foes + 0.3f;
                Place(kinds[i % kinds.Length], new Vector3(MathF.Cos(angle), MathF.Sin(angle) * 0.7f, 0) * (2.6f + i % 3 * 0.7f)).InitMonsterAttr(-1);
            }
        }

        Character Place(string template, Vector3 place)
        {
            var body = ZvPunPool.InstantiateObject("Characters/" + template, place, Quaternion.Identity, roomObject: false)!;
            return body.Get<Character>()!;
        }
    }
}
