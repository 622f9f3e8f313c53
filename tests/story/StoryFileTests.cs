/*
 * Checks that story commands survive being written to bytes and read back, that their byte layout
 * stays fixed, and that broken bytes or table lines are handled as expected. Most tests start from
 * OneOfEach, which fills one command of each kind by reflection, and compare the results through
 * Describe, which turns a command into text. The fillings are the same on each call, so separately
 * made lists can be compared with each other and with recorded bytes.
 */
using System.Reflection;
using MirelQuorin.Stories;

namespace MirelQuorin.Tests;

public class StoryFileTests
{
    /// <summary>
    /// The kinds run from 0 to 22 without a gap, so a kind is also its place in OneOfEach. 23 is
    /// the first invalid one, which a test below relies on.
    /// </summary>
    static readonly int[] kinds = [.. Enumerable.Range(0, 23)];
    /// <summary>
    /// Int fields with these exact names are filled with 1 instead of a running number.
    /// </summary>
    static readonly string[] switches = ["_additivemode", "_loop", "_movieFinishDestroy", "_addOrSet", "_isSetLabel", "_cueID"];

    /// <summary>Returns a command of each kind, with a different value in each field, so that swapped fields are noticed.</summary>
    internal static List<ScriptBaseData> OneOfEach()
    {
        // The counter runs on through all commands and their nested lists. A new field in an early
        // kind therefore shifts the values of all later ones, and with them their recorded bytes.
        var next = 1;
        return [.. kinds.Select(kind => (ScriptBaseData)Fill(ScriptDataManager.GetClone(kind)))];

        List<T> Filled<T>() where T : new() => [(T)Fill(new T())];

        object Fill(object thing)
        {
            // Reflection promises no order of fields, so they are sorted by name to get the same
            // numbers each time. The current value decides the filling: a null string or a type
            // not listed stays as it is. The other strings hold a Japanese letter and a line
            // break, to test both on the way through the file.
            foreach (var field in thing.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(field => field.Name, StringComparer.Ordinal))
                field.SetValue(thing, field.GetValue(thing) switch
                {
                    int when switches.Contains(field.Name) => 1,
                    int => next++,
                    float => (float)next++,
                    bool => true,
                    string when field.Name.EndsWith("ypeID") => $"{next++}",
                    string => $"名{next++}\n",
                    List<BranchMessagePanelData> => Filled<BranchMessagePanelData>(),
                    List<SceneStateScriptChara> => Filled<SceneStateScriptChara>(),
                    List<VertexAnimationImageData.VertexWeightData> => Filled<VertexAnimationImageData.VertexWeightData>(),
                    var other => other,
                });
            return thing;
        }
    }

    /// <summary>
    /// Lists are described element by element, since their own ToString would only give the type.
    /// The three fields left out may differ after reading without failing a comparison.
    /// </summary>
    internal static string Describe(object thing) => string.Join('\n', thing.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Where(field => field.Name is not ("_id" or "_namelength" or "_filePathLength"))
        .Select(field => field.Name + ": " + (field.GetValue(thing) is System.Collections.IList list
            ? string.Join(", ", list.Cast<object>().Select(Describe)) : field.GetValue(thing))));

    /// <summary>Saving doesn't change the script, either: the writer goes on with it.</summary>
    [Fact]
    public void Every_kind_comes_back_from_its_file_as_it_was()
    {
        var written = OneOfEach();
        // Kept as text, because the same objects are described again after writing to show that it
        // didn't change them.
        var before = written.Select(Describe).ToList();
        var read = ScriptFile.Read(ScriptFile.Write(written), out var fault);
        Assert.Null(fault);
        Assert.Equal(kinds, read.Select(command => command._id));
        Assert.Equal(before, written.Select(Describe));
        Assert.Equal(before, read.Select(Describe));
    }

    [Fact]
    public void A_command_lies_in_the_file_byte_for_byte()
    {
        var label = new LabelSetData { _objectName = "ab", _clickFlag = 0, _labelName = "道", _labelValue = -2, _setOrAdd = 1 };
        // Numbers take four bytes, lowest first: kind 13 is 0D000000 and -2 is FEFFFFFF. A string
        // is its length in bytes, not letters, followed by UTF-16: "ab" has length 4, 道 has length
        // 2.
        var bytes = "0D000000 00000000 00000000 04000000 61006200 02000000 5390 FEFFFFFF 01000000";
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(ScriptFile.Write([label])));
    }

    /// <summary>Later versions of the game must still read the stories that players have downloaded or written themselves.</summary>
    [Fact]
    public void The_file_format_of_each_kind_is_unchanged() => RecordedTable.Compare("tests/story/commands.txt",
        [.. OneOfEach().Select(command => $"{command.Kind} {Convert.ToHexString(ScriptFile.Write([command]))}")]);

    [Fact]
    public void A_file_that_breaks_off_gives_what_came_before()
    {
        var whole = ScriptFile.Write(OneOfEach());
        // Each entry is the file's length after that many whole commands. A cut at any length must
        // give back the commands that end at or before it, and only a cut exactly between two
        // commands, or an empty file, is without fault.
        var ends = kinds.Select(kind => ScriptFile.Write(OneOfEach().Take(kind + 1)).Length).ToList();
        for (var length = 0; length < whole.Length; length++)
        {
            var read = ScriptFile.Read(whole[..length], out var fault);
            Assert.Equal(ends.Count(end => end <= length), read.Count);
            Assert.Equal(length == 0 || ends.Contains(length), fault == null);
        }
    }

    [Theory]
    [InlineData(4, int.MaxValue)]
    [InlineData(4, -1)]
    [InlineData(0, 23)]
    [InlineData(0, -1)]
    public void Invalid_numbers_end_the_reading_and_are_reported_with_their_place(int place, int lie)
    {
        var good = ScriptFile.Write([new DeleteOrderData { _deleteObjectName = "moon" }]);
        var bad = ScriptFile.Write([new BranchMessageData()]);
        // The last number of this command is the count of its choices.
        BitConverter.GetBytes(lie).CopyTo(bad, place == 0 ? 0 : bad.Length - place);
        var read = ScriptFile.Read([.. good, .. bad], out var fault);
        // A count of -1 still gives a command, so both come back. In the other cases only the good
        // one does, and the fault names the byte where the bad command starts, which is the length
        // of the good one.
        Assert.Equal(lie == -1 && place == 4 ? 2 : 1, read.Count);
        if (read.Count == 1) Assert.Contains($"byte {good.Length}", fault);
    }

    [Theory]
    [InlineData("14,1,1,,baker", "_clickFlag", 0)]
    [InlineData("8,0,1,,1.5", "_waitTime", 1.5f)]
    [InlineData("8,0,1,,1.5", "_clickFlag", 1)]
    [InlineData("2,0,0,black,0,0,1,100,NULL,,,", "_fileName", "")]
    [InlineData("21,1,0,message,ティルネ,上|下|,50,50,1,0", "_message", "上\n下\n")]
    [InlineData("6,0,0,x,chara0,0,0.3,1,1,1,0,1,1,1,1,1", "_nowOrFrom", true)]
    public void A_line_of_a_table_is_a_command(string line, string field, object value)
    {
        // The first cell is the kind, and the command gets the whole line, that cell included.
        var cells = line.Split(',');
        var command = ScriptDataManager.GetClone(int.Parse(cells[0]));
        command.LoadFileFromCSV(cells);
        Assert.Equal(value, command.GetType().GetField(field)!.GetValue(command));
    }

    [Fact]
    public void A_choice_without_a_label_still_takes_its_five_cells()
    {
        var choices = new BranchMessageData();
        // After the count of 2, each choice takes five cells: "はい,0,,,1" and "いいえ,1,no,3,1". The
        // label is the third. If the empty one were skipped, the second choice would start at the
        // wrong cell.
        choices.LoadFileFromCSV("16,1,0,branch,2,はい,0,,,1,いいえ,1,no,3,1".Split(','));
        Assert.Equal(["はい/", "いいえ/no"], choices._branchList.Select(choice => $"{choice._message}/{choice._labelName}"));
    }
}
