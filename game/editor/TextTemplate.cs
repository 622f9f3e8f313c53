/*
 * Turns the lines of a text into comma-separated table rows, all within the constructor. A first
 * pass gathers speakers and settings, SetScene then writes the row that sets up the scene, and a
 * nested reader goes through the same lines again to write messages, choices and keyword commands
 * in their order. The passes can't be merged, because the scene row comes first but needs the
 * speakers of the whole text. They share the line counter, from which faults and notes take their
 * numbers, and hand their rows to Add, which checks them.
 */
using System.Globalization;
using static MirelQuorin.Stories.SCENE_STATE_TYPE_ID;

namespace MirelQuorin.Stories.Editor;

/// <summary>
/// Converts a writer's text to the rows of a table. The text holds what is said as the player will read it, and keywords for everything else. All
/// characters are invisible until their first 表示.
/// </summary>
public sealed class TextTemplate
{
    const string Background = "背景", Left = "左", Right = "右";
    const string Name = "&&", Message = "%%", SilentMessage = "%%no_voice", Choice = "会話選択", ChoiceEnd = "会話選択終了";
    const string Black = "effect_black_image_obj", White = "effect_flash_image_obj";

    readonly List<string> cast = [];
    readonly Dictionary<string, string> sides = [], pictures = [], voices = [];
    /// <summary>The objects of the scene, and the character that each of them shows.</summary>
    readonly List<(string Object, string Character)> objects = [];
    /// <summary>
    /// One side setting anywhere in the text is enough to switch the whole scene to the
    /// face-to-face view.
    /// </summary>
    bool faces;
    /// <summary>
    /// Counts from 0, and the messages add 1. It must point at the line in question before a fault
    /// or note is written.
    /// </summary>
    int line;

    public List<string> Rows { get; } = [];

    /// <summary>What couldn't be converted, with line numbers. Everything else is in <see cref="Rows"/>.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>What was changed or ignored, with line numbers.</summary>
    public List<string> Notes { get; } = [];

    public TextTemplate(IReadOnlyList<string> lines)
    {
        for (line = 0; line < lines.Count; line++) Meet(lines[line]);
        SetScene();
        new Telling(this).Read(lines);
    }

    void Fault(string what) => Faults.Add($"{line + 1}行目：{what}");

    /// <summary>Replaces commas, which a cell can't hold.</summary>
    string Cell(string text)
    {
        if (!text.Contains(',')) return text;
        Notes.Add($"{line + 1}行目：「,」を「，」にしました");
        return text.Replace(',', '，');
    }

    void Add(params object[] cells)
    {
        // The row is split again at its commas for the check, so free text must go through Cell
        // first or its commas would shift the cells after them.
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
        public bool Hear(string text)
        {
            if (text != TextTemplate.Name)
            {
                // Each line between the marks replaces the name, so the last one counts.
                if (inside) Name = text;
                return false;
            }
            // The same mark opens and closes. Opening clears the old name, so two marks in a row
            // leave no speaker and return false.
            inside = !inside;
            if (inside) Name = "";
            return !inside && Name != "";
        }

        public bool IsOpen => inside;
    }

    readonly Speaker met = new();

    void Meet(string text)
    {
        // Apart from the scenario voice below, only names between marks join the cast. A character
        // that merely has settings gets no object.
        if (met.Hear(text)) Join(met.Name);
        var cells = text.Split(',');
        if (SettingsOf(cells[0]) is not { } settings) return;
        // A second setting for the same name is a fault, and the first one stays in force.
        if (cells.Length < 3) Fault("名前と設定が足りません");
        else if (!settings.TryAdd(cells[1], cells[2])) Fault($"「{cells[1]}」は、もう設定されています");
        faces |= settings == sides;
        if (settings != voices) return;
        Join(ScriptDataManager.SCENARIO_VOICE_NAME);
        // TryAdd keeps a side that an earlier line has already given to this name.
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
            // Without side settings the cast becomes chara0, chara1 and so on. With them the side
            // picks the type, and a character on neither side gets an empty name and is left out
            // of the scene.
            var (type, thing) = !faces ? (CHARA, $"chara{i}")
                : side == Right ? (FACE_TO_FACE_CHARA_RIGHT, "FaceToFaceRightChara")
                : side == Left ? (FACE_TO_FACE_CHARA_LEFT, "FaceToFaceLeftChara") : (MESSAGE_OBJECT, "");
            if (thing == "") continue;
            entries.AddRange([(int)type, thing, Cell(name), pictures.GetValueOrDefault(name, ""), voices.GetValueOrDefault(name, "0")]);
            // In the face-to-face view the stored name also carries the index in the cast: a
            // second character on the left is FaceToFaceLeftChara1 here, but has no 1 in the scene
            // row.
            objects.Add((faces ? $"{thing}{i}" : thing, name));
        }
        objects.Add(("background", Background));
        // Each entry has five cells and the background is one entry more, so two characters give
        // 10 / 5 + 1 = 3.
        Add([20, 0, 0, "scenestate", entries.Count / 5 + 1, .. entries, (int)BACK_GROUND, "background", Background, "", "0"]);
        foreach (var name in cast)
            if (name != Background && ObjectOf(name) is { Length: > 0 } thing) Color("change_color", thing, "0", 1, 0, 1);
    }

    /// <summary>
    /// If nobody matches, Find returns a default pair whose Object is null, which becomes an empty
    /// string.
    /// </summary>
    string ObjectOf(string name) => objects.Find(thing => thing.Character == name).Object ?? "";

    /// <summary>Changes the opacity of an object.</summary>
    void Color(string about, string thing, string seconds, int from, int to, int light) =>
        Add(6, 0, 0, about, thing, 0, seconds, light, light, light, from, light, light, light, to, 1);

    /// <summary>Reads the text a second time, when all characters of the scene are known.</summary>
    sealed class Telling(TextTemplate template)
    {
        readonly Speaker speaker = new();
        readonly List<object> choices = [];
        string message = "";
        int? choiceAt, messageAt;

        public void Read(IReadOnlyList<string> lines)
        {
            for (template.line = 0; template.line < lines.Count; template.line++) Read(lines[template.line]);
            // If a mark isn't closed, the lines after it were converted wrongly or not at all.
            foreach (var (at, mark) in new[] { (messageAt, Message), (choiceAt, Choice) })
                if (at is { } open)
                {
                    // The fault has to name the line of the opening mark, not the end of the text.
                    template.line = open;
                    template.Fault($"「{mark}」が閉じていません");
                }
            template.line = lines.Count - 1;
            if (speaker.IsOpen) template.Fault($"「{Name}」が閉じていません");
        }

        void Read(string text)
        {
            if (text == ChoiceEnd)
            {
                // The cells are copied into the row here, so the list can be cleared right after
                // it.
                template.Add([16, 1, 0, "branch", choices.Count / 5, .. choices]);
                choices.Clear();
                choiceAt = null;
            }
            else if (choiceAt != null) Choose(text);
            if (text == Choice)
            {
                choices.Clear();
                choiceAt = template.line;
            }
            // Lines that belong to a name, a message or a choice have a use already and must not
            // be noted as ignored.
            var stands = text is Name or Message or SilentMessage or Choice or ChoiceEnd || speaker.IsOpen || messageAt != null || choiceAt != null;
            // Obey stands first in the condition, so it runs for lines inside open marks too.
            if (!template.Obey(text.Split(',')) && !stands) template.Doubt(text);
            speaker.Hear(text);
            // Each line of a message gets a bar after it: the lines A and B become A|B|.
            if (text is not (Message or SilentMessage)) message += messageAt == null ? "" : text + "|";
            else if (messageAt == null) (message, messageAt) = ("", template.line);
            else
            {
                // The row is written at the closing mark, with the speaker known by then. That
                // mark also sets the last cell, whichever one opened the message: %% gives 1 and
                // %%no_voice gives 0.
                template.Add(21, 1, 0, "message", template.Cell(speaker.Name), template.Cell(message), 50, 50, 1, text == Message ? 1 : 0);
                messageAt = null;
            }
        }

        /// <summary>The last comma separates the text of the choice from its label.</summary>
        void Choose(string text)
        {
            if (text.LastIndexOf(',') is not (>= 0 and var comma))
            {
                template.Fault("選択肢は「言葉,ラベル」と書きます");
                return;
            }
            var (words, label) = (template.Cell(text[..comma]), text[(comma + 1)..]);
            // Both forms have five cells, on which the count in the branch row relies. A line that
            // ends in its comma has an empty label and takes the second form.
            choices.AddRange(label != "" ? [words, 1, label, 1, 1] : [words, 0, "", "", 1]);
        }
    }

    /// <summary>Notes a line that has no effect. It may be a remark or a misspelt keyword.</summary>
    void Doubt(string text)
    {
        // Settings were used up by the first pass, so they aren't reported here, and neither are
        // blank lines.
        var word = text.Split(',')[0];
        if (text.Trim() != "" && SettingsOf(word) == null) Notes.Add($"{line + 1}行目：「{word}」は、何もしません");
    }

    /// <summary>Converts a line that begins with a keyword. Returns false if it doesn't begin with one.</summary>
    bool Obey(string[] cells)
    {
        // The number of cells that must follow the keyword. Further cells are ignored.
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
            // ボイス再生 with a single cell has length 2 and needs 3, so 3 + 1 - 2 = 2 are missing. The
            // line still counts as a keyword, or it would also be noted as having no effect.
            Fault($"「{cells[0]}」には、あと{needed + 1 - cells.Length}つ要ります");
            return true;
        }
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
            case "表示": Color("change_color", Target(first), "0.3", 0, 1, 1); break;
            case "非表示": Color("change_color", Target(first), "0.3", 1, 0, 1); break;
            case "移動": Add(4, 0, 0, "position_move", Target(first), 0, 0, second, 0, 0, 0); break;
            case "フラッシュエフェクト": Flash(first); break;
            case "黒フェード画像変更": ChangeInTheDark(first, second); break;
            case "画像変更": ChangePicture(first, second); break;
        }
        return true;
    }

    string Target(string name)
    {
        // An unknown name is only noted. The empty target still goes into the row, which Add then
        // checks.
        var thing = ObjectOf(name);
        if (thing == "") Notes.Add($"{line + 1}行目：「{name}」は、この場面にいません");
        return thing;
    }

    void Sheet(string name) => Add(2, 0, 0, name, 0, 0, 1, 100, "", "", "", "");
    void Wait(string seconds) => Add(8, 0, 0, "force_wait", seconds);
    void Remove(string name) => Add(7, 0, 0, "delete_order", name);

    void Flash(string text)
    {
        // TryParse also accepts NaN and infinity, which are no usable times, hence the second
        // test.
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number))
        {
            Fault($"「{text}」は、秒数ではありません");
            return;
        }
        var seconds = number.ToString("G7", CultureInfo.InvariantCulture);
        // The first round writes five rows and the others six, as only they end with a wait: 17 in
        // all.
        for (var i = 0; i < 3; i++)
        {
            Sheet(White);
            Color("effect_color_black", White, seconds, 0, 1, 1);
            Wait(seconds);
            Color("effect_color_black", White, seconds, 1, 0, 1);
            Remove(White);
            if (i > 0) Wait(seconds);
        }
    }

    void ChangeInTheDark(string name, string path)
    {
        // Checked before the first row, so that a bad path doesn't produce a blackout without a
        // new picture.
        if (!IsPicture(path)) return;
        Sheet(Black);
        Color("effect_color_black", Black, "0.5", 0, 1, 0);
        // Longer than the fade of 0.5, so that the picture changes only when the black covers it.
        Wait("0.8");
        ChangePicture(name, path);
        Color("change_color", PictureTarget(name), "0", 0, 1, 1);
        Color("effect_color_black", Black, "0.3", 1, 0, 0);
        Wait("0.5");
        Remove(Black);
    }

    bool IsPicture(string path)
    {
        if (path.Split('/').Length >= 4) return true;
        Fault($"「{path}」は、「種類/フォルダ/名前/末尾」ではありません");
        return false;
    }

    /// <summary>In the face-to-face view the story finds pictures by the names of their characters.</summary>
    string PictureTarget(string name) => faces && name != Background ? name : Target(name);

    void ChangePicture(string name, string path)
    {
        if (!IsPicture(path)) return;
        var parts = path.Split('/');
        // The path A/B/C/D is written in the order C, A, B, D. Parts after the fourth are dropped.
        Add(3, 0, 0, "image_change", PictureTarget(name), parts[2], parts[0], parts[1], parts[3]);
    }
}
