/*
 * Builds small XML screens in a temporary folder and checks the objects, fields, handler calls and
 * faults that result. Each test runs inside Offscreen.Do and hands Screen a folder with its files
 * and a body that builds or loads a screen, drives it and asserts. The XML refers to Shop and
 * ShopRow by class, field and method name, so renaming a member here means changing those strings
 * too.
 */
using Engine;
using static MirelQuorin.Tests.Simulation;

namespace MirelQuorin.Tests;

public class ScreenTests
{
    sealed class Shop : Component
    {
        public Label _Title;
        public SceneObject _Sheet;
        public List<Button> _Tabs;
        /// <summary>
        /// Entries may be null: the name _Places[2] fills index 2 and leaves 0 and 1 empty.
        /// </summary>
        public List<Label?> _Places;
        public Template _rowTemplate;
        public Slider? _BgmSlider, _VoiceSlider;
        public readonly List<object> Heard = [];

        public void OnTab(int tab) => Heard.Add(tab);
        public void OnBuy(string thing, bool all) => Heard.Add((thing, all));
        public void OnVolume(int channel, float value) => Heard.Add((channel, value));
        public void OnBroken() => throw new InvalidOperationException("broken");
    }

    sealed class ShopRow : Component
    {
        public Label _Title;
        public SceneObject? _Target;
        public Shop? Shop;
        public readonly List<string> Life = [];
        public void OnPick() => _Title.Text = "picked";
        /// <summary>
        /// Records the title at creation, which shows that the fields are filled before OnCreate
        /// runs, and how often it runs.
        /// </summary>
        protected internal override void OnCreate() => Life.Add(_Title.Text);
    }

    static void Screen(ScreenFolder folder, Action<ScreenFolder> test)
    {
        // The files are already written, as the caller's collection initializer runs first. The
        // using cleans up even when an assertion throws.
        using (folder) test(folder);
    }

    /// <summary>
    /// A name fills a field of the closest component around the element: the label inside ShopRow
    /// goes to ShopRow._Title, so Shop._Title keeps 星.
    /// </summary>
    [Fact]
    public void Names_fill_the_fields_of_the_nearest_component() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """
            <Shop>
              <Box name="_Sheet"><Label name="_Title">星</Label></Box>
              <Button repeat="1..3" name="_Tabs[]">{n}</Button>
              <Label name="_Places[2]"/>
              <ShopRow><Label name="_Title">行</Label></ShopRow>
            </Shop>
            """ },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        Assert.Equal("星", shop._Title.Text);
        Assert.Equal(shop._Title.Object.Parent, shop._Sheet);
        Assert.Equal(["1", "2", "3"], shop._Tabs.Select(tab => tab.Text));
        Assert.Equal([false, false, true], shop._Places.Select(place => place != null));
        Assert.Equal("行", shop.Find<ShopRow>()!._Title.Text);
        Assert.Empty(folder.Faults);
    }));

    /// <summary>
    /// SoundRow has no class here, only a file. Its placeholders take the attributes of the element
    /// that uses it, so group="Bgm" turns _{group}Slider into _BgmSlider.
    /// </summary>
    [Fact]
    public void Parts_take_values_from_the_element_that_uses_them() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """
            <Shop>
              <SoundRow group="Bgm" type="1" at="0 70">音楽</SoundRow>
              <SoundRow group="Voice" type="6"><Label name="extra">あと</Label></SoundRow>
            </Shop>
            """ },
        { "SoundRow", """
            <Row gap="20" at="0 10" alpha=".5">
              <Label name="label">{text}</Label>
              <Box name="inside"><Inside/></Box>
              <Slider name="_{group}Slider" size="420 40" change="OnVolume({type})"/>
              <Label if="hint" name="hint">{hint}</Label>
            </Row>
            """ },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        var (music, voice) = (shop._BgmSlider!.Object.Parent!, shop._VoiceSlider!.Object.Parent!);
        // The first use gives at="0 70", which wins over the part's own "0 10"; the second gives
        // none and gets 10.
        Assert.Equal((70, 10, .5f), (music.Position.Y, voice.Position.Y, music.Alpha));
        Assert.Equal(("音楽", ""), (music.Find("label")!.Get<Label>()!.Text, voice.Find("label")!.Get<Label>()!.Text));
        // Children of the using element land where the part has its Inside element.
        Assert.Equal("inside", voice.Find("extra")!.Parent!.Name);
        Assert.Null(music.Find("hint"));
        // A tap in the middle sets the slider to .5; the handler gets 6 from the type attribute,
        // followed by that value.
        Tap(shop._VoiceSlider.Object.Middle);
        Assert.Equal([(6, .5f)], shop.Heard);
        Assert.Empty(folder.Faults);
    }));

    [Fact]
    public void Values_change_with_states_and_return() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """
            <Shop>
              <Label name="_Title" text="-" text.1="新しい順" text.2="古い順" color="#112233" color.off="#445566"/>
              <Button name="_Tabs[]" size="200 100" size.pressed="200 90" size.disabled="100 100" alpha.off=".5">
                <Box name="inner" size="9 9" size.pressed="8 8"/>
                <Button name="other" size="9 9" size.pressed="8 8" at="left"/>
              </Button>
            </Shop>
            """ },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        shop.Object.State = "2";
        Assert.Equal("古い順", shop._Title.Text);
        shop.Object.State = "1";
        Assert.Equal("新しい順", shop._Title.Text);
        shop.Object.State = "";
        Assert.Equal("-", shop._Title.Text);

        var (button, inner, other) = (shop._Tabs[0].Object, shop.Object.Find("inner")!, shop.Object.Find("other")!);
        // (80, 40) is inside the button, whose half size is 100 by 50, but away from the small
        // button at its left.
        Press(new(80, 40));
        // The pressed state reaches the plain box inside, 9 to 8, but not the nested button, which
        // has a state of its own and stays 9.
        Assert.Equal((90, 8, 9), (button.Height, inner.Height, other.Height));
        Release();
        Assert.Equal((100, 9), (button.Height, inner.Height));

        // Code may change the value of the normal state, which is restored after another state.
        button.Alpha = .8f;
        shop.Object.State = "off";
        Assert.Equal((.5f, new Rgba(0x44, 0x55, 0x66)), (button.Alpha, shop._Title.Color));
        // Disabling acts beside the shop's state: the width becomes 100 from size.disabled while
        // the shop is still off.
        shop._Tabs[0].Enabled = false;
        Assert.Equal(100, button.Width);
        shop.Object.State = "";
        // The button is still disabled here, yet its alpha returns, because alpha.off was what had
        // changed it.
        Assert.Equal((.8f, new Rgba(0x11, 0x22, 0x33)), (button.Alpha, shop._Title.Color));
        Assert.Empty(folder.Faults);
    }));

    [Fact]
    public void Templates_are_built_when_copied_and_fill_only_their_own() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """
            <Shop>
              <Label name="_Title">店</Label>
              <Column name="_Sheet"><Box/><ShopRow template="_rowTemplate"/><Box name="last"/></Column>
              <Box name="other"/>
            </Shop>
            """ },
        { "ShopRow", """<ShopRow size="10 10" shop="Shop" _Target="other"><Label name="_Title" tap="OnPick">行</Label></ShopRow>""" },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        // A template is not part of the built tree until it is copied.
        Assert.Null(shop.Find<ShopRow>());
        var rows = new[] { shop._rowTemplate.Copy<ShopRow>(), shop._rowTemplate.Copy<ShopRow>() };
        // Copies stand where the template stood, in the order of copying: box, row 0, row 1, last.
        // Cutting one child off each end leaves the rows.
        Assert.Equal([rows[0].Object, rows[1].Object], shop._Sheet.Children.Skip(1).SkipLast(1));
        Assert.Equal("last", shop._Sheet.Children[^1].Name);
        rows[1].OnPick();
        Assert.Equal(["店", "行", "picked"], new[] { shop._Title, rows[0]._Title, rows[1]._Title }.Select(title => title.Text));
        Assert.Equal(["行"], rows[0].Life);
        // Both attributes are names looked up outside the row: shop finds the Shop component
        // around it, _Target the box named other.
        Assert.Equal((shop, shop.Object.Find("other")), (rows[0].Shop, rows[0]._Target));

        var elsewhere = shop._rowTemplate.Copy(shop.Object.Find("other"));
        Assert.Equal("other", elsewhere.Parent!.Name);
        Assert.Empty(folder.Faults);
    }));

    [Fact]
    public void A_long_list_is_built_over_several_frames_and_replaced_by_the_next() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """<Shop><Label name="_Title"/><Column name="_Sheet"><ShopRow template="_rowTemplate"/></Column></Shop>""" },
        { "ShopRow", """<ShopRow size="10 10"><Label name="_Title"/></ShopRow>""" },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        int Unroll(int from) => shop._rowTemplate.FillGradually(Enumerable.Range(from, 3000), (ShopRow row, int number) => row._Title.Text = $"{number}");
        // The second call comes before a frame has passed and must replace the first list
        // entirely: no number from 5000 to 7999 may survive. Both calls return the full count at
        // once.
        Assert.Equal((3000, 3000), (Unroll(5000), Unroll(0)));
        // Counting live rows keeps replaced ones out of the sum. If the deadline ends the loop
        // early, the next assertion fails instead of the test hanging.
        for (var deadline = new Deadline(20); shop._Sheet.Children.Count(row => row.Alive) < 3000 && !deadline.IsOver;) Simulation.Pass();
        Assert.Equal(Enumerable.Range(0, 3000).Select(number => $"{number}"), shop._Sheet.FindAll<ShopRow>().Select(row => row._Title.Text));
        Assert.Empty(folder.Faults);
    }));

    [Fact]
    public void A_refilled_list_keeps_its_scroll_position() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """
            <Shop><Label name="_Title"/><Scroll size="100 400"><Column name="_Sheet" size="fill fit"><ShopRow template="_rowTemplate"/></Column></Scroll></Shop>
            """ },
        { "ShopRow", """<ShopRow size="10 10"><Label name="_Title"/></ShopRow>""" },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        var scroll = shop._Sheet.FindInParents<Scroll>()!;
        // The first round fills an empty list, the second refills a full one. 3000 rows of height
        // 10 make 30,000, less the view of 400, so an offset of 25,000 is in range.
        foreach (var offset in new[] { 0, 25_000 })
        {
            scroll.Offset = (0, offset);
            shop._rowTemplate.FillGradually(Enumerable.Range(0, 3000), (ShopRow row, int number) => row._Title.Text = $"{number}");
            Simulation.Pass();
            // Checked after a single frame, since the offset must hold while the rows are being
            // replaced, not just at the end.
            Assert.Equal(offset, scroll.Offset.Y);
            // Finishes the list so that the next round starts from full content.
            for (var deadline = new Deadline(20); shop._Sheet.Children.Count(row => row.Alive) < 3000 && !deadline.IsOver;) Simulation.Pass();
        }
        Assert.Empty(folder.Faults);
    }));

    [Fact]
    public void Taps_call_methods_with_their_arguments() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """
            <Shop>
              <Box name="_Sheet" size="10 10"/>
              <ShopRow>
                <Label name="_Title"/>
                <Row>
                  <Box size="100 100" tap="OnTab(3)"/>
                  <Box size="100 100" tap="OnBuy('星', true)"/>
                  <Box size="100 100" tap="OnBroken"/>
                  <Box size="100 100" tap="_Sheet.Hide"/>
                  <Box size="100 100" tap="ShopRow.OnPick"/>
                </Row>
              </ShopRow>
            </Shop>
            """ },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        // Five boxes of 100 in a centred row have their middles at -200, -100, 0, 100 and 200.
        for (var i = 0; i < 5; i++) Tap(new(100 * i - 200, 0));
        // OnTab and OnBuy are methods of Shop, found past the nearer ShopRow, which has neither.
        Assert.Equal([3, ("星", true)], shop.Heard);
        Assert.False(shop._Sheet.Shown);
        Assert.Equal("picked", shop.Find<ShopRow>()!._Title.Text);
        // The exception of the third tap becomes a fault, and the fourth and fifth taps have still
        // worked.
        Assert.Contains("InvalidOperationException: broken", Assert.Single(folder.Faults));
    }));

    /// <summary>
    /// The element stands on the third line of Shop.xml, hence Shop.xml:3. Endless is reported in
    /// Again.xml:1 instead, where the loop closes: Shop uses Endless, Endless uses Again, and Again
    /// uses Endless.
    /// </summary>
    [Theory]
    [InlineData("""<Schop/>""", "Shop.xml:3: no class or file Schop")]
    [InlineData("""<Label colour="gold"/>""", "Shop.xml:3: Label knows no word colour")]
    [InlineData("""<Label color="golden"/>""", """Shop.xml:3: color="golden": no colour golden""")]
    [InlineData("""<Label size="10 wide"/>""", """Shop.xml:3: size="10 wide": The input string 'wide' was not in a correct format.""")]
    [InlineData("""<Image src="nothing"/>""", """Shop.xml:3: src="nothing": no picture nothing""")]
    [InlineData("""<Label style="huge"/>""", "Shop.xml:3: no style huge")]
    [InlineData("""<Box tap="OnSelctTab(2)"/>""", "Shop.xml:3: no handler OnSelctTab(2)")]
    [InlineData("""<Box tap="OnTab(1, 2)"/>""", "Shop.xml:3: no handler OnTab(1, 2)")]
    [InlineData("""<Box name="_Titel"/>""", "Shop.xml:3: no field _Titel around it")]
    [InlineData("""<Box name="_Title"/>""", "Shop.xml:3: Shop._Title can't hold this: it is a Label")]
    [InlineData("""<Box><pinchZoom target="nobody"/></Box>""", """Shop.xml:3: target="nobody" names nothing""")]
    [InlineData("""<Box repeat="3"/>""", "Shop.xml:3: repeat is first..last, not 3")]
    [InlineData("""<Endless/>""", "Again.xml:1: Endless would stand in itself for ever")]
    public void A_wrong_attribute_is_reported_with_its_place_and_ignored(string element, string fault) => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", $"<Shop>\n  <Label name=\"_Title\">店</Label>\n  {element}\n  <Box name=\"last\"/>\n</Shop>" },
        { "Endless", "<Box><Again/></Box>" },
        { "Again", "<Row><Endless/></Row>" },
    }, folder =>
    {
        var shop = folder.Build("Shop");
        Assert.Equal([fault], folder.Faults);
        // The box after the faulty element shows that building went on.
        Assert.NotNull(shop.Find("last"));
    }));

    [Theory]
    [InlineData("<Shop><Label></Shop>", "Shop.xml:1: ")]
    [InlineData("", "Shop.xml:0: ")]
    public void A_damaged_file_is_reported_and_builds_nothing(string text, string fault) => Offscreen.Do(_ => Screen(new() { { "Shop", text } }, folder =>
    {
        // The generic Build would call Get on this null; the ! in ScreenFolder.Build only quiets
        // the compiler.
        Assert.Null(folder.Build("Shop"));
        Assert.StartsWith(fault, Assert.Single(folder.Faults));
    }));

    [Fact]
    public void Attributes_of_an_element_override_the_theme() => Offscreen.Do(_ => Screen(new()
    {
        { "theme", """
            <theme>
              <colors gold="#d99f54" odd="#12"/>
              <Label font="30" color="gold" align="left"/>
              <big font="50"/>
              <title style="big none" align="right"/>
            </theme>
            """ },
        { "Shop", """<Shop><Label name="_Title" style="title" align="center"/><Button name="_Tabs[]"/></Shop>""" },
    }, folder =>
    {
        var shop = folder.Build<Shop>("Shop");
        // Font 50 comes from big through title, the colour from the theme's Label entry, and the
        // element's own center beats title's right and Label's left.
        Assert.Equal((50, Rgba.Parse("gold"), TextAlign.Center), (shop._Title.Font, shop._Title.Color, shop._Title.Align));
        // The style of a class also applies to classes that are based on it.
        Assert.Equal((30, TextAlign.Left), (shop._Tabs[0].Font, shop._Tabs[0].Align));
        // A wrong entry doesn't spoil its neighbours: big in "big none" was applied above, and
        // only none is reported.
        Assert.Equal(["theme.xml:2: a colour is #rrggbb, not #12", "theme.xml:5: no style none above this one"], folder.Faults);
    }));

    [Fact]
    public void A_changed_file_is_seen_while_the_game_runs() => Offscreen.Do(_ => Screen(new() { { "Shop", "<Label>早い</Label>" } }, folder =>
    {
        folder.Open();
        Screens.Watch();
        Stage.Load("Shop");
        Pass();
        folder.Add("Shop", "<Label>遅い</Label>");
        // Waits up to 500 turns of 10 ms, about five seconds, because a file change is noticed
        // with a delay. Pass gives the engine a frame to take it in.
        for (var i = 0; i < 500 && Stage.Find<Label>()?.Text != "遅い"; i++)
        {
            Thread.Sleep(10);
            Pass();
        }
        Assert.Equal("遅い", Stage.Find<Label>()?.Text);
        // Stops watching: on a busy machine the change may be reported once more, and the next test's scene would be reloaded.
        folder.Open();
    }));

    [Fact]
    public void The_check_finds_fields_that_nothing_fills() => Offscreen.Do(_ => Screen(new()
    {
        { "Shop", """<Shop><Label name="_Title"/><Button name="_Tabs[]"/><Box name="_Sheet"/><Label name="_Places[0]"/><ShopRow template="_rowTemplate"/></Shop>""" },
        { "ShopRow", "<ShopRow/>" },
    }, folder =>
    {
        // Opens the folder, which ScreenCheck.Build doesn't do itself. The check then clears this
        // shop and builds its own.
        folder.Build("Shop");
        using var check = new ScreenCheck();
        check.Build("Shop");
        // The row is only a template, so its empty field comes to light because the check copies
        // templates too. Nullable fields such as _Target and _BgmSlider are not reported.
        Assert.Contains("Shop: no element fills ShopRow._Title", check.Faults);
    }));
}
