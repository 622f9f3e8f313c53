/*
 * Feeds short scenario texts to TextToTableConverter and compares the comma-separated rows, Faults
 * and Notes that come out. Read cuts a text into lines, and Rows drops the scene's row at the
 * front, so that the tests of single words compare just what the word adds. The last test goes
 * through EditorStage and its editor instead, since it is about the table as a stored file.
 */
using MirelQuorin.Stories.Editor;

namespace MirelQuorin.Tests;

public class TemplateTests
{
    /// <summary>
    /// The number after scenestate counts the groups of five fields that follow. Here it is 1, for
    /// the background alone; a speaker makes it 2.
    /// </summary>
    const string Nobody = "20,0,0,scenestate,1,3,background,背景,,0";

    static TextToTableConverter Read(string text) => new(text.Split('\n'));

    /// <summary>The commands that a text is turned into, without the row of the scene.</summary>
    static IEnumerable<string> Rows(string text) => Read(text).Rows.Skip(1);

    /// <summary>
    /// The speaker gets into the scene's row by standing between the &amp;&amp; lines. The first
    /// change_color lasts 0 seconds and the one from 表示 lasts 0.3, so the speaker is there from the
    /// start but is shown later.
    /// </summary>
    [Fact]
    public void A_speaker_belongs_to_the_scene_and_appears_when_the_text_says_so() => Assert.Equal(
    [
        "20,0,0,scenestate,2,0,chara0,ティルネ,31/01/x/,0,3,background,背景,,0",
        "6,0,0,change_color,chara0,0,0,1,1,1,1,1,1,1,0,1",
        "6,0,0,change_color,chara0,0,0.3,1,1,1,0,1,1,1,1,1",
        "21,1,0,message,ティルネ,上|下|,50,50,1,1",
    ], Read("キャラクター画像パス設定,ティルネ,31/01/x/\n&&\nティルネ\n&&\n表示,ティルネ\n%%\n上\n下\n%%").Rows);

    [Fact]
    public void An_empty_text_becomes_an_empty_scene() => Assert.Equal([Nobody], Read("").Rows);

    [Fact]
    public void Characters_who_face_each_other_have_sides()
    {
        // 誰か has a side but isn't named between the && lines, so the scene's row leaves it out.
        // The voice setting adds an entry of its own, which makes three with ロズ and the
        // background.
        var template = Read("キャラクター顔画面設定,ロズ,右\nキャラクター顔画面設定,誰か,左\nボイスID設定,カガロ,CS\n&&\nロズ\n&&\n画像変更,ロズ,40/story/tea/_s");
        Assert.Equal("20,0,0,scenestate,3,2,FaceToFaceRightChara,シナリオボイス,,0,2,FaceToFaceRightChara,ロズ,,0,3,background,背景,,0", template.Rows[0]);
        Assert.Equal("6,0,0,change_color,FaceToFaceRightChara1,0,0,1,1,1,1,1,1,1,0,1", template.Rows[2]);
        // The path 40/story/tea/_s is taken apart, and its third part comes first in the row.
        Assert.Equal("3,0,0,image_change,ロズ,tea,40,story,_s", template.Rows[^1]);
    }

    /// <summary>
    /// An answer without a label gets 0 and empty fields, and a choice without answers is still a
    /// row. A comma within speech becomes a full-width one, as a plain comma would begin a new
    /// field.
    /// </summary>
    [Theory]
    [InlineData("会話選択\nはい,yes\nいいえ,\n会話選択終了", "16,1,0,branch,2,はい,1,yes,1,1,いいえ,0,,,1")]
    [InlineData("会話選択\n会話選択終了", "16,1,0,branch,0")]
    [InlineData("分岐判定,yes", "15,0,0,label_cmp,yes,2,1")]
    [InlineData("BGM停止,x,y", "12,0,0,bgm_stop,1,0,-1")]
    [InlineData("移動,背景,-300", "4,0,0,position_move,background,0,0,-300,0,0,0")]
    [InlineData("%%no_voice\nしずか\n%%no_voice", "21,1,0,message,,しずか|,50,50,1,0")]
    [InlineData("%%\nはい、,そう\n%%", "21,1,0,message,,はい、，そう|,50,50,1,1")]
    public void A_word_becomes_its_row(string text, string row) => Assert.Equal([row], Rows(text));

    [Fact]
    public void Flashes_and_fades_become_several_rows()
    {
        // The time is written anew as a number, so 0.50 turns into 0.5.
        var flash = Rows("フラッシュエフェクト,0.50").ToList();
        Assert.Equal(17, flash.Count);
        Assert.Equal("8,0,0,force_wait,0.5", flash[^1]);
        Assert.Equal("6,0,0,effect_color_black,effect_black_image_obj,0,0.5,0,0,0,0,0,0,0,1,1", Rows("黒フェード画像変更,背景,40/story/road/").ElementAt(1));
        Assert.Equal(8, Rows("黒フェード画像変更,背景,40/story/road/").Count());
    }

    /// <summary>The message names the line, and the lines around it are still understood.</summary>
    [Theory]
    [InlineData("移動,背景", 1)]
    [InlineData("表示,背景\nフラッシュエフェクト,x", 2)]
    [InlineData("移動,背景,遠く", 1)]
    [InlineData("画像変更,背景,tea", 1)]
    [InlineData("会話選択\nはい\n会話選択終了", 2)]
    [InlineData("\n%%\n閉じない", 2)]
    [InlineData("ボイスID設定,a,1\nボイスID設定,a,2", 2)]
    public void A_wrong_line_is_reported_with_its_number(string text, int line)
    {
        // The correct line at the end shows that reading goes on after a fault. This holds even
        // for speech that isn't closed, which is reported at the line where it begins.
        var template = Read(text + "\nBGM停止");
        Assert.StartsWith($"{line}行目：", Assert.Single(template.Faults));
        Assert.Contains("12,0,0,bgm_stop,1,0,-1", template.Rows);
    }

    /// <summary>An unknown word may be a comment, so the table is still made.</summary>
    [Fact]
    public void An_unknown_word_outside_of_speech_is_reported()
    {
        var template = Read("表事,背景\nボイスID設定,a,1\n\n&&\nロズ\n&&\n%%\n表事\n%%\n会話選択\nはい,yes\n会話選択終了\n移動 ,背景,3");
        Assert.Equal(["1行目：「表事」は、何もしません", "13行目：「移動 」は、何もしません"], template.Notes);
        Assert.Empty(template.Faults);
    }

    [Fact]
    public void A_damaged_template_replaces_no_table() => EditorStage.Play(stage =>
    {
        stage.Write("a.txt", "表示,背景");
        stage.Editor.CSVLoadAndCreateTemplateFile("a.txt");
        var good = stage.Read("a.csv");
        Assert.Equal([Nobody, "6,0,0,change_color,background,0,0.3,1,1,1,0,1,1,1,1,1"], good.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries));
        // The byte 0xEF begins the UTF-8 byte order mark, so the table has to be stored with it.
        Assert.Equal(0xef, stage["a.csv"]![0]);
        // Without a distance this line is a fault, so the table of the first run has to stay as it
        // was.
        stage.Write("a.txt", "移動,背景");
        stage.Editor.CSVLoadAndCreateTemplateFile("a.txt");
        Assert.Equal(good, stage.Read("a.csv"));
    });
}
