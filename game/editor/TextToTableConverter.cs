/*
 * Builds the rows of a script table from a plain text; creating the object does all the work, and
 * the results are then read from Rows, Faults and Notes. CollectCharacters first goes through the
 * lines for speakers and settings, SetScene writes the scene from them, and RowWriter reads the
 * lines once more for messages, choices and keywords. This order matters: the scene row precedes
 * the others, and keywords look up their targets among the objects that SetScene has registered. A
 * faulty line doesn't stop the conversion, so one run can report several faults.
 */
using System.Globalization;
using static MirelQuorin.Stories.SCENE_STATE_TYPE_ID;

namespace MirelQuorin.Stories.Editor;

/// <summary>
/// Converts a writer's text to the rows of a table. The text holds what is said as the player will read it, and keywords for everything else. All
/// characters are invisible until their first 表示.
/// </summary>
public sealed class TextToTableConverter
{
    const string Background = "背景", Left = "左", Right = "右";
    const string Name = "&&", Message = "%%", SilentMessage = "%%no_voice", Choice = "会話選択", ChoiceEnd = "会話選択終了";
    const string Black = "effect_black_image_obj", White = "effect_flash_image_obj";

    readonly List<string> cast = [];
    readonly Dictionary<string, string> sides = [], pictures = [], voices = [];
    /// <summary>The objects of the scene, and the character that each of them shows.</summary>
    readonly List<(string Object, string Character)> objects = [];
    /// <summary>
    /// Becomes true with the first side setting and stays so. It is final only after the first
    /// pass, before which no object name may be chosen.
    /// </summary>
    bool isFaceToFace;
    /// <summary>
    /// The index of the line being converted, from 0. RowWriter moves it too, so that faults raised
    /// in shared methods get the right number.
    /// </summary>
    int line;

    public List<string> Rows { get; } = [];

    /// <summary>What couldn't be converted, with line numbers. Everything else is in <see cref="Rows"/>.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>What was changed or ignored, with line numbers.</summary>
    public List<string> Notes { get; } = [];

    public TextToTableConverter(IReadOnlyList<string> lines)
    {
        for (line = 0; line < lines.Count; line++) CollectCharacters(lines[line]);
        SetScene();
        new RowWriter(this).Read(lines);
    }

    void Fault(string what) => Faults.Add($"{line + 1}行目：{what}");

    /// <summary>Replaces commas, which a cell can't hold.</summary>
    string Cell(string text)
    {
        // Text without a comma passes through unchanged and without a note.
        if (!text.Contains(',')) return text;
        Notes.Add($"{line + 1}行目：「,」を「，」にしました");
        return text.Replace(',', '，');
    }

    void Add(params object[] cells)
    {
        // The invariant culture keeps regional settings out of the table. A row that the check
        // refuses becomes a fault and is missing from Rows.
        var row = string.Join(',', cells.Select(cell => Convert.ToString(cell, CultureInfo.InvariantCulture)));
        // Check the row now: an error found later in the table couldn't name the line of the writer's text.
        if (ScriptTable.ReadLine(row.Split(','), out var fault) == null) Fault(fault!);
        else Rows.Add(row);
    }

    /// <summary>The current speaker. The name stands between two marks.</summary>
    sealed class Speaker
    {
        bool inside;
        public string Name { get; private set; } = "";

        /// <summary>True when a name is complete.</summary>
        public bool ReadLine(string text)
        {
            if (text != TextToTableConverter.Name)
            {
                // Overwrites rather than appends: of several lines between the marks, the last is
                // the name.
                if (inside) Name = text;
                return false;
            }
            inside = !inside;
            if (inside) Name = "";
            // True only at the closing mark, so a name is reported once for each pair of marks,
            // and not at all if nothing stood between them.
            return !inside && Name != "";
        }

        public bool IsOpen => inside;
    }

    readonly Speaker firstPassSpeaker = new();

    void CollectCharacters(string text)
    {
        // The cast keeps the order in which names first appear, and that order gives the objects
        // their numbers.
        if (firstPassSpeaker.ReadLine(text)) Join(firstPassSpeaker.Name);
        var cells = text.Split(',');
        if (SettingsOf(cells[0]) is not { } settings) return;
        // TryAdd doesn't overwrite, so the earlier of two settings for a name wins and the later
        // one is reported.
        if (cells.Length < 3) Fault("名前と設定が足りません");
        else if (!settings.TryAdd(cells[1], cells[2])) Fault($"「{cells[1]}」は、もう設定されています");
        isFaceToFace |= settings == sides;
        if (settings != voices) return;
        // A voice setting brings in the scenario voice as a member of the cast, on the right
        // unless a side was set for it before.
        Join(ScriptDataManager.SCENARIO_VOICE_NAME);
        sides.TryAdd(ScriptDataManager.SCENARIO_VOICE_NAME, Right);
    }

    Dictionary<string, string>? SettingsOf(string word) => word switch
    {
        "キャラクター顔画面設定" => sides,
        "キャラクター画像パス設定" => pictures,
        "ボイスID設定" => voices,
        _ => null,
    };

    void Join(string name)
    {
        if (!cast.Contains(name)) cast.Add(name);
    }

    void SetScene()
    {
        line = 0;
        var entries = new List<object>();
        for (var i = 0; i < cast.Count; i++)
        {
            var (name, side) = (cast[i], sides.GetValueOrDefault(cast[i]));
            // In the face-to-face view a character needs 左 or 右 as its side. Others get no entry
            // and no object, so keywords that look them up find nothing.
            var (type, thing) = !isFaceToFace ? (CHARA, $"chara{i}")
                : side == Right ? (FACE_TO_FACE_CHARA_RIGHT, "FaceToFaceRightChara")
                : side == Left ? (FACE_TO_FACE_CHARA_LEFT, "FaceToFaceLeftChara") : (MESSAGE_OBJECT, "");
            if (thing == "") continue;
            // Five cells for each character, a number on which the division below depends. A
            // missing picture becomes an empty cell and a missing voice 0.
            entries.AddRange([(int)type, thing, Cell(name), pictures.GetValueOrDefault(name, ""), voices.GetValueOrDefault(name, "0")]);
            // The index keeps characters on the same side apart: the first and third of the cast,
            // both on the right, are FaceToFaceRightChara0 and FaceToFaceRightChara2.
            objects.Add((isFaceToFace ? $"{thing}{i}" : thing, name));
        }
        objects.Add(("background", Background));
        // With three characters the count is 15 / 5 + 1 = 4, the last being the background, which
        // is in the scene even if the cast is empty.
        Add([20, 0, 0, "scenestate", entries.Count / 5 + 1, .. entries, (int)BACK_GROUND, "background", Background, "", "0"]);
        // Going from opacity 1 to 0 in 0 seconds hides each character until a keyword shows it.
        foreach (var name in cast)
            if (name != Background && ObjectOf(name) is { Length: > 0 } thing) AddFade("change_color", thing, "0", 1, 0, 1);
    }

    string ObjectOf(string name) => objects.Find(thing => thing.Character == name).Object ?? "";

    /// <summary>Changes the opacity of an object.</summary>
    void AddFade(string about, string thing, string seconds, int from, int to, int light) =>
        Add(6, 0, 0, about, thing, 0, seconds, light, light, light, from, light, light, light, to, 1);

    /// <summary>Reads the text a second time, when all characters of the scene are known.</summary>
    sealed class RowWriter(TextToTableConverter converter)
    {
        readonly Speaker speaker = new();
        readonly List<object> choices = [];
        string message = "";
        int? choiceAt, messageAt;

        public void Read(IReadOnlyList<string> lines)
        {
            for (converter.line = 0; converter.line < lines.Count; converter.line++) Read(lines[converter.line]);
            // If a mark isn't closed, the lines after it were converted wrongly or not at all.
            foreach (var (at, mark) in new[] { (messageAt, Message), (choiceAt, Choice) })
                if (at is { } open)
                {
                    // By now the counter is past the end, so it is set back to where the mark was
                    // opened.
                    converter.line = open;
                    converter.Fault($"「{mark}」が閉じていません");
                }
            converter.line = lines.Count - 1;
            if (speaker.IsOpen) converter.Fault($"「{Name}」が閉じていません");
        }

        void Read(string text)
        {
            if (text == ChoiceEnd)
            {
                // Each choice has put five cells into the list, so ten cells are two choices.
                converter.Add([16, 1, 0, "branch", choices.Count / 5, .. choices]);
                choices.Clear();
                choiceAt = null;
            }
            else if (choiceAt != null) Choose(text);
            if (text == Choice)
            {
                // A new opening mark drops the choices collected so far and starts again from this
                // line.
                choices.Clear();
                choiceAt = converter.line;
            }
            var stands = text is Name or Message or SilentMessage or Choice or ChoiceEnd || speaker.IsOpen || messageAt != null || choiceAt != null;
            // The conversion is tried on each line, even within a message, and only lines without
            // any use are noted.
            if (!converter.ConvertKeyword(text.Split(',')) && !stands) converter.NoteIgnoredLine(text);
            speaker.ReadLine(text);
            // Text outside a message adds nothing. Inside, every line ends with a bar, the last
            // one included.
            if (text is not (Message or SilentMessage)) message += messageAt == null ? "" : text + "|";
            else if (messageAt == null) (message, messageAt) = ("", converter.line);
            else
            {
                // The speaker is the one current at the closing mark and stays for later messages
                // until a new name is opened. The last cell depends on the closing mark alone.
                converter.Add(21, 1, 0, "message", converter.Cell(speaker.Name), converter.Cell(message), 50, 50, 1, text == Message ? 1 : 0);
                messageAt = null;
            }
        }

        /// <summary>The last comma separates the text of the choice from its label.</summary>
        void Choose(string text)
        {
            // Splitting at the last comma lets the words have commas of their own: A,B,C gives the
            // words A，B and the label C.
            if (text.LastIndexOf(',') is not (>= 0 and var comma))
            {
                converter.Fault("選択肢は「言葉,ラベル」と書きます");
                return;
            }
            var (words, label) = (converter.Cell(text[..comma]), text[(comma + 1)..]);
            // The second cell tells whether there is a label. Empty cells fill the form without
            // one, so that both have the same length.
            choices.AddRange(label != "" ? [words, 1, label, 1, 1] : [words, 0, "", "", 1]);
        }
    }

    /// <summary>Notes a line that has no effect. It may be a remark or a misspelt keyword.</summary>
    void NoteIgnoredLine(string text)
    {
        // Only the first cell is quoted in the note, since a misspelt keyword would stand there.
        var word = text.Split(',')[0];
        if (text.Trim() != "" && SettingsOf(word) == null) Notes.Add($"{line + 1}行目：「{word}」は、何もしません");
    }

    /// <summary>Converts a line that begins with a keyword. Returns false if it doesn't begin with one.</summary>
    bool ConvertKeyword(string[] cells)
    {
        // Keywords must match exactly, without spaces around them. -1 marks a line that begins
        // with none.
        var needed = cells[0] switch
        {
            "BGM停止" => 0,
            "分岐判定" or "分岐終了" or "表示" or "非表示" or "フラッシュエフェクト" => 1,
            "ボイスカウント変更" or "SE再生" or "BGM再生" or "移動" or "黒フェード画像変更" or "画像変更" => 2,
            "ボイス再生" => 3,
            _ => -1,
        };
        if (needed < 0) return false;
        if (cells.Length <= needed)
        {
            // For 移動 alone the length is 1 and 2 are needed, so 2 + 1 - 1 = 2 are reported as
            // missing.
            Fault($"「{cells[0]}」には、あと{needed + 1 - cells.Length}つ要ります");
            return true;
        }
        // Keywords that need fewer cells may lack these, so they default to empty strings.
        var (first, second) = (cells.ElementAtOrDefault(1) ?? "", cells.ElementAtOrDefault(2) ?? "");
        switch (cells[0])
        {
            case "分岐判定": Add(15, 0, 0, "label_cmp", first, 2, 1); break;
            case "分岐終了": Add(14, 0, 0, "label_end", first); break;
            case "ボイス再生": Add(12, 0, 0, "voice_play", first, second, cells[3]); break;
            case "ボイスカウント変更": Add(22, 0, 0, "chara_voice_count_change", first, second); break;
            case "SE再生": Add(12, 0, 0, "se_play", 2, first, second); break;
            case "BGM再生": Add(12, 0, 0, "bgm_play", 1, first, second); break;
            case "BGM停止": Add(12, 0, 0, "bgm_stop", 1, "0", -1); break;
            case "表示": AddFade("change_color", Target(first), "0.3", 0, 1, 1); break;
            case "非表示": AddFade("change_color", Target(first), "0.3", 1, 0, 1); break;
            case "移動": Add(4, 0, 0, "position_move", Target(first), 0, 0, second, 0, 0, 0); break;
            case "フラッシュエフェクト": AddFlashes(first); break;
            case "黒フェード画像変更": ChangeInTheDark(first, second); break;
            case "画像変更": ChangePicture(first, second); break;
        }
        return true;
    }

    string Target(string name)
    {
        // The lookup can fail for a misspelt name or for a character left out of the scene. Both
        // give a note and an empty target.
        var thing = ObjectOf(name);
        if (thing == "") Notes.Add($"{line + 1}行目：「{name}」は、この場面にいません");
        return thing;
    }

    void AddBlankPicture(string name) => Add(2, 0, 0, name, 0, 0, 1, 100, "", "", "", "");
    void AddWait(string seconds) => Add(8, 0, 0, "force_wait", seconds);
    void AddRemoval(string name) => Add(7, 0, 0, "delete_order", name);

    void AddFlashes(string text)
    {
        // Parsing doesn't depend on regional settings, so 0.5 is read the same everywhere. NaN and
        // infinity parse as well and are refused here.
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number))
        {
            Fault($"「{text}」は、秒数ではありません");
            return;
        }
        var seconds = number.ToString("G7", CultureInfo.InvariantCulture);
        // Each round creates and removes its own white picture, so none is left over after the
        // third.
        for (var i = 0; i < 3; i++)
        {
            AddBlankPicture(White);
            AddFade("effect_color_black", White, seconds, 0, 1, 1);
            AddWait(seconds);
            AddFade("effect_color_black", White, seconds, 1, 0, 1);
            AddRemoval(White);
            if (i > 0) AddWait(seconds);
        }
    }

    void ChangeInTheDark(string name, string path)
    {
        // ChangePicture makes the same check, but only after the black picture and its fade would
        // already be in the rows.
        if (!IsPicture(path)) return;
        AddBlankPicture(Black);
        AddFade("effect_color_black", Black, "0.5", 0, 1, 0);
        // The wait outlasts the fade of 0.5 before it, as the 0.5 below outlasts the fade of 0.3,
        // so neither is cut short.
        AddWait("0.8");
        ChangePicture(name, path);
        // The picture is made fully visible while the screen is black, so a character that was
        // hidden appears with its new picture.
        AddFade("change_color", PictureTarget(name), "0", 0, 1, 1);
        AddFade("effect_color_black", Black, "0.3", 1, 0, 0);
        AddWait("0.5");
        AddRemoval(Black);
    }

    bool IsPicture(string path)
    {
        if (path.Split('/').Length >= 4) return true;
        Fault($"「{path}」は、「種類/フォルダ/名前/末尾」ではありません");
        return false;
    }

    /// <summary>In the face-to-face view the story finds pictures by the names of their characters.</summary>
    string PictureTarget(string name) => isFaceToFace && name != Background ? name : Target(name);

    void ChangePicture(string name, string path)
    {
        if (!IsPicture(path)) return;
        var parts = path.Split('/');
        // The third part of the path comes first in the row: A/B/C/D gives C, A, B, D.
        Add(3, 0, 0, "image_change", PictureTarget(name), parts[2], parts[0], parts[1], parts[3]);
    }
}
