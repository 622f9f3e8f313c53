using System.Globalization;
using MirelQuorin.Stories;

namespace MirelQuorin.Artist.Stories;

// The figures and places on the stage, and their movements.
public sealed partial class StoryText
{
    /// <summary>A figure is 950 high. Its feet are hidden behind the stage's front board.</summary>
    const int Floor = -665, Side = 578;

    /// <summary>The middle of an animal's picture when its feet are behind the board.</summary>
    const int AnimalFloor = 540 - 950 + Props.AnimalFeet - Props.AnimalHeight / 2;
    const float FigureSize = 1.105f, FadeSeconds = .3f;
    const string FigureWord = "figure ", Shade = "#a8a4acff", Backdrop = "background", Curtain = "curtain";

    /// <summary>The depth of things that are drawn over everything on the stage at that time.</summary>
    const int OnTop = 1000;

    /// <summary>
    /// All figures that may have been on the stage, and the direction in which each looks. If the story has branches, a figure may not have entered.
    /// </summary>
    readonly Dictionary<string, int> figures = [];
    readonly HashSet<string> present = [];

    /// <summary>The last costume and mood of each figure.</summary>
    readonly Dictionary<string, string> costumes = [], moods = [];
    bool open, facing;
    string? speaker;
    string[] faces = [];

    static int FloorOf(Role role) => role.Picture == null ? Floor + role.Lift : AnimalFloor;

    string NameOf(string thing) => figures.ContainsKey(thing) ? FigureWord + thing : thing;

    /// <summary>Changes the place. The first one opens the scene; for any other the light goes out and all figures leave.</summary>
    void Place(Words words)
    {
        var place = PictureOf(words.Next("the place"));
        if (!open)
        {
            Scene([], place);
            return;
        }
        Silence();
        Curtained(0, 1, .4f);
        Command(new ForceWaitData { _waitTime = .5f }, waits: true);
        foreach (var figure in figures.Keys) Command(new DeleteOrderData { _deleteObjectName = FigureWord + figure });
        present.Clear();
        Change(Backdrop, place);
        Command(new ForceWaitData { _waitTime = .2f }, waits: true);
        Curtained(1, 0, .5f);
    }

    void Window()
    {
        Scene([]);
        facing = false;
    }

    /// <summary>Shows two characters face to face, each with a window of their own. The figures on the stage leave.</summary>
    void Faces(Words words)
    {
        foreach (var name in present) Fade(name);
        present.Clear();
        faces = [words.Next("who is at the left"), words.Next("who is at the right")];
        Scene(
        [
            Facing(SCENE_STATE_TYPE_ID.FACE_TO_FACE_CHARA_LEFT, faces[0]),
            Facing(SCENE_STATE_TYPE_ID.FACE_TO_FACE_CHARA_RIGHT, faces[1]),
        ]);
        facing = true;
        // Both are visible from the beginning, even the one who only listens.
        foreach (var name in faces) Command(new TextAllChangeData { _changeCharaName = name, _speed = LettersASecond });
    }

    SceneStateScriptChara Facing(SCENE_STATE_TYPE_ID side, string name) => new()
    {
        _typeID = (int)side,
        _characterName = name,
        _charaObjectName = side.ToString(),
        _textColor = string.Join('/', Bust(name, moods.GetValueOrDefault(name) is { } mood && FigureClips.Telling.Contains(mood) ? mood : "rest")),
    };

    string[] Bust(string name, string mood) =>
        Role.Find(name) is { Picture: null } role && costumes.GetValueOrDefault(name, role.Image) is var worn && Cast.FaceToFace.Contains(worn)
            && (mood == "rest" || FigureClips.Telling.Contains(mood))
        ? [$"{(int)FileType.Unit}", role.Folder, worn + FileConstants.FILE_OPTION_STORY, "_" + mood]
        : throw new FormatException($"there is no picture of {name}, {mood}");

    /// <summary>Adds the scene. The first one also sets the background and the voices, of which a story has one each.</summary>
    void Scene(List<SceneStateScriptChara> cast, string[]? place = null)
    {
        if (!open)
        {
            cast.Add(new()
            {
                _typeID = (int)SCENE_STATE_TYPE_ID.BACK_GROUND, _charaObjectName = Backdrop, _characterName = "背景",
                _textColor = string.Join('/', place ?? []),
            });
            cast.Add(new()
            {
                _typeID = -1, _characterName = ScriptDataManager.SCENARIO_VOICE_NAME, _voiceID = SoundConstants.CUESHEET_STORY + story,
            });
        }
        open = true;
        Command(new SceneStateData { _List = cast }, "scene");
    }

    /// <summary>Lets a figure enter: "enter ティルネ left smile" from the left; "as=01000030" in another costume.</summary>
    void Enter(Words words)
    {
        var name = words.Next("who it is");
        if (Role.Find(name) is not { } role) throw new FormatException($"there is no figure of {name}");
        var (x, from) = PlaceOf(words.Maybe() ?? "center");
        var figure = FigureWord + name;
        present.Add(name);
        moods[name] = words.Peek ?? "rest";
        Command(new DeleteOrderData { _deleteObjectName = figure });
        if (role.Picture != null) Command(new ImageData
        {
            _fileTypeID = $"{(int)FileType.Background}", _subFolder = "story", _fileName = role.Picture,
            _x = (int)(x + from * 60), _y = FloorOf(role), _size = words.Named("size", 1), _depth = OnTop,
        }, figure);
        else Command(new RigData
        {
            _fileTypeID = $"{(int)FileType.Unit}", _subfolderID = role.Folder,
            _imageID = (costumes[name] = words.Named("as", role.Image)) + FileConstants.FILE_OPTION_STYLE,
            _animationName = words.Maybe() is { } mood ? Clip(role, mood) : "wait", _x = (int)(x + from * 60), _y = FloorOf(role),
            _size = words.Named("size", 1) * role.Size * FigureSize, _depth = OnTop,
        }, figure);
        // Figures are drawn looking to the left, pictures to the right.
        figures[name] = role.Picture == null ? from : -from;
        if (figures[name] < 0) Command(new ChangeScaleData { _changeObjectName = figure, _duration = 0, _scalex = -1, _scaley = 1 });
        Command(new ChangeColorData { _changeObjectName = figure, _duration = FadeSeconds, _alpha = 0, _nowOrFrom = true });
        Command(new PositionMoveData { _changeObjectName = figure, _duration = FadeSeconds, _movex = x, _movey = FloorOf(role) });
        speaker = null;
    }

    void Exit(Words words)
    {
        var name = words.Next("who it is");
        if (!present.Remove(name)) throw new FormatException($"{name} isn't there");
        Fade(name);
        speaker = null;
    }

    void Fade(string name) => Command(new ChangeColorData { _changeObjectName = FigureWord + name, _duration = FadeSeconds, _alphaTo = 0 });

    void Mood(Words words) => Look(words.Next("who it is"), words.Next("the mood"));

    void Look(string name, string mood)
    {
        if (Role.Find(name) is not { Picture: null } role) throw new FormatException($"{name} has no moods");
        moods[name] = mood;
        if (present.Contains(name))
            Command(new RigChangeAnimationData { _changeObjectName = FigureWord + name, _changeAnimationName = Clip(role, mood) });
        else if (!facing) throw new FormatException($"{name} isn't there");
        // Faces in windows take their picture from the scene when they speak the next time.
        else Change(name, Bust(name, mood));
    }

    /// <summary>Returns the clip for a mood or an action.</summary>
    static string Clip(Role role, string word) => word switch
    {
        "rest" => "wait",
        _ when role.Folder != Role.Enemy && FigureClips.Telling.Contains(word) => "wait_" + word,
        _ when FigureClips.Names.Contains(word) => word,
        _ => throw new FormatException($"{role.Name} can't look {word}"),
    };

    /// <summary>Darkens the figures that listen.</summary>
    void Focus(string name)
    {
        if (name == speaker) return;
        speaker = name;
        // If the speaker isn't on the stage, all figures there listen.
        if (figures.Count > 0) Light(name);
    }

    void Light(Words words) => Light(words.Maybe() ?? "");

    void Light(string name) => Command(new GroupChangeColorData
    {
        _changeSearchName = FigureWord, _changeSearchExceptName = FigureWord + name, _changeColor = name == "" ? "#ffffffff" : Shade,
    });

    /// <summary>Moves a figure or a picture: "move ティルネ center 0.4", "move moon 300 -120 2".</summary>
    void Move(Words words)
    {
        var thing = words.Next("what moves");
        var (x, _) = PlaceOf(words.Next("the place"));
        var y = figures.ContainsKey(thing) ? FloorOf(Role.Find(thing)!) + words.Named("up", 0) : words.Number(0);
        Command(new PositionMoveData
        {
            _changeObjectName = NameOf(thing), _movex = x, _movey = y, _duration = words.Number(.4f), _delay = words.Named("after", 0),
        });
    }

    /// <summary>Turns a figure round: "turn ソノヨン".</summary>
    void Turn(Words words)
    {
        var name = words.Next("who it is");
        if (!present.Contains(name)) throw new FormatException($"{name} isn't there");
        figures[name] *= -1;
        Command(new ChangeScaleData { _changeObjectName = FigureWord + name, _scalex = figures[name], _scaley = 1, _duration = .2f });
    }

    void Zoom(Words words)
    {
        var (thing, factor) = (words.Next("what grows"), words.Number(1));
        Command(new ChangeScaleData
        {
            _changeObjectName = NameOf(thing), _scalex = factor * figures.GetValueOrDefault(thing, 1), _scaley = factor,
            _duration = words.Number(.4f), _delay = words.Named("after", 0),
        });
    }

    void Tint(Words words)
    {
        var (thing, ink) = (words.Next("what takes the colour"), Engine.Rgba.Parse(words.Next("the colour")));
        Command(new ChangeColorData
        {
            _changeObjectName = NameOf(thing),
            _redTo = ink.R / 255f,
            _greenTo = ink.G / 255f,
            _blueTo = ink.B / 255f,
            _alphaTo = ink.A / 255f,
            _duration = words.Number(.4f),
            _delay = words.Named("after", 0),
        });
    }

    void Dark(Words words)
    {
        Silence();
        Curtained(0, 1, words.Number(.5f));
    }

    /// <summary>Clears the message, so that the last words don't remain on the dark stage.</summary>
    void Silence() => Command(new TextAllChangeData { _speed = LettersASecond }, "silence");

    void Bright(Words words) => Curtained(1, 0, words.Number(.5f));

    /// <summary>Fades a sheet over the stage in or out. An existing one is only changed.</summary>
    void Curtained(float from, float to, float seconds, bool light = false)
    {
        var ink = Artist.Tint.Hex(light ? "fff4e4" : "150d18");
        var (red, green, blue) = (ink.Red / 255f, ink.Green / 255f, ink.Blue / 255f);
        if (from == 0)
        {
            Command(new DeleteOrderData { _deleteObjectName = Curtain });
            Command(new ImageData { _size = 1, _depth = OnTop }, Curtain);
        }
        Command(new ChangeColorData
        {
            _changeObjectName = Curtain, _duration = seconds, _nowOrFrom = true, _red = red, _green = green, _blue = blue, _alpha = from,
            _redTo = red, _greenTo = green, _blueTo = blue, _alphaTo = to,
        });
    }

    void Flash(Words words)
    {
        var seconds = words.Number(.15f);
        Curtained(0, 1, seconds, true);
        Command(new ForceWaitData { _waitTime = seconds }, waits: true);
        Curtained(1, 0, seconds * 2, true);
    }

    /// <summary>Returns a position on the stage, and the side from which a figure enters there.</summary>
    static (float X, int From) PlaceOf(string word) => word switch
    {
        "left" => (-Side, -1),
        "center" => (0, 1),
        "right" => (Side, 1),
        _ when float.TryParse(word, CultureInfo.InvariantCulture, out var x) => (x, x < 0 ? -1 : 1),
        _ => throw new FormatException($"{word} is no place"),
    };
}
