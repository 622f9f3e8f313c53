/*
 * Plays fights frame by frame without a window and checks what a player would see and hear:
 * pauses, voices, result views, signs, numbers and light. The tests run inside Offscreen.Do and
 * own a FightStage, which ends with them. FightStage.Begin makes the start data, which can still
 * be changed until FightStage.Open takes it; after that, time moves on only as FightStage.Pass is
 * called. The state under test is reached through static instances such as BattleView.Instance and
 * BattleUIView.Instance, so a test waits for flags like Shown or HasBegun before it relies on
 * them.
 */
using Engine;
using MirelQuorin.Desktop;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

public sealed class FightSceneTests
{
    const string Quest = "10000105";

    /// <summary>This also holds for changes of scene without the red curtain, like the one to the first fight.</summary>
    [Fact]
    public void The_curtain_rises_when_everybody_is_in_place() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        ApiCommonDto.userQuestStartInfo = stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20));
        Stage.Scene.Add<SceneObjectManager>().CreateSceneObject();
        FightStage.Pass();
        var curtain = CommonLoading.Instance;
        // The curtain calls this once the screen is covered, so it has to be attached before
        // ScreenToBlackout starts the change.
        curtain.OnBeforeLoadComplete += () => SceneLoadManager.ApiToLoadScene(true);
        // This test doesn't use FightStage.Open, so it names the scene itself, as both the current
        // and the next one.
        SceneLoadManager._sceneName = NextSceneManager._nextSceneName = Scenes.Battle;
        curtain.ScreenToBlackout();
        while (curtain._isFeeder) FightStage.Pass();
        // No further frame passes after the flag falls, so a troupe that takes its place even one
        // frame later fails here.
        Assert.NotEmpty(BattleView.Instance._battleMemberLeftList);
    });

    /// <summary>The key arrives in the middle of a frame, when an action may just be ending, or a boss or the troupe may just be falling.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(1)]
    public void Escape_stops_the_fight_in_every_frame(int level) => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, level)), 1);
        var hud = BattleUIView.Instance;
        // Counts the frames in which the key really stopped the fight.
        var stops = 0;
        while (!hud.Shown) FightStage.Pass();
        while (BattleSceneManager.Instance.finishTime == 0 && hud.Shown)
        {
            var before = "";
            // The figures are taken right after the key press, within the frame. What changed
            // earlier in that frame is thus included, and what still changes after the key shows
            // up as a difference.
            Frame.Post(() =>
            {
                Pointer.Press(Key.Escape);
                before = Figures();
            });
            FightStage.Pass();
            // The key had no effect in this frame, so there is no pause to check and the next
            // frame gets its own key press.
            if (Frame.TimeScale > 0) continue;
            stops++;
            for (var i = 0; i < 15; i++) FightStage.Pass();
            Assert.Equal(before, Figures());
            Assert.True(hud.Shown);
            // The fight must go on for one frame before the next key press, or the loop would stop
            // at the same moment again and never reach the end.
            hud.OnRetireCancel();
            FightStage.Pass();
        }
        // Without this, a fight that was hardly ever stopped would pass, as the checks above would
        // rarely have run.
        Assert.True(stops > 200, $"{stops}");
    });

    /// <summary>A new player's party may still have three members, because the first draw can give another Style of one of them.</summary>
    [Fact]
    public void A_party_at_level_1_beats_the_weakest_opponents() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        var us = FightStage.Troupe(1, "1", new[] { "01000010", "02000020", "05000030" }.Select(id => stage.Master.Styles[id]));
        foreach (var opponent in stage.Master.Players.Where(other => other.style_ids.Count <= 2))
        {
            // Seeds 0 to 23 give 24 fights with the same two parties, so only chance differs
            // between them.
            var won = Enumerable.Range(0, 24).Count(seed => FightStage.Fight(stage.Begin(opponent, us), seed, thinks: false).Won);
            // More than half must be won: 13 of 24 is enough, 12 is not.
            Assert.True(won > 12, $"{opponent.user_name}: {won}");
        }
    });

    /// <summary>
    /// In a quick fight there are too many cries to hear them all. A fighter who is hit while another speaks stays silent; one who falls is always heard.
    /// </summary>
    [Fact]
    public void A_hit_fighter_cries_only_in_silence_and_a_falling_one_always() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        var troupe = WithVoices(stage);

        // The first fighter is hit in silence and cries. The second is hit while the first still
        // speaks, and so must stay silent.
        Strike(troupe[0], 1);
        Strike(troupe[1], 1);
        // Damage equal to the remaining Hp makes a fighter fall. Two fall in a row, to show that
        // neither the earlier cry nor the other fall silences them.
        Strike(troupe[2], troupe[2].Hp);
        Strike(troupe[3], troupe[3].Hp);
        for (var i = 0; i < 9; i++) FightStage.Pass();
        // WithVoices has emptied the cue names, so an empty one means that the fighter has said
        // nothing since.
        Assert.Equal(["19", "", "21", "21"], troupe.Take(4).Select(struck => VoiceOf(struck).CueName));

        static void Strike(BattleStyle struck, int damage) => struck.UpdateHp(null, new() { isDamage = true, damageParam = damage, isMotion = true }, false);
    });

    /// <summary>
    /// Raises three members from level 1 to 2 at once, on the result view's own objects, and then
    /// looks at which voice sources have received the cue for a new level.
    /// </summary>
    [Fact]
    public void Of_several_members_who_reach_a_new_level_only_one_speaks() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        var troupe = WithVoices(stage);
        var bows = BattleSceneManager.Instance.Object.FindAll<ResultStyle>().Take(3).ToList();
        // Zip ends with the shorter list, so the three bows go to the first three members.
        foreach (var (bow, member) in bows.Zip(troupe))
        {
            // The result has not been opened in the usual way, so the bow and all its ancestors up
            // to the root are shown by hand.
            for (var place = bow.Object; place != null; place = place.Parent) place.Show();
            bow.Init(new() { style_name = "", image_id = member.battleParamater.imageId, before_lv = 1, after_lv = 2, after_need_exp = 1 });
        }
        for (var i = 0; i < 60; i++) FightStage.Pass();
        // Fails if nobody speaks, just as it does if two or more do.
        Assert.Single(troupe, member => VoiceOf(member).CueName == $"{SoundConstants.STYLE_LVUP}");
    });

    /// <summary>The ticket with the result turns over after two seconds. A player who taps earlier still sees the new rank on its back.</summary>
    [Fact]
    public void A_quick_tap_does_not_skip_a_new_rank() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20)), 1);
        // Stands in for the server's answer. The step from level 1 to 2 is what makes a new rank
        // due, and the lists are empty because no reward or experience matters here.
        ApiCommonDto.userQuestEndInfo = new()
        {
            player_info = new() { before_lv = 1, after_lv = 2 }, quest_result_info = new() { battle_name = "" }, party_exp_list = [], quest_reward_list = [],
        };
        var scene = BattleSceneManager.Instance;
        scene.BattleEndApiFinish();
        // Select is lazy, so the two taps happen while Assert.Equal walks through the sequence:
        // tap, wait 30 frames, name the view, then the same again.
        Assert.Equal(["_ResultRankupView", "_ResultStyleView"], new[] { 1, 2 }.Select(_ =>
        {
            scene.OnResultNextView();
            for (var i = 0; i < 30; i++) FightStage.Pass();
            // The later view is asked for first. If the first tap showed both, the answer would be
            // _ResultStyleView and the test would fail.
            return scene.Object.Find("_ResultStyleView")!.Shown ? "_ResultStyleView" : scene.Object.Find("_ResultRankupView")!.Shown ? "_ResultRankupView" : "";
        }));
        // This field is static and would otherwise carry the result over into a later test.
        ApiCommonDto.userQuestEndInfo = null;
    });

    /// <summary>Begins a fight with the fighters' voices, and waits until nobody speaks.</summary>
    static List<BattleStyle> WithVoices(FightStage stage)
    {
        var start = stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20));
        // The same prefix and image id form the key in VoiceOf, so a sheet registered here is
        // found there.
        foreach (var sheet in start.party_info.party_style_list.Select(style => SoundConstants.CUESHEET_UNIT_BATTLE + style.image_id))
        {
            var path = Path.Combine(Installation.Content, "files", $"{(int)FileType.Sound}", "3", sheet);
            CueSheet.Register(sheet, path + FileConstants.EXTENTION_ACB, path + FileConstants.EXTENTION_AWB);
        }
        // The sheets are registered by now, so the voices are available from the first frame. The
        // list of members fills only some frames after opening, hence the first wait.
        FightStage.Open(start, 1);
        while (BattleView.Instance._battleMemberLeftList.Count == 0) FightStage.Pass();
        // The fighters don't act, so only the test makes them speak.
        BattleUIView.Instance.isRetire = true;
        while (!BattleView.Instance.HasBegun || SoundManager.Instance.IsVoicePlaying) FightStage.Pass();
        // This is the view's own list, not a copy, so it follows whatever the fight does to it.
        var troupe = BattleView.Instance._battleMemberLeftList;
        // The lines spoken at the beginning leave their cue names behind. They are emptied so that
        // a test sees only what it caused itself.
        foreach (var member in troupe) VoiceOf(member).CueName = "";
        return troupe;
    }

    /// <summary>
    /// Finds the voice by cue sheet, not by fighter: two fighters with the same image id would
    /// share one source.
    /// </summary>
    static SoundSource VoiceOf(BattleStyle who) =>
        SoundManager.Instance.GetSoundSource((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT_BATTLE + who.battleParamater.imageId)!;

    /// <summary>Time stays stopped after switching windows, after a change of speed, after another dialog, and after a blow in slow motion.</summary>
    [Fact]
    public void A_pause_ends_by_its_own_button_alone() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20)), 1);
        var hud = BattleUIView.Instance;
        while (!hud.Shown || !BattleView.Instance.HasBegun) FightStage.Pass();
        // Each pair holds what begins a pause and what ends it. OnPause switches to and fro, so it
        // stands on both sides.
        foreach (var (begin, end) in new (Action, Action)[]
        {
            (hud.OnRetireButton, hud.OnRetireCancel),
            (hud.OnPause, hud.OnPause),
        })
        {
            begin();
            var before = Figures();
            // These follow one another within a single pause, so their effects add up, and each
            // gets five frames to let time slip through.
            foreach (var other in new Action[]
            {
                () => Frame.Pause(true), () => Frame.Pause(false), () => hud.OnSpeed(1), () => hud.OnSpeed(2),
                () => GameSpeed.Slowed = .3f, () => GameSpeed.Slowed = null,
                () =>
                {
                    // Cancelling this dialog rightly ends the pause that it began itself, so the
                    // step only makes sense during the other pause. Delegates are equal if target
                    // and method are, so the comparison works although each mention creates a new
                    // one.
                    if (begin == hud.OnRetireButton) return;
                    hud.OnRetireButton();
                    hud.OnRetireCancel();
                },
            })
            {
                other();
                for (var i = 0; i < 5; i++) FightStage.Pass();
                Assert.Equal(before, Figures());
            }
            end();
            FightStage.Pass();
            // One frame is enough, because Figures contains the game time and so changes even if
            // nobody is hit.
            Assert.NotEqual(before, Figures());
        }
    });

    /// <summary>A new player may read slowly, or look at something else meanwhile.</summary>
    [Fact]
    public void The_first_fight_waits_while_it_is_explained() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        var start = stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20));
        // Marks the player as new. It has to be set before the fight is opened with this data.
        start.user_info.tutorial_flag = "0";
        FightStage.Open(start, 1);
        var scene = BattleSceneManager.Instance;
        while (scene.animationNo < 7) FightStage.Pass();
        scene.BattleTutorialNext();
        while (!scene.IsExplaining) FightStage.Pass();
        var before = Clock();
        // A clock that had never started would also stand still, and the check below would prove
        // nothing.
        Assert.NotEqual("00:00", before);
        for (var i = 0; i < 90; i++)
        {
            // Pauses at frame 30 and resumes at frame 40. Neither the resuming nor the key pressed
            // in each frame may set the clock going during the explanation.
            if (i is 30 or 40) Frame.Pause(i == 30);
            Pointer.Press(Key.Escape);
            FightStage.Pass();
        }
        Assert.Equal(before, Clock());

        // A player who taps the skill as soon as it lights up needs no further explanation.
        while (scene.animationNo < 15) scene.BattleTutorialNext();
        scene.ContinueAfterSkill();
        for (var i = 0; i < 40; i++) FightStage.Pass();
        Assert.NotEqual(before, Clock());

        // Reads the text on the screen, so a change shows only when the displayed time moves on.
        static string Clock() => BattleUIView.Instance.Object.Find("_BattleTime")!.Get<Label>()!.Text;
    });

    /// <summary>
    /// Zooms far to one side and back, and checks in every frame that the background still fills
    /// the view and that the field's edge keeps its height.
    /// </summary>
    [Fact]
    public void Zooming_shows_no_edge_of_the_stage_and_does_not_move_the_end_of_the_field() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests[Quest], stage.Draw(1, 20)), 1);
        var view = BattleView.Instance;
        while (!BattleUIView.Instance.Shown) FightStage.Pass();
        var field = view.Object.Find("_Field")!;
        var end = FieldEnd();
        // A point this far out forces a large sideways shift, which is where the background could
        // run out.
        view.ZoomIn(new(-900, 0));
        for (var frame = 0; frame < 40; frame++)
        {
            // Frames 0 to 14 zoom in; the remaining 25 must suffice to return to a scale of
            // exactly 1.
            if (frame == 15) view.ZoomOut();
            FightStage.Pass();
            // Half the scaled width less the shift is what remains on the narrower side, and it
            // must reach 960. A background 2400 wide at scale 1.2 reaches 1440, so the view may
            // shift by 480 at most.
            Assert.True(view.Background.Object.Size.X * view.Object.Scale.X / 2 - Math.Abs(view.Object.Position.X) >= 960, $"frame {frame}");
            Assert.Equal(end, FieldEnd(), .1f);
        }
        Assert.Equal(1, view.Object.Scale.X);

        // The field's edge with the smaller Y, after scaling. With the view at 0, a field at 100
        // and 400 high ends at -100; at scale 1.5 this would be -150, so the view has to move up
        // by 50.
        float FieldEnd() => view.Object.Position.Y + (field.Position.Y - field.Size.Y / 2) * view.Object.Scale.Y;
    });

    /// <summary>The same troupe on both sides, in one formation after the other.</summary>
    static IEnumerable<(string Name, List<BattleStyle> Members)> Formations(FightStage stage)
    {
        // Each fight opens only when the caller asks for the next item. The caller must be done
        // with the members by then, so don't collect this sequence into a list first.
        foreach (var formation in stage.Master.Formations)
        {
            // A character may have several Styles; DistinctBy takes one of each, so that five
            // different characters stand in the formation.
            var troupe = FightStage.Troupe(20, formation.formation_id, stage.Master.Styles.DistinctBy(style => style.chara_id).Take(5));
            FightStage.Open(stage.Begin(troupe, troupe), 1);
            while (!BattleUIView.Instance.Shown) FightStage.Pass();
            yield return (formation.formation_name, BattleView.Instance._battleMemberList);
        }
    }

    /// <summary>Three signs for each fighter on both sides: a sign that covered a neighbour's gauge would be taken for theirs.</summary>
    [Fact]
    public void Icons_of_ailments_cover_no_neighbour_in_any_formation() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        foreach (var (formation, all) in Formations(stage))
        {
            foreach (var member in all)
            {
                foreach (var ailment in new[] { EffectType.Poison, EffectType.Sleep, EffectType.Darkness })
                    member.AddEffectStatus(new SkillEntity.SkillEffectInfo { effect_type_id = (int)ailment, effect_count = 9 });
                member.OnBadStausDisplay();
            }
            FightStage.Pass();
            var signs = all.ConvertAll(member => Row(member.StateEffect.Object));
            // Pairs are checked in both directions, because a sign of one over the gauge of the
            // other is not the same as the reverse.
            for (var i = 0; i < all.Count; i++)
                for (var j = 0; j < all.Count; j++)
                {
                    if (i == j) continue;
                    var name = $"{formation}: {all[i].PosNo}, {all[j].PosNo}";
                    // A slight touch is allowed. An overlap counts only if it is both wider than 2
                    // and higher than 6, so 30 by 5 passes and 3 by 7 fails.
                    Assert.False(signs[i].Intersect(signs[j]) is { Size: { X: > 2, Y: > 6 } }, name);
                    Assert.False(signs[i].Intersect(Gauge(all[j])) is { Size: { X: > 2, Y: > 6 } }, name);
                }
        }

        // The area of three signs in a row, 42 apart and reaching 19 to each side of their
        // centres. At scale 1 it runs from 19 left of the first centre to 103 right of it.
        static Area Row(SceneObject signs)
        {
            var (at, scale) = (signs.Position, signs.Scale.X);
            return new(at.X - 19 * scale, at.Y - 19 * scale, at.X + (2 * 42 + 19) * scale, at.Y + 19 * scale);
        }

        static Area Gauge(BattleStyle member)
        {
            var at = member.HpGauge.Object.Parent!.Position;
            // The area below rests on this place of the gauge. If the layout changes, this fails
            // instead of letting the overlap be measured in the wrong spot.
            Assert.Equal(member.Object.Position + new Vector2(0, -26), at);
            return new(at.X - 88, at.Y - 18, at.X + 86, at.Y + 18);
        }
    });

    /// <summary>Each sign must be readable by itself, and clearly belong to one fighter.</summary>
    [Fact]
    public void Signs_of_an_effect_on_the_whole_troupe_do_not_overlap() => Offscreen.Do(_ =>
    {
        const float width = 228, height = 45, apart = 12;
        using var stage = new FightStage();
        foreach (var (formation, members) in Formations(stage))
        {
            foreach (var member in members)
                member.DisplayBufDebuf(new() { effectInfo = new() { effect_type_id = (int)EffectType.AtkUp, effect_param = 20 } });
            FightStage.Pass();
            // The sign just added is the last child, and its position is relative to StatusObj, so
            // both are added to compare fighters.
            var signs = members.ConvertAll(member => member.StatusObj.Position + member.StatusObj.Children[^1].Position);
            for (var i = 0; i < signs.Count; i++)
                for (var j = 0; j < i; j++)
                {
                    var between = Vector2.Abs(signs[i] - signs[j]);
                    // Two signs are far enough apart at 45 in height, at 240 in width, or at 228
                    // in width if they also differ by 22.5 in height. So 230 by 30 passes, and 230
                    // by 10 fails.
                    Assert.True(between.Y >= height || between.X >= width + apart || between.X >= width && between.Y >= height / 2,
                        $"{formation}: {signs[i]}, {signs[j]}");
                }
        }
    });

    /// <summary>A number mustn't cover a neighbour's word either, only touch it. Where there is no room for a word, the number has none.</summary>
    [Theory]
    [InlineData("weak", 1234, 49, 30, 88)]
    [InlineData("critical", 12345, 65, 39, 114)]
    public void Damage_numbers_of_neighbours_do_not_overlap(string word, int harm, float digit, float half, float withWord) =>
        Offscreen.Do(_ =>
    {
        // Where there is no room above, the end of a number may be covered.
        var width = .7f * $"{harm}".Length * digit;
        using var stage = new FightStage();
        foreach (var (_, members) in Formations(stage))
        {
            foreach (var member in members)
            {
                // Twice the harm leaves half the Hp, so nobody falls and every fighter shows an
                // ordinary number.
                member.battleParamater.Hp = 2 * harm;
                member.UpdateHp(null, new() { isDamage = true, damageParam = harm, isCritical = word == "critical", styleTypeParam = 1 }, false);
            }
            FightStage.Pass();
            var numbers = members.ConvertAll(member =>
            {
                var number = member.StatusObj.Children[^1];
                // The number may have gone without its word for lack of room, so what the Rig
                // really shows decides how far up it reaches.
                var worded = number.Get<Rig>()!.State.Chosen.Any(chosen => chosen.Picture == word);
                return (Place: member.StatusObj.Position + number.Position, Reach: worded ? withWord : half);
            });
            // Looks for another number at the same height or above, closer sideways than one
            // number's width, whose lower edge lies below this one's top. For "weak", a number
            // with its word reaches 88 up: a neighbour 95 above starts at 95 - 12 = 83 and fails,
            // one 101 above starts at 89 and passes.
            foreach (var (place, reach) in numbers)
                Assert.DoesNotContain(numbers, other => other.Place != place && Math.Abs(other.Place.X - place.X) < width
                    && other.Place.Y >= place.Y && other.Place.Y - .4f * half < place.Y + reach);
        }
    });

    /// <summary>The light mustn't come back for a moment only. Any other action between two skills takes longer than that.</summary>
    [Fact]
    public void Between_two_skills_the_stage_stays_dark() => Offscreen.Do(_ =>
    {
        const int blink = 14;
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.ThreeWaves, stage.Draw(1, 60)), 1);
        // The count of light frames starts at the limit, so the first skill may come at any time.
        var (dark, light, times) = (BattleView.Instance.Object.Find("_SkillBlackout")!, blink, 0);
        while (FightStage.Ended == null)
        {
            FightStage.Pass();
            // A blackout that is still fading, with an alpha below .6, counts as light.
            if (!dark.Shown || dark.Alpha < .6f) light++;
            else if (light > 0)
            {
                // Reached in the first dark frame after a light spell: 13 frames of light fail, 14
                // pass.
                Assert.True(light >= blink, $"light for {light} frames");
                (light, times) = (0, times + 1);
            }
        }
        // At least three dark spells are needed, or there would be too few gaps between skills to
        // judge.
        Assert.True(times > 2);
    });

    /// <summary>The playbill has a sound effect written on it, which belongs to the Style's own skill.</summary>
    [Fact]
    public void Only_a_Styles_own_skill_shows_its_written_sound() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.ThreeWaves, stage.Draw(1, 60)), 1, auto: false);
        while (!BattleView.Instance.HasBegun) FightStage.Pass();
        BattleUIView.Instance.isRetire = true;
        var bill = BattleUIView.Instance.Object.Find("bill")!.Get<Rig>()!;
        var member = BattleView.Instance._battleMemberLeftList[0];
        // The second skill must remove the sound that the first one left on the bill, and the
        // third must bring it back.
        foreach (var own in new[] { true, false, true })
        {
            member.BattleSkill(own ? 0 : 1);
            // No frame passes after BattleSkill, so the call itself has to set the picture.
            Assert.Equal(own ? "sound" : "", bill.State.PictureIn("sound"));
        }
    });

    /// <summary>
    /// A blow that is both blocked and guarded gives each fighter two signs, which must stand clear
    /// of each other whichever is on top.
    /// </summary>
    [Fact]
    public void The_signs_for_a_block_and_a_guard_do_not_overlap() => Offscreen.Do(_ =>
    {
        const float word = 78 * .74f, halfOfBoth = 16 + 23, halfNumber = 30 + 23;
        using var stage = new FightStage();
        // WithVoices is used here for a troupe that has taken its place and doesn't act, so no
        // other signs come in between.
        foreach (var member in WithVoices(stage))
        {
            member.UpdateHp(null, new() { isDamage = true, isGuard = true, isBlock = true, damageParam = 1 }, false);
            FightStage.Pass();
            // Only children with a Rig are signs that matter here; others are left out.
            var heights = member.StatusObj.Children.Where(sign => sign.Get<Rig>() != null).Select(sign => sign.Position.Y).ToList();
            Assert.Equal(2, heights.Count);
            // The distance needed depends on the order. The second sign must be at least 57.72 +
            // 39 = 96.72 above the first, or at least 53 below it.
            Assert.True(heights[1] - heights[0] is >= word + halfOfBoth or <= -halfNumber, $"{member.PosNo}: {heights[0]}, {heights[1]}");
        }
    });

    /// <summary>
    /// Makes bosses of the first wave's enemies only, so the gauge must show in wave 1 and be gone
    /// as soon as wave 2 begins.
    /// </summary>
    [Fact]
    public void The_gauge_of_a_boss_disappears_with_it() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        var start = stage.Begin(stage.ThreeWaves, stage.Draw(1, 60));
        // The flags are part of the start data and so must be set before the fight is opened.
        foreach (var (i, wave) in start.battle_step_list.Index())
            foreach (var enemy in wave.quest_monster_list) enemy.boss_flag = i == 0 ? "1" : "0";
        FightStage.Open(start, 1);
        var gauge = BattleUIView.Instance.Object.Find("_BossGauge")!;
        while (!BattleView.Instance.HasBegun) FightStage.Pass();
        Assert.True(gauge.Shown);
        while (BattleView.Instance.waveNo == 1) FightStage.Pass();
        Assert.False(gauge.Shown);
    });

    /// <summary>A cure, a miss and the next blow may follow closely on one another.</summary>
    [Fact]
    public void Numbers_above_one_fighter_do_not_overlap() => Offscreen.Do(_ =>
    {
        using var stage = new FightStage();
        FightStage.Open(stage.Begin(stage.Master.Quests["10000210"], stage.Draw(5, 30)), 1);
        var hud = BattleUIView.Instance;
        while (!hud.Shown) FightStage.Pass();
        while (BattleSceneManager.Instance.finishTime == 0 && hud.Shown)
        {
            FightStage.Pass();
            foreach (var member in BattleView.Instance.NumberLayer.Children)
            {
                var heights = member.Children.Where(sign => sign.Get<Rig>() != null).Select(sign => sign.Position.Y).ToList();
                // Distinct keeps the order, so the lists are equal only if no height occurs twice:
                // 0, 40, 0 becomes 0, 40 and fails. It is checked in each frame of the fight, as
                // signs come and go.
                Assert.Equal(heights.Distinct(), heights);
            }
        }
    });

    /// <summary>
    /// Game time and everyone's Hp in one string. Two equal strings mean that neither time nor any
    /// Hp has moved in between.
    /// </summary>
    static string Figures() => $"{Frame.GameTime}: {string.Join(' ', BattleView.Instance._battleMemberList.Select(member => member.Hp))}";
}
