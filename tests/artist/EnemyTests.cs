using Engine;
using MirelQuorin.Artist.Monsters;

namespace MirelQuorin.Tests.Artist;

public class EnemyTests
{
    public static TheoryData<int> All => [.. Enumerable.Range(0, MonsterWork.Enemies.Length)];

    /// <summary>
    /// A fight waits for the end of each of these clips, and for one hit in an attack: without a hit the fight would hang, and two would hurt twice.
    /// </summary>
    [Theory, MemberData(nameof(All))]
    public void An_enemy_can_fight(int number)
    {
        var (name, make, _, _) = MonsterWork.Enemies[number];
        foreach (var strong in new[] { false, true })
        {
            var (drawn, texture) = MonsterRig.Make(make(strong), name, .1f);
            texture.Dispose();
            var rig = RigReader.Read(RigWriter.Write(drawn), name);

            foreach (var clip in new[] { "wait", "Move", "attack", "damage", "down", "victory", "abnormality", "sleep", "skill_1", "skill_2" })
                Assert.NotEmpty(rig.Clips[clip].Keys);
            Assert.Single(rig.Clips["attack"].Events);
        }
    }
}
