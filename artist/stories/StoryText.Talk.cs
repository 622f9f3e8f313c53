using MirelQuorin.Stories;

namespace MirelQuorin.Artist.Stories;

// Spoken lines, choices and notes.
public sealed partial class StoryText
{
    const int LettersASecond = 30, Font = 40;

    /// <summary>Capacity of windows and buttons.</summary>
    const int LinesOfWindow = 2, LettersOfLine = 30, LettersOfLineBetweenFaces = 16, LettersOfChoice = 10;

    /// <summary>All labels that a choice or a note can have set so far.</summary>
    readonly HashSet<string> labels = [];

    /// <summary>The open "if" blocks, each with the number of voices before it.</summary>
    readonly Stack<(string Label, int Voices)> blocks = new();

    /// <summary>Adds a spoken line: "ティルネ smile　……". The speaker is lit and shows the mood.</summary>
    void AddLine(string speaker, string text)
    {
        var parts = speaker.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length is 0 or > 2) throw new FormatException($"\"{speaker}\" can't be a name and a mood");
        var lines = text.Split('\n');
        var room = faceToFace ? LettersOfLineBetweenFaces : LettersOfLine;
        if (lines.Length > LinesOfWindow || lines.Any(line => line.Length > room))
            throw new FormatException($"a window holds {LinesOfWindow} lines of {room} letters");
        var name = parts[0] == "―" ? "" : parts[0];
        if (parts.Length == 2) ShowMood(name, parts[1]);
        if (faceToFace && !faces.Contains(name)) throw new FormatException($"{name} has no window");
        Focus(name);
        var voice = Role.Find(name)?.Voice ?? name;
        var heard = Speaker.Find(voice) != null;
        if (heard) Voices.Add((voice, Spoken(text)));
        AddCommand(new TextAllChangeData
        {
            _changeCharaName = name, _message = text, _speed = LettersASecond, _fontSize = Font, _addLog = 1, _voicePlay = heard ? 1 : 0,
        }, "message", true);
    }

    /// <summary>
    /// Returns the part of a line that is spoken. The language is invented, so the beginning is enough, and
    /// it doesn't continue into the next line when somebody reads fast.
    /// </summary>
    static string Spoken(string text)
    {
        const int enough = 5;
        text = text.Replace("\n", "");
        var end = text.IndexOfAny(['、', '。', '！', '？'], Math.Min(enough, text.Length));
        return end < 0 ? text : text[..(end + 1)];
    }

    /// <summary>Adds a choice. Each line has the label that notes it, a wide space, and the text for the player.</summary>
    void Choice(Arguments args)
    {
        var choices = args.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(WideSpace, 2)).ToList();
        if (choices.Count == 0 || choices.Any(choice => choice.Length < 2))
            throw new FormatException("each choice needs a label, a wide space and a text");
        if (choices.Any(choice => choice[1].Trim(WideSpace).Length > LettersOfChoice))
            throw new FormatException($"a choice holds {LettersOfChoice} letters");
        labels.UnionWith(choices.Select(choice => choice[0].Trim()));
        AddCommand(new BranchMessageData
        {
            _branchList = [.. choices.Select(choice => new BranchMessagePanelData
            {
                _labelName = choice[0].Trim(), _message = choice[1].Trim(WideSpace), _isSetLabel = 1, _labelValue = 1, _addOrSet = 1,
            })],
        }, "choice", true);
    }

    void Note(Arguments args) => Label(args, 1);
    void Add(Arguments args) => Label(args, 0);

    void Label(Arguments args, int set)
    {
        var label = args.Next("the label");
        labels.Add(label);
        AddCommand(new LabelSetData { _labelName = label, _labelValue = (int)args.NextNumber(1), _setOrAdd = set });
    }

    /// <summary>Starts a block that is played only under a condition, up to its "end": "if baker", "if courage > 2".</summary>
    void If(Arguments args)
    {
        var label = args.Next("the label");
        if (!labels.Contains(label)) throw new FormatException($"nothing before has noted {label}");
        var comparison = args.NextOrNull() switch
        {
            null or "=" => LabelComparisonData.STATE_OPERATOR.EQUAL,
            ">" => LabelComparisonData.STATE_OPERATOR.BIGGER,
            "<" => LabelComparisonData.STATE_OPERATOR.SMALLER,
            var other => throw new FormatException($"{other} is none of = > <"),
        };
        // If the condition isn't met, the game continues after the next end with the same label.
        if (blocks.Any(block => block.Label == label)) throw new FormatException($"\"if {label}\" can't stand within itself");
        blocks.Push((label, Voices.Count));
        AddCommand(new LabelComparisonData { _labelName = label, _labelComparison = (int)comparison, _labelValue = (int)args.NextNumber(1) });
    }

    void End()
    {
        if (!blocks.TryPop(out var block)) throw new FormatException("there is no if for this end");
        AddCommand(new LabelEndData { _labelName = block.Label });
        // The last speaker depends on whether the block was played.
        speaker = null;
        // If the block was skipped, its voices haven't been counted.
        if (Voices.Count > block.Voices) CountVoices(Voices.Count + 1);
    }

    void VoiceNumber(Arguments args) => CountVoices((int)args.NextNumber(1));

    void CountVoices(int next) =>
        AddCommand(new SoundVoiceCountChangeData { _charaName = ScriptDataManager.SCENARIO_VOICE_NAME, _charaSetCount = next });

    void Music(Arguments args) => Sound(args, SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM_STORY);
    void Sound(Arguments args) => Sound(args, SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM);

    /// <summary>Plays a sound. Sounds of the stage have names, all others only numbers.</summary>
    void Sound(Arguments args, SoundManager.PlayType channel, string sheet)
    {
        var name = args.Peek;
        if (channel == SoundManager.PlayType.SE && Array.Find(Effects.ByCueSheet[SoundConstants.CUESHEET_STAGE], effect => effect.Name == name) is { } effect)
        {
            args.NextOrNull();
            AddCommand(new SoundPlayData { _TypeID = (int)channel, _cueSheetName = SoundConstants.CUESHEET_STAGE, _cueID = effect.Cue });
            return;
        }
        sheet = args.TakeNamed("sheet", sheet);
        AddCommand(new SoundPlayData
        {
            _TypeID = (int)channel,
            _cueSheetName = sheet,
            _cueID = args.Next("the number of the sound") switch
            {
                "stop" => SoundConstants.STORY_SCRIPT_CONTROL_SOUND_STOP,
                "pause" => SoundConstants.STORY_SCRIPT_CONTROL_SOUND_PAUSE_ON,
                "resume" => SoundConstants.STORY_SCRIPT_CONTROL_SOUND_PAUSE_OFF,
                var number => int.TryParse(number, out var cue) && SoundWork.Has(sheet, cue)
                    ? cue : throw new FormatException($"{sheet} has no sound {number}"),
            },
        });
    }

    void Wait(Arguments args) => AddCommand(new ForceWaitData { _waitTime = args.NextNumber(1) }, waits: true);

    /// <summary>Waits for a tap without showing text.</summary>
    void Tap()
    {
        if (Commands.Count > 0) Commands[^1]._clickFlag = 1;
    }
}
