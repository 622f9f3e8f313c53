/*
 * Pins down how TextBlock breaks, measures, narrows and cuts text. At size 40 a full-width
 * character is 40 wide and a line is 58 high, so expected sizes are multiples of these. Most
 * checks only measure; Letters draws the block and derives the number of characters from the
 * batch's cost. Measuring needs the offscreen thread as well, so each test runs in Offscreen.Do,
 * and the nested call in Letters then runs at once.
 */
using System.Numerics;
using Engine;
using Microsoft.Xna.Framework;

namespace MirelQuorin.Tests;

public class TextTests
{
    /// <summary>
    /// Widths count full-width characters. In the second case five would fit, but the sixth is a
    /// comma that may not begin a line, so the character before it moves down too and four remain.
    /// </summary>
    [Theory]
    [InlineData("月の角をもつ大鹿", 5, "月の角をも")]
    [InlineData("月の角をも、大鹿", 5, "月の角を")]
    [InlineData("月の角を「大鹿」", 5, "月の角を")]
    [InlineData("月の角って大鹿だ", 3, "月の")]
    [InlineData("銀の鈴が……鳴る", 5, "銀の鈴")]
    [InlineData("銀の鈴――それは", 4, "銀の鈴")]
    [InlineData("夜のカタログ", 4, "夜の")]
    [InlineData("スキルをひとつ覚えます。", 10, "スキルをひとつ")]
    [InlineData("スキルをひとつ覚えられます。", 10, "スキルをひとつ覚えら")]
    [InlineData("終わらせたい話が、ひとつある。", 13, "終わらせたい話が、")]
    [InlineData("the quick fox", 4, "the ")]
    [InlineData("残り1234個です", 3, "残り")]
    [InlineData("abcdefghijklmnopqrstuvwxyz", 2, "abc")]
    [InlineData("一行\n二行", 9, "一行")]
    [InlineData("𠮷野家の牛𠮷", 2, "𠮷野")]
    public void Lines_break_where_a_reader_expects_it(string text, float width, string first) => Offscreen.Do(_ =>
    {
        // A scale of 1 forbids narrowing, which would let more characters fit. The result counts
        // UTF-16 units, so the last case takes three of them for two characters.
        var block = new TextBlock { Text = text, Size = 40, MinWidthScale = 1 };
        Assert.Equal(first, text[..block.CharactersThatFit(width * 40, 58)]);
    });

    /// <summary>A word that would be split begins the next line, unless that adds a line.</summary>
    [Theory]
    [InlineData("これは会心率だ", 5, 4)]
    [InlineData("これは会心率です", 4, 4)]
    [InlineData("お茶があたたかい。", 7, 6)]
    [InlineData("月が上がるまで待つ", 5, 5)]
    public void Words_stay_whole_where_there_is_room(string text, float width, float widest) => Offscreen.Do(_ =>
    {
        var block = new TextBlock { Text = text, Size = 40, MaxWidth = width * 40, MinWidthScale = 1 };
        // With a width of 5, the first text breaks after three characters to keep the word whole,
        // and its second line is 4 wide. With a width of 4, the second text would need a third
        // line that way, so the word is split.
        Assert.Equal(new(widest * 40, 2 * 58), block.Measure());
    });

    [Fact]
    public void Tags_change_size_and_colour_and_are_never_shown() => Offscreen.Do(_ =>
    {
        float Width(string text, bool rich = true) => new TextBlock { Text = text, Size = 40, Rich = rich }.Measure().X;
        Assert.Equal(160, Width("一二三四"));
        // Each closing tag returns to the size around it: 40, 30, 60, 30 and 40 make 200.
        Assert.Equal(40 + 30 + 60 + 30 + 40, Width("一<size=30>二<size=\"60\">三</size>四</size>五"));
        Assert.Equal(160, Width("<color=#d99f54>一二</color><color=orange>三<color='#ffa200ff'>四</color></color>"));
        // A closing tag without an opening one is dropped, and a tag that is never closed still
        // works.
        Assert.Equal(40, Width("</size><size=40>一"));
        // What is no valid tag counts as plain text, so it is as wide as with tags turned off.
        Assert.Equal(Width("3 < 4 <3 <b>", false), Width("3 < 4 <3 <b>"));
        Assert.Equal(Width("<size=x>", false), Width("<size=x>"));
    });

    [Fact]
    public void A_text_that_is_too_wide_gets_narrower_letters_then_an_ellipsis() => Offscreen.Do(_ =>
    {
        var block = new TextBlock { Text = "一二三四五六七八九十", Size = 40, Cut = true, MaxWidth = 360 };
        // Ten characters need 400, so narrowing them to nine tenths is enough and none is lost.
        Assert.InRange(block.Measure().X, 350, 360.1f);
        Assert.Equal(10, Letters(block));
        block.MaxWidth = 210;
        Assert.InRange(block.Measure().X, 200, 210);
        Assert.Equal(6, Letters(block));
        block.MinWidthScale = 1;
        // Without narrowing, 210 has room for five characters of 40.
        Assert.Equal(5, Letters(block));
        (block.MaxWidth, block.MaxHeight) = (160, 116);
        // Four characters per line and two lines of 58 fit into 160 by 116.
        Assert.Equal(8, Letters(block));
        Assert.Equal(2 * 58, block.Measure().Y);
        block.Text = "";
        // An empty text keeps the height of one line.
        Assert.Equal(new(0, 58), block.Measure());
    });

    [Theory]
    [InlineData("12,345,678", true)]
    [InlineData("Lv.12345678", true)]
    [InlineData("月夜の話12345678", false)]
    public void A_number_is_neither_cut_nor_broken_but_gets_smaller(string text, bool whole) => Offscreen.Do(_ =>
    {
        foreach (var cut in new[] { true, false })
        {
            var block = new TextBlock { Text = text, Size = 40, Cut = cut, MaxWidth = 90, MaxHeight = 50 };
            Assert.InRange(block.Measure().X, 1, 90.1f);
            Assert.Equal(whole, Letters(block) == text.Length);
        }
    });

    [Fact]
    public void A_typewriter_shows_letters_at_their_final_places() => Offscreen.Do(_ =>
    {
        var block = new TextBlock { Text = "<size=30>一</size>二\n三四", Size = 40, Rich = true, Align = TextAlign.Right };
        var whole = block.Measure();
        for (var i = 0; i <= 5; i++)
        {
            block.VisibleCharacters = i;
            Assert.Equal(whole, block.Measure());
            // The line break uses up one visible character but draws nothing, so from 3 on the
            // count is one behind.
            Assert.Equal(i < 3 ? i : i - 1, Letters(block));
        }
    });

    /// <summary>Returns how many characters are drawn.</summary>
    static int Letters(TextBlock block)
    {
        var letters = 0;
        Offscreen.Do(canvas =>
        {
            block.Draw(canvas.Begin(), Matrix3x2.Identity, Color.White);
            canvas.End();
            // Each character is drawn as a quad of four corners, and the cost is read after the
            // frame has ended.
            letters = canvas.Batch.Cost.Corners / 4;
        });
        return letters;
    }
}
