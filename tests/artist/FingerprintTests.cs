/*
 * Tests which changes in a drawing alter its fingerprint and which do not. Small nested classes
 * and lambdas serve as drawings: Changes pairs those whose fingerprints must differ, and another
 * test compares pairs that must agree. The remaining tests check what Sources finds for a text
 * that names a colour or a file, and that no two real works share a fingerprint. A new kind of
 * dependency needs a row in Changes, or nothing shows that the fingerprint notices it.
 */
using System.Text.Json;
using MirelQuorin.Artist;

namespace MirelQuorin.Tests.Artist;

/// <summary>
/// A picture is drawn again when any code that its drawing can reach has changed. The two drawings of each pair differ only in code that is called far below.
/// </summary>
public class FingerprintTests
{
    /// <summary>
    /// Serves in two comparisons: Renamed must have the same fingerprint, HelpersHelper another.
    /// </summary>
    static class Plain
    {
        public static void Draw(string folder) => Middle(folder);
        static void Middle(string folder) => Deep(folder.Length);
        static int Deep(int size) => size * 3;
    }

    /// <summary>Does the same under other names, beside a method that is never called.</summary>
    static class Renamed
    {
        public static void Paint(string into) => Between(into);
        static void Between(string into) => Below(into.Length);
        static int Below(int wide) => wide * 3;
        public static int Neighbour() => 5;
    }

    /// <summary>
    /// Reaches the number 3 through an object held in a record. The record and its property are
    /// named alike in RenamedInRecord, since the ToString that C# generates for a record contains
    /// these names as text.
    /// </summary>
    static class InRecord
    {
        sealed class Content
        {
            readonly int size = 3;
            public int Double() => 2 * size;
        }

        sealed record Box(Content Content);

        public static void Draw(string folder) => new Box(new()).Content.Double();
    }

    static class RenamedInRecord
    {
        sealed class Content
        {
            readonly int width = 3;
            public int Twice() => 2 * width;
        }

        sealed record Box(Content Content);

        public static void Draw(string folder) => new Box(new()).Content.Twice();
    }

    static class HelpersHelper
    {
        public static void Draw(string folder) => Middle(folder);
        static void Middle(string folder) => Deep(folder.Length);
        /// <summary>
        /// The 4 is the only difference in behaviour from Plain, two calls below Draw.
        /// </summary>
        static int Deep(int size) => size * 4;
    }

    /// <summary>
    /// Cut sees only this type, so which Edge will run shows only in the constructor call that the
    /// drawing makes.
    /// </summary>
    abstract class Shape
    {
        public abstract int Edge();
    }

    sealed class Round : Shape
    {
        public override int Edge() => 1;
    }

    sealed class Jagged : Shape
    {
        public override int Edge() => 2;
    }

    static class Narrow
    {
        static readonly int[] widths = [1, 2, 3, 4];
        public static void Draw(string folder) => widths[0] = folder.Length;
    }

    static class Broad
    {
        /// <summary>
        /// Only the last number differs from Narrow. The table is filled by the static initializer,
        /// outside Draw, whose own code is alike in both.
        /// </summary>
        static readonly int[] widths = [1, 2, 3, 5];
        public static void Draw(string folder) => widths[0] = folder.Length;
    }

    /// <summary>
    /// Serializes to {"Bone":0}, and NewKey to {"Joint":0}. The drawing's code never mentions the
    /// property; the serializer finds it by reflection.
    /// </summary>
    sealed class OldKey
    {
        public int Bone { get; set; }
    }

    sealed class NewKey
    {
        public int Joint { get; set; }
    }

    /// <summary>
    /// Smile and Grin both have the value 0, so it is their names that make the resulting texts
    /// differ.
    /// </summary>
    enum Moods { Smile }

    enum Faces { Grin }

    static void Cut(Shape shape) => shape.Edge();
    /// <summary>
    /// Subtraction makes the order count: 1 - 2 gives "-1", 2 - 1 gives "1".
    /// </summary>
    static void Both(Func<int> first, Func<int> second) => (first() - second()).ToString();

    /// <summary>
    /// Returns the same code for every value, so two results differ only in the captured object.
    /// </summary>
    static Action<string> Holding(object held) => folder => held.Equals(folder);

    public static TheoryData<string, Action<string>, Action<string>> Changes => new()
    {
        { "a helper's helper", Plain.Draw, HelpersHelper.Draw },
        { "a method of an object that the drawing creates", _ => Cut(new Round()), _ => Cut(new Jagged()) },
        { "a table", Narrow.Draw, Broad.Draw },
        { "the order of arguments", _ => Both(() => 1, () => 2), _ => Both(() => 2, () => 1) },
        { "a property name that is only used in JSON", _ => JsonSerializer.Serialize(new OldKey()), _ => JsonSerializer.Serialize(new NewKey()) },
        { "a name that becomes a text", _ => Moods.Smile.ToString(), _ => Faces.Grin.ToString() },
        { "a colour name", _ => Tint.Hex("#gold"), _ => Tint.Hex("#wheat") },
        { "a captured value", Holding(1), Holding(2) },
        { "a cell of a captured table", Holding(new List<Dictionary<string, string>> { new() { ["name"] = "a" } }),
            Holding(new List<Dictionary<string, string>> { new() { ["name"] = "b" } }) },
        { "captured code", Holding((Action<string>)Plain.Draw), Holding((Action<string>)HelpersHelper.Draw) },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void A_change_in_anything_that_is_used_changes_the_fingerprint(string what, Action<string> before, Action<string> after) =>
        Assert.True(Fingerprint.Of(before) != Fingerprint.Of(after), what);

    [Fact]
    public void Renamed_and_unrelated_members_leave_the_fingerprint_unchanged()
    {
        Assert.Equal(Fingerprint.Of(Plain.Draw), Fingerprint.Of(Renamed.Paint));
        Assert.Equal(Fingerprint.Of(InRecord.Draw), Fingerprint.Of(RenamedInRecord.Draw));
    }

    [Fact]
    public void A_path_or_a_colour_name_counts_with_its_content()
    {
        Assert.Equal("#d99f54", Sources.ReferencedContent("#gold"));
        Assert.Equal("", Sources.ReferencedContent("gold"));
        Assert.Contains(Sources.Text("things/signs.txt"), Sources.ReferencedContent("things/signs.txt"));
        // A folder brings in the text of a file inside it, while a text with a slash that names no
        // source gives nothing, as the last line shows.
        Assert.Contains(Sources.Text("sound/voices/lines/01.txt"), Sources.ReferencedContent("sound/voices/lines/"));
        Assert.Equal("", Sources.ReferencedContent("a word/like any other"));
    }

    /// <summary>An open picture can't be compared, so no work may hold one.</summary>
    [Fact]
    public void Every_work_has_a_fingerprint_of_its_own()
    {
        var works = MirelQuorin.Artist.Program.ListWorks(out var whole);
        Assert.True(whole);
        Assert.Equal(works.Count, works.Select(work => work.Fingerprint).Distinct().Count());
    }
}
