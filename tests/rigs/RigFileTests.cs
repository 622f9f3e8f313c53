/*
 * Checks that rig files survive writing and reading, that damaged ones are refused with a useful
 * message, and that clip texts are fitted to a figure. Doll builds the small rig that most tests
 * start from; RigWriter turns it into JSON, which is compared, cut or altered and given back to
 * RigReader. The reader may refuse a file only with InvalidDataException. What it accepts must
 * also play and draw without an error, which a long run of random changes tries out.
 */
using System.Text;
using Engine;

namespace MirelQuorin.Tests.Rigs;

public class RigFileTests
{
    static RigModel Doll()
    {
        var rig = new TestRig().Data;
        // The test rig's own slots give way to two that cover more of the format: one with two
        // pictures, and one with a colour and a strip.
        rig.Slots.Clear();
        rig.Slots.Add(new RigSlot("face", "head") { Pic = "rest", Pics = { ["rest"] = new(0, 0, 8, 8, 480, 380), ["shut"] = new(8, 0, 8, 8, 480, 380) } });
        rig.Slots.Add(new RigSlot("skirt", "hip")
        {
            Pic = "skirt", Pics = { ["skirt"] = new(0, 8, 16, 16, 430, 660) }, Color = [.5f, 1, 1, 1],
            Strip = new RigStrip
            {
                Line = [new("hip", 490, 660), new("skirt1", 490, 690), new("skirt2", 490, 890)], Rows = 2, Soft = true, Level = .62f,
                CoverRadius = 12, Cover = ["thighF", "shinF", "footF"], Paper = [440, 540, 420, 560], Most = 1.8f, Floor = 946,
            },
        });
        // For takes the rest pose from the rig, and the clip names both slots, so this comes after
        // they are added.
        rig.Clips["attack"] = ClipText.Read("[attack .9]\nevent .38:hit\nbody.r 0:~ .36:-18i .9:~\nface.pic 0:~ .1:shut\nskirt.a 0:~ .5:1h")["attack"].For(rig);
        return rig;
    }

    [Fact]
    public void A_written_rig_reads_back_whole()
    {
        // The two texts are compared instead of the models, so a value that is lost or altered in
        // reading shows up in the second writing.
        var json = RigWriter.Write(Doll());
        Assert.Equal(Encoding.UTF8.GetString(json), Encoding.UTF8.GetString(RigWriter.Write(RigReader.Read(json, "doll.rig.json"))));
    }

    /// <summary>
    /// Each row replaces a piece of the good file and names the message expected. "skirt2" exists,
    /// but only after tail1, and a parent has to come first. A key at 7 lies outside a clip of .9
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData("\"parent\":\"head\"", "\"parent\":\"skirt2\"", "bone tail1: there is no bone \"skirt2\" before it")]
    [InlineData("\"bone\":\"head\"", "\"bone\":\"hat\"", "slot face: there is no bone \"hat\"")]
    [InlineData("\"mesh\":[3,2]", "\"mesh\":[3,20000]", "slot skirt: mesh needs")]
    [InlineData("\"mesh\":[3,2]", "\"mesh\":[3,-2]", "slot skirt: mesh needs")]
    [InlineData("[0,0,8,8,480,380]", "[0,0,1e30,8,480,380]", "slot face, picture rest: 1e30 is out of reach")]
    [InlineData("[0,0,8,8,480,380]", "[0,0,8]", "slot face, picture rest: needs 6 numbers")]
    [InlineData("\"length\":0.9", "\"length\":0.0000001", "clip attack: lasts less than a frame")]
    [InlineData("[0.36,-18,\"i\"]", "[0.36,-18,\"q\"]", "clip attack, body.r: there is no ease \"q\"")]
    [InlineData("[0.36,-18,\"i\"]", "[7,-18]", "clip attack, body.r: key 2 is out of time")]
    [InlineData("[0.36,-18,\"i\"]", "[0.36,\"shut\"]", "clip attack, body.r: has names for numbers")]
    [InlineData("body.r", "body.q", "clip attack, body.q: there is no such bone, slot or value")]
    [InlineData("\"soft\":true", "\"soft\":\"\\ud800\"", "slot skirt, soft: needs true or false")]
    [InlineData("\"pic\":\"rest\"", "\"pic\":\"\\ud800\"", "doll.rig.json: ")]
    [InlineData("\"scale\":1,", "\"scale\":1,,", "doll.rig.json: no JSON")]
    public void A_damaged_file_is_refused_with_its_place(string part, string damage, string message)
    {
        var json = Encoding.UTF8.GetString(RigWriter.Write(Doll()));
        // Without this check a change in the writer's format could leave a row that damages
        // nothing.
        Assert.Contains(part, json);
        var damaged = Encoding.UTF8.GetBytes(json.Replace(part, damage));
        Assert.Contains(message, Assert.Throws<InvalidDataException>(() => RigReader.Read(damaged, "doll.rig.json")).Message);
    }

    [Fact]
    public void A_cut_file_never_gets_through()
    {
        var json = RigWriter.Write(Doll());
        // Starts with the empty file and stops before the whole one, which would be valid.
        for (var length = 0; length < json.Length; length += 7)
            Assert.Throws<InvalidDataException>(() => RigReader.Read(json.AsMemory(0, length), "doll.rig.json"));
    }

    [Fact]
    public void Every_rig_that_is_accepted_can_be_played() => Offscreen.Do(canvas =>
    {
        var doll = new TestRig();
        doll.Data.Clips["attack"] =
            ClipText.Read("[attack .9]\nbody.r 0:~ .36:-18i .9:~\nhip.y 0:0 .5:112b\nskirt1.sx 0:1 .5:.2\nface.pic 0:~ .1:shut\nrod.z 0:head")["attack"]
                .For(doll.Data);
        var texture = doll.Load().Texture;
        var good = RigWriter.Write(doll.Data);
        // Only digits are exchanged, so much of the JSON stays readable and the changes reach the
        // checks of the values.
        var digits = Enumerable.Range(0, good.Length).Where(at => char.IsAsciiDigit((char)good[at])).ToArray();
        // A fixed seed repeats the same thousand files in each run.
        var random = new Random(1);
        var played = 0;
        for (var i = 0; i < 1000; i++)
        {
            var json = good.ToArray();
            // The 9 stands in the text four times, which favours large numbers; "-" and "e" make
            // negative, huge or malformed ones.
            for (var j = 0; j < 3; j++) json[digits[random.Next(digits.Length)]] = (byte)"0123456789999-e"[random.Next(15)];
            RigModel rig;
            try { rig = RigReader.Read(json, "doll.rig.json"); }
            catch (InvalidDataException) { continue; }
            rig.Texture = texture;
            var player = new RigPlayer(rig);
            player.Play(0, "attack");
            var batch = canvas.Begin();
            for (var j = 0; j < 4; j++)
            {
                player.Update(.2f);
                player.Draw(batch, System.Numerics.Matrix3x2.Identity, Microsoft.Xna.Framework.Color.White);
            }
            canvas.End();
            played++;
        }
        // At least 200 files have to be played, or the test would try too little, and at least one
        // has to be refused.
        Assert.InRange(played, 200, 999);
    });

    [Fact]
    public void Clip_texts_use_the_rest_pose_of_each_figure()
    {
        var rig = Doll();
        var texts = ClipText.Read("""
            # remark
            [attack .9]
            event .38:hit
            W2.r 0:~ .09:~-24o .5:12 .9:~i
            S2.r 0:1
            wing.r 0:0 .9:0
            [attack, near arm]
            S2.r 0:~ .9:~-360
            """);
        // The second text replaces the channel S2.r of the first and leaves the others as they
        // are.
        var clip = texts["attack"].With(texts["attack, near arm"]).For(rig);
        // "~" means the rest pose, here 128, and "~-24" counts from it: 104. The plain 12 is taken
        // as it stands.
        Assert.Equal([new(0, 128), new(.09f, 104, 'o'), new(.5f, 12), new(.9f, 128, 'i')], clip.Keys["W2.r"]);
        // From a rest of 44, a turn by -360 ends at -316; it isn't brought back into one circle.
        Assert.Equal([new(0, 44), new(.9f, -316)], clip.Keys["S2.r"]);
        Assert.False(clip.Keys.ContainsKey("wing.r"));
        Assert.Equal([new RigEvent(.38f, "hit")], clip.Events);
        Assert.Throws<InvalidDataException>(() => ClipText.Read("[a 1]\nbody.r 0:5x")["a"].For(rig));
    }
}
