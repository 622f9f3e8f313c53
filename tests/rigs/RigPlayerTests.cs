/*
 * Plays short clips on the doll of TestRig and checks what a RigPlayer reports and where it puts
 * bones and slots. Doll parses clip text into a new rig, and Listen writes down starts, events and
 * ends as text. Play and Update then move the time by chosen amounts, and the record or a position
 * is compared with what must come out. Tests of poses and events need just the rig's data, while
 * those that draw run inside Offscreen.Do and load the doll with its picture first.
 */
using System.Numerics;
using Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace MirelQuorin.Tests.Rigs;

public class RigPlayerTests
{
    static readonly Matrix3x2 here = Matrix3x2.Identity;

    static RigPlayer Doll(string clips) => new(WithClips(new TestRig().Data, clips));

    /// <summary>
    /// Changes the rig it is given and returns the same one. A clip whose name the rig already has
    /// is replaced.
    /// </summary>
    static RigModel WithClips(RigModel rig, string clips)
    {
        foreach (var (title, text) in ClipText.Read(clips)) rig.Clips[title] = text.For(rig);
        return rig;
    }

    /// <summary>
    /// Subscribe before Play: a start is raised inside Play, so a later listener misses it. Events
    /// and ends are added in the order in which they are raised, which lets a test compare the
    /// order too.
    /// </summary>
    static List<string> Listen(RigPlayer player)
    {
        var heard = new List<string>();
        player.Start += track => heard.Add($"start {track.Number} {track.Clip}");
        player.Event += (track, name) => heard.Add($"{track.Clip}: {name}");
        player.Complete += track => heard.Add($"end {track.Number} {track.Clip}");
        return heard;
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(1 / 30f)]
    [InlineData(.35f)]
    public void Every_round_has_its_events_and_one_end(float frame)
    {
        // The events of the attack lie at both edges, 0 and .5, and between them. An event at the
        // very end must still come before the end of its clip.
        var player = Doll("[attack .5]\nevent 0:begin .38:hit .5:last\nbody.r 0:0\n[wait .6 loop]\nevent .3:breath\nbody.r 0:0");
        var heard = Listen(player);
        player.Play(0, "attack");
        player.Play(1, "wait", true);
        // With frames of .35, four updates make 1.4 seconds. The second covers .35 to .7, so hit,
        // last and the end of the attack fall into one update and must still come once and in
        // order. The loop of .6 ends at .6 and 1.2.
        for (var time = 0f; time < 1.39f; time += frame) player.Update(frame);
        Assert.Equal(["start 0 attack", "start 1 wait"], heard[..2]);
        // Skip leaves out the start, which was compared above.
        Assert.Equal(["attack: begin", "attack: hit", "attack: last", "end 0 attack"], heard.Where(each => each.Contains("attack")).Skip(1));
        Assert.Equal(["wait: breath", "end 1 wait", "wait: breath", "end 1 wait"], heard.Where(each => each.Contains("wait")).Skip(1).Take(4));
        // A clip that isn't looped stays on its track after its end, marked as ended.
        Assert.True(player.Playing(0)!.Ended);
    }

    [Fact]
    public void Two_of_a_kind_are_at_different_places_of_their_loops()
    {
        const string breath = "[wait 1 loop]\nevent .3:in .8:out\nbody.r 0:0 .5:20 1:0\n[attack 1]\nevent .3:hit\nbody.r 0:0";
        RigPlayer first = Doll(breath), second = Doll(breath);
        // Half of the loop: after .05 seconds the first doll is at .05 and the second at .55, so
        // the body has another angle.
        second.Phase = .5f;
        var heard = Listen(second);
        first.Play(0, "wait", true);
        second.Play(0, "wait", true);
        first.Update(.05f);
        second.Update(.05f);
        Assert.NotEqual(first.SlotPosition("head", here), second.SlotPosition("head", here));
        // This goes from .55 to 1.35. It passes out at .8, the end at 1 and in at .3 of the next
        // round. The in of the first round lies before the phase and isn't heard.
        second.Update(.8f);
        Assert.Equal(["start 0 wait", "wait: out", "end 0 wait", "wait: in"], heard);
        // A clip that is played once is never cut short.
        second.Play(0, "attack");
        // If the phase counted here, the clip would begin at .5, after its event at .3, and hit
        // would be missing.
        second.Update(.9f);
        Assert.Equal("attack: hit", heard[^1]);
    }

    [Fact]
    public void A_replaced_clip_never_calls_what_was_to_follow_it()
    {
        var player = Doll("[attack .5]\nbody.r 0:0\n[damage .5]\nbody.r 0:0");
        var followed = new List<string>();
        // What follows belongs to the track that Play returns, not to its number. The attack is
        // replaced at .3 of .5 seconds, so its end never comes.
        player.Play(0, "attack").Then(() => followed.Add("attack"));
        player.Update(.3f);
        player.Play(0, "damage").Then(() => followed.Add("damage"));
        // The 1.2 seconds are longer than both clips together, so a late or repeated call would
        // show in the list.
        for (var i = 0; i < 4; i++) player.Update(.3f);
        Assert.Equal(["damage"], followed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_missing_clip_or_rig_still_ends(bool rig)
    {
        // One player has a rig without clips, the other has no rig at all. Both must go on
        // reporting, or code that waits for an end would wait forever.
        var player = rig ? Doll("") : new RigPlayer();
        var heard = Listen(player);
        player.Play(0, "victory", true);
        player.Update(.24f);
        // After .24 seconds there is just the start. The event without a name comes by .26, and
        // two rounds have ended by 1.06.
        Assert.Single(heard);
        player.Update(.02f);
        Assert.Equal(2, heard.Count);
        player.Update(.8f);
        Assert.Equal(["start 0 victory", "victory: ", "end 0 victory", "victory: ", "end 0 victory"], heard);
    }

    [Fact]
    public void Handlers_count_as_often_as_they_were_added_and_may_leave_while_they_run()
    {
        var player = Doll("[hit .1]\nbody.r 0:0");
        var calls = 0;
        // Each call takes away one of the two subscriptions. The second call is still made,
        // because removing a handler doesn't change a round of calls that has begun. After that
        // none is left, so the second clip adds nothing.
        void Once(RigTrack track)
        {
            calls++;
            player.Complete -= Once;
        }
        player.Complete += Once;
        player.Complete += Once;
        player.Play(0, "hit");
        player.Update(.2f);
        Assert.Equal(2, calls);
        player.Play(0, "hit");
        player.Update(.2f);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_handler_may_play_the_next_clip_and_a_cleared_one_never_ends()
    {
        var player = Doll("[hit .1]\nevent .05:now\nbody.r 0:0\n[wait .1]\nbody.r 0:0");
        var heard = Listen(player);
        // The event at .05 replaces the clip that is just being updated. Its end is therefore
        // never reported, while the new clip already runs and ends within the same Update. The new
        // clip has no event, so the handler doesn't start it again.
        player.Event += (_, _) => player.Play(0, "wait");
        player.Play(0, "hit");
        player.Update(.3f);
        Assert.Equal(["start 0 hit", "hit: now", "start 0 wait", "end 0 wait"], heard);
        player.Play(0, "wait");
        // The start was reported by Play at once, but after Clear even a whole second brings no
        // end.
        player.Clear(0);
        player.Update(1);
        Assert.Equal("start 0 wait", heard[^1]);
    }

    [Fact]
    public void A_new_clip_begins_where_the_last_one_was_and_turns_the_short_way()
    {
        // The swing ends at -350 degrees, which looks like 10. The other clip holds -14, so plain
        // interpolation of the numbers would turn the rod almost once around.
        var player = Doll("[swing .5]\nP.r 0:-14 .5:-350\n[wait 1 loop]\nP.r 0:-14");
        Vector2 Hand() => player.SlotPosition("rod", here)!.Value;
        player.Play(0, "wait");
        player.Update(.1f);
        var rest = Hand();
        player.Play(0, "swing");
        player.Update(.6f);
        var swung = Hand();
        player.Play(0, "wait");
        // No time has passed since Play, so the new clip must still show the last pose without a
        // jump.
        Assert.Equal(swung, Hand());
        // From -350 to -14 the shorter way is 24 degrees, not 336: the rod stays between both poses.
        for (var i = 0; i < 6; i++)
        {
            // Six steps make about .08 seconds, after which the rod must have arrived to within
            // one unit. On the long way it would at first move further from the rest than where it
            // began, which the range forbids.
            player.Update(.0133f);
            Assert.InRange(Vector2.Distance(Hand(), rest), 0, Vector2.Distance(swung, rest) + .01f);
        }
        Assert.Equal(0, Vector2.Distance(Hand(), rest), 1f);
    }

    [Fact]
    public void Feet_stand_while_the_hips_move()
    {
        var player = Doll("[crouch .5]\nhip.y 0:0 .5:60\nhip.x 0:0 .5:25");
        player.Play(0, "crouch");
        player.Update(.02f);
        Vector2 foot = player.BonePosition("footF", here)!.Value, hip = player.BonePosition("hip", here)!.Value;
        player.Update(.5f);
        // The foot hangs from the root and not from the shin, so the hip doesn't carry it along.
        // The leg bends to reach it, and the place must be exactly the same.
        Assert.Equal(foot, player.BonePosition("footF", here));
        // Clips and rigs count downwards, positions upwards: 60 more in the clip is 60 less here.
        Assert.Equal(hip.Y - 60, player.BonePosition("hip", here)!.Value.Y, .5f);
        // The pivot of the shin is the knee. Its distance to the foot in TestRig is 908 - 790 =
        // 118.
        var knee = player.BonePosition("shinF", here)!.Value;
        Assert.True(knee.X < foot.X - 20, "The knee points to the left.");
        // Legs keep their length: 118 from the pivot of the knee to that of the foot.
        Assert.Equal(118, Vector2.Distance(knee, foot), .5f);
    }

    [Fact]
    public void The_root_stands_on_the_place_and_a_flipped_figure_looks_the_other_way()
    {
        var player = Doll("");
        // The scale comes first, so the figure shrinks around its root and is then moved by the
        // full 300 and -200. In the other order the way would be halved too.
        var place = Matrix3x2.CreateScale(.5f) * Matrix3x2.CreateTranslation(300, -200);
        Assert.Equal(new Vector2(300, -200), player.BonePosition("root", place));
        var hand = player.SlotPosition("handW", place)!.Value;
        Assert.True(hand.X < 300 && hand.Y > -200);
        player.Flip = true;
        // Mirrored at x = 300, a hand at 280 comes to 320, which is 600 - 280.
        Assert.Equal(600 - hand.X, player.SlotPosition("handW", place)!.Value.X, .01f);
    }

    [Fact]
    public void Hair_trails_behind_a_moving_figure() => Offscreen.Do(canvas =>
    {
        var rig = new TestRig().Load();
        RigPlayer carried = new(rig), standing = new(rig);
        canvas.Draw(batch =>
        {
            for (var i = 0; i < 10; i++)
            {
                // Draw tells the player where the figure is, and Update lets the springs follow.
                // The place moves by 20 in each round, so both calls are needed for the hair to
                // lag.
                carried.Draw(batch, Matrix3x2.CreateTranslation(i * 20, 0), Color.White);
                standing.Draw(batch, here, Color.White);
                carried.Update(1 / 30f);
                standing.Update(1 / 30f);
            }
        });
        // Both are asked with the same matrix, so the way they were carried doesn't count, just
        // the bend of the hair.
        Assert.True(carried.BonePosition("tail2", here)!.Value.X < standing.BonePosition("tail2", here)!.Value.X - 5, "It trails behind.");
    });

    [Fact]
    public void Slots_show_what_clip_and_game_say() => Offscreen.Do(canvas =>
    {
        var doll = new TestRig();
        // The head fades from 1 to 0 by .1. Otherwise hiding the face at the end would uncover the
        // head's paint instead of the background.
        WithClips(doll.Data, "[blink 1]\nface.pic 0:~ .5:shut\nrod.z 0:head\nhead.a 0:1 .1:0h");
        var player = new RigPlayer(doll.Load());
        player.Play(0, "blink");
        var place = Matrix3x2.CreateScale(.5f) * Matrix3x2.CreateTranslation(0, -400);
        // Draws the doll anew and reads the pixel at the face. Teal has no red and a blue of 128,
        // or about 105 in a dark stripe, and the shut picture is black. The head is full of red,
        // so it can't pass for either.
        Color Face()
        {
            var at = player.SlotPosition("face", place)!.Value;
            return canvas.Draw(batch => player.Draw(batch, place, Color.White)).At(at.X, at.Y);
        }
        Assert.True(Face() is { R: < 10, B: > 90 }, "open eyes");
        player.Update(.6f);
        Assert.True(Face() is { R: < 10, B: < 10 }, "shut eyes");
        player.SetPicture("face", "rest");
        Assert.True(Face() is { B: > 90 }, "The game's choice counts more than the clip's.");
        player.Hide("face");
        Assert.Equal(Canvas.BackgroundColor, Face());
    });

    [Fact]
    public void Playing_and_drawing_take_no_memory() => Offscreen.Do(canvas =>
    {
        var doll = new TestRig();
        WithClips(doll.Data, "[wait 1 loop]\nevent .5:breath\nbody.r 0:0 .5:4 1:0\nrod.z 0:~ .5:head");
        var player = new RigPlayer(doll.Load());
        player.Play(0, "wait", true);
        long taken = 0;
        for (var i = 0; i < 90; i++)
        {
            // Begin and End lie outside the measured part, so what the canvas itself takes isn't
            // counted.
            var batch = canvas.Begin();
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Update(1 / 30f);
            player.Draw(batch, here, Color.White);
            // The first 30 frames may take memory for things that are made once. The other 60 are
            // two seconds, so they contain two full rounds with the event and the change of order.
            if (i >= 30) taken += GC.GetAllocatedBytesForCurrentThread() - before;
            canvas.End();
        }
        Assert.Equal(0, taken);
    });
}
