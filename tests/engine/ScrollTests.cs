/*
 * Checks scrolling by hand, wheel and code, for a plain scroll, one that snaps to pages and a list
 * that reuses a few rows for many entries. The helpers of Simulation run whole frames with a
 * made-up pointer; what takes time, such as a fling or a turning page, needs a Pass before it is
 * checked. View builds a scroll on an empty stage, while List builds the endless list from markup
 * and hands it over with Rows, which records the index of each row. Y points up, but Offset.Y
 * grows towards the end of the content.
 */
using Engine;
using static MirelQuorin.Tests.Simulation;

namespace MirelQuorin.Tests;

public class ScrollTests
{
    /// <summary>
    /// Content 3000 high can scroll by 2600 in this view, and pages 300 wide begin at 0, 300 and
    /// 600.
    /// </summary>
    static T View<T>(SceneObject stage, float width, float height) where T : Scroll, new()
    {
        var view = stage.Place("view", 300, 400);
        view.Place("content", width, height);
        return view.Add<T>();
    }

    [Fact]
    public void Content_follows_the_hand_is_flung_and_stops_at_its_ends() => OnStage(stage =>
    {
        var view = View<Scroll>(stage, 300, 3000);
        Assert.Equal((0, 1), (view.Offset.Y, view.NormalizedPosition.Y));
        Drag(default, new(0, 100));
        Assert.Equal(100, view.Offset.Y, 1);
        Drag(default, new(0, 100), fling: true);
        Pass(1);
        // The hand alone gets from 100 to 200; the rest comes from the fling.
        Assert.InRange(view.Offset.Y, 300, 1500);
        // A touch stops a list that is still moving.
        Drag(default, new(0, 200), fling: true);
        Press(default);
        var held = view.Offset.Y;
        Pass(.2f);
        Release();
        Assert.Equal(held, view.Offset.Y, 3);
        // Unlike Offset, NormalizedPosition.Y is 1 at the beginning and 0 at the end.
        view.NormalizedPosition = default;
        Assert.Equal(2600, view.Offset.Y);
        Drag(default, new(0, 100));
        Assert.True(view.Offset.Y > 2600);
        Pass(2);
        Assert.Equal(2600, view.Offset.Y);
        view.Clamped = true;
        // The button stays down, so the check sees the list during the drag and not after it
        // sprang back.
        for (var i = 0; i < 10; i++) Press(new(0, i * 20));
        Assert.Equal(2600, view.Offset.Y);
        Release();
    });

    /// <summary>Letting go of the mouse button often moves the mouse a little.</summary>
    [Fact]
    public void Content_that_was_held_still_is_not_flung() => OnStage(stage =>
    {
        var view = View<Scroll>(stage, 300, 3000);
        for (var i = 0; i <= 10; i++) Press(new(0, i * 20));
        Pass(.3f);
        // The pointer moves from 200 to 201 in the frame of the release. After the pause, this
        // step mustn't become a fling.
        Frame.Step(FrameTime, new(new(0, 201), false));
        Pass(1);
        Assert.InRange(view.Offset.Y, 199, 202);
    });

    [Fact]
    public void The_wheel_arrives_where_it_was_turned_to() => OnStage(stage =>
    {
        var view = View<Scroll>(stage, 300, 3000);
        Wheel(default, -3);
        // Three notches of 60 lead to 180; after one frame the list is only on its way.
        Assert.InRange(view.Offset.Y, 1, 179);
        Pass(1);
        Assert.Equal(180, view.Offset.Y, 3);
        Wheel(default, -1000);
        Pass(2);
        Assert.Equal(2600, view.Offset.Y);
        // While the list is dragged, the wheel does nothing. Otherwise the list would jump when it is let go.
        Press(default);
        Press(new(0, -40));
        // Wheel would lift the button, hence the direct step. If the notches counted, the list
        // would end at 2380 instead of 2560.
        Frame.Step(FrameTime, new(new(0, -40), true, 3));
        Pass(.3f);
        Release();
        Pass(1);
        Assert.Equal(2560, view.Offset.Y, 3);
    });

    [Fact]
    public void Changed_is_also_raised_when_the_content_changes_its_size() => OnStage(stage =>
    {
        var view = View<Scroll>(stage, 300, 3000);
        var heard = 0;
        view.Changed += () => heard++;
        Pass();
        Assert.Equal(1, heard);
        view.NormalizedPosition = default;
        // Six frames pass, but only the jump is reported: a list at rest is silent.
        Pass(.2f);
        Assert.Equal(2, heard);
        view.Content!.Size = new(300, 1000);
        Pass(2);
        // 1000 - 400 leaves 600, and the way back from 2600 raises the event more than once.
        Assert.Equal(600, view.Offset.Y);
        Assert.True(heard > 3);
    });

    [Fact]
    public void A_text_that_fits_leaves_wheel_and_hand_to_the_list_around_it() => OnStage(stage =>
    {
        var list = View<Scroll>(stage, 300, 3000);
        // The content's upper edge is at 1500, so this text fills the view, and the pointer at (0,
        // 0) is over both scrolls.
        var text = list.Content!.Place("text", 300, 400, 0, 1300).Add<Scroll>();
        text.Content = text.Object.Place("lines", 300, 100);
        Wheel(default, -1);
        Pass(1);
        Assert.Equal(60, list.Offset.Y, 3);
        Drag(default, new(0, 20));
        Assert.Equal(80, list.Offset.Y, 3);
        // A drag that begins diagonally also moves the list.
        Press(default);
        Press(new(20, 10));
        Press(new(20, 30));
        Pass(.2f);
        Release();
        Assert.Equal(110, list.Offset.Y, 3);

        // Now the text can scroll by 600, so it takes the notch of 60 and the drag of 20.
        text.Content.Size = new(300, 1000);
        Wheel(default, -1);
        Pass(1);
        Drag(default, new(0, 20));
        Assert.Equal(110, list.Offset.Y, 3);
        Assert.Equal(80, text.Offset.Y, 3);
    });

    /// <summary>
    /// Number of pages, first page, way of the hand, page expected. Of a page of 300, 20 is too
    /// little and 80 enough, 290 still turns only one, and nothing lies beyond the last.
    /// </summary>
    [Theory]
    [InlineData(3, 0, -80, 1)]
    [InlineData(3, 0, -20, 0)]
    [InlineData(3, 0, -290, 1)]
    [InlineData(3, 1, 80, 0)]
    [InlineData(3, 2, -200, 2)]
    [InlineData(1, 0, -200, 0)]
    public void Pages_turn_by_one(int pages, int from, float distance, int to) => OnStage(stage =>
    {
        var view = View<SnapScrollRect>(stage, 300 * pages, 400);
        view.hPageNum = pages;
        view.Init();
        view.ScrollTo(from, 0);
        Pass(2);
        Drag(default, new(distance, 0));
        Assert.Equal(to, view.hIndex);
        Pass(2);
        // Page 1 of 3 is at 1 / 2. A single page would give 0 / 0, so it is treated apart.
        Assert.Equal(pages > 1 ? to / (pages - 1f) : 0, view.NormalizedPosition.X);
    });

    [Fact]
    public void A_swipe_that_is_over_in_the_next_frame_turns_the_page() => OnStage(stage =>
    {
        var view = View<SnapScrollRect>(stage, 900, 400);
        Pass();
        Press(default);
        // No frame shows the pressed pointer on the move, so the swipe has to be read from the
        // frame of the release.
        Frame.Step(.1f, new(new(-80, 0), false));
        Assert.Equal(1, view.hIndex);
    });

    [Fact]
    public void A_page_can_be_reached_in_one_frame_but_none_that_isnt_there() => OnStage(stage =>
    {
        var view = View<SnapScrollRect>(stage, 900, 400);
        Pass();
        view.smoothness = 1000;
        view.ScrollTo(2, 0);
        // No frame runs in between: at this smoothness the call itself arrives.
        Assert.Equal(600, view.Offset.X);
        view.ScrollTo(7, 0);
        Assert.Equal(600, view.Offset.X);
    });

    [Fact]
    public void The_wheel_turns_one_page_at_a_time() => OnStage(stage =>
    {
        var view = View<SnapScrollRect>(stage, 900, 400);
        Pass();
        Wheel(default, -1);
        // This notch comes while the page is still turning and doesn't count.
        Wheel(default, -1);
        Pass(2);
        Assert.Equal((1, 300), (view.hIndex, view.Offset.X));
        Wheel(default, 1);
        Pass(2);
        Wheel(default, 1);
        Pass(2);
        Assert.Equal((0, 0), (view.hIndex, view.Offset.X));
    });

    /// <summary>Records which index each row of a list was given.</summary>
    sealed class Rows : Component, IInfiniteScrollSetup
    {
        public int Count = 100_000;
        public readonly Dictionary<SceneObject, int> Told = [];
        public int Posts, Turns;

        public void OnPostSetupItems()
        {
            // This method runs again after each rebuild. A second handler would count each turn
            // twice.
            if (Posts++ == 0) Get<InfiniteScroll>()!.onUpdateItem += (index, row) => (Told[row], Turns) = (index, Turns + 1);
            Get<InfiniteScroll>()!.SetRows(Count);
        }

        public void OnUpdateItem(int itemCount, SceneObject obj) => Told[obj] = itemCount;

        /// <summary>
        /// Told keeps rows of earlier builds, so the dead ones are left out.
        /// </summary>
        public int[] Now => [.. Told.Where(row => row.Key.Alive).Select(row => row.Value).Order()];
    }

    static void List(Action<Scroll, InfiniteScroll, Rows> test) => Offscreen.Do(_ =>
    {
        using var folder = new ScreenFolder
        {
            { "List", """
                <Box size="300 400">
                  <Scroll clamped="true"><InfiniteScroll count="6"><rows/><Box template="itemTemplate" size="fill 100"/></InfiniteScroll></Scroll>
                </Box>
                """ },
            { "Other", """<Label size="300 50"/>""" },
        };
        var list = folder.Build("List");
        Pass();
        test(list.Find<Scroll>()!, list.Find<InfiniteScroll>()!, list.Find<Rows>()!);
    });

    [Fact]
    public void Rows_come_back_at_the_other_end() => List((view, list, rows) =>
    {
        Assert.Equal([0, 1, 2, 3, 4, 5], rows.Now);
        Assert.Equal((100, 10_000_000), (list.itemScale, list.Object.Height));
        Assert.Equal(["0", "1", "2", "3", "4", "5"], list.ItemList.Select(row => row.Name));
        view.Offset = (0, 200);
        Pass();
        Assert.Equal(0, rows.Turns);
        // Rows 0 to 5 reach down to 600. At 200 the view ends there too; one unit further, row 0
        // has to become row 6.
        view.Offset = (0, 201);
        Pass();
        Assert.Equal([1, 2, 3, 4, 5, 6], rows.Now);
        view.Offset = (0, 99);
        Pass();
        Assert.Equal([0, 1, 2, 3, 4, 5], rows.Now);
    });

    [Fact]
    public void A_long_jump_updates_each_row_only_a_few_times_and_places_it_exactly() => List((view, list, rows) =>
    {
        view.NormalizedPosition = default;
        Pass();
        Assert.Equal([99_994, 99_995, 99_996, 99_997, 99_998, 99_999], rows.Now);
        Assert.InRange(rows.Turns, 6, 24);
        // Near 10,000,000 a float holds only whole numbers, so the half shows that the offset is
        // kept more exactly. At the end the last row's middle is 50 above the lower edge at -200;
        // half a unit back makes it -150.5.
        view.Offset = (0, view.Offset.Y - .5);
        Pass();
        var last = rows.Told.Single(row => row.Value == 99_999).Key;
        Assert.Equal(-150.5f, last.Middle.Y);
        view.ToBeginning();
        Pass();
        Assert.Equal([0, 1, 2, 3, 4, 5], rows.Now);
        Assert.Equal(150, rows.Told.Single(row => row.Value == 0).Key.Middle.Y);
    });

    [Fact]
    public void A_list_is_built_anew_where_it_stands() => List((view, list, rows) =>
    {
        // Takes effect with the next build, so six rows are still expected below.
        list.SetInstantiate(8);
        view.Offset = (0, 5000);
        Pass();
        Assert.Equal(Enumerable.Range(48, 6), rows.Now);
        list.Reset();
        list.Reset();
        // Reset only asks for a build; the two follow in later frames and keep the offset.
        Assert.Equal(1, rows.Posts);
        Pass(.1f);
        Assert.Equal((3, 5000), (rows.Posts, view.Offset.Y));
        Assert.Equal(Enumerable.Range(48, 8), rows.Now);
    });

    [Fact]
    public void Rows_can_look_like_another_object() => List((view, list, rows) =>
    {
        list.SetItemPrototypeObject(Screens.Build("Other", Stage.Scene)!);
        list.Reset();
        Pass(.1f);
        Assert.Equal(6, list.ItemList.Count(row => row.Get<Label>() != null));
        Assert.Equal((50, 50), (list.itemScale, list.ItemList[0].Middle.Y - list.ItemList[1].Middle.Y));
    });

    sealed class Seat : Component;

    [Fact]
    public void Cells_stand_side_by_side_and_a_hidden_list_has_them_once() => Offscreen.Do(_ =>
    {
        using var folder = new ScreenFolder
        {
            { "Hall", """
                <Box size="300 400">
                  <Box name="hall" shown="false"><Scroll clamped="true">
                    <InfiniteScroll count="6"><cellRows/><Row template="itemTemplate" size="fill 100"><Box repeat="1..3" size="100 100"><Seat/></Box></Row></InfiniteScroll>
                  </Scroll></Box>
                  <Label name="none">満席</Label>
                </Box>
                """ },
        };
        var hall = folder.Build("Hall");
        var (list, cells) = (hall.Find<InfiniteScroll>()!, hall.Find<CellRows>()!);
        var sitting = new Dictionary<SceneObject, string>();
        string[] Seen() => [.. hall.FindAll<Seat>().Where(seat => seat.Active).Select(seat => sitting[seat.Object])];
        void Seat(int guests) => cells.Fill([.. Enumerable.Range(1, guests).Select(i => $"{i}")],
            (Seat seat, string guest) => sitting[seat.Object] = guest, hall.Find("none"));

        Seat(4);
        list.Reset();
        Pass(.1f);
        hall.Find("hall")!.Show();
        Pass(.1f);
        Assert.Equal(["1", "2", "3", "4"], Seen());
        // Four cells at three to a row fill two rows; the other four row objects are kept but
        // don't count.
        Assert.Equal((200, 6), (list.Object.Height, list.ItemList.Count));
        Seat(0);
        Assert.Empty(Seen());
        Assert.True(hall.Find("none")!.Shown);
        Seat(7);
        Assert.Equal(["1", "2", "3", "4", "5", "6", "7"], Seen());
        Assert.False(hall.Find("none")!.Shown);

        // The list is almost empty, but its minimum of cells remains, and it doesn't scroll to the empty ones.
        cells.Least = 2;
        Seat(1);
        Assert.Equal(["1"], Seen());
        // A cell's parent is its row: two rows remain active, but the height covers only the one
        // with a guest.
        Assert.Equal((6, 100), (hall.FindAll<Seat>().Count(seat => seat.Object.Parent!.Active), list.Object.Height));
    });
}
