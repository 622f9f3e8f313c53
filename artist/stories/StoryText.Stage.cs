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
    const string FigurePrefix = "figure ", Shade = "#a8a4acff", Backdrop = "background", Overlay = "curtain";

    /// <summary>The depth of things that are drawn over everything on the stage at that time.</summary>
    const int OnTop = 1000;

    /// <summary>
    /// All figures that may have been on the stage, and the direction in which each looks. If the story has branches, a figure may not have entered.
    /// </summary>
    readonly Dictionary<string, int> figures = [];
    readonly HashSet<string> present = [];

    /// <summary>The last costume and mood of each figure.</summary>
    readonly Dictionary<string, string> costumes = [], moods = [];
    bool sceneOpen, faceToFace;
    string? speaker;
    string[] faces = [];

    static int FloorOf(Role role) => role.Picture == null ? Floor + role.Lift : AnimalFloor;

    string NameOf(string thing) => figures.ContainsKey(thing) ? FigurePrefix + thing : thing;

    /// <summary>Changes the place. The first one opens the scene; for any other the light goes out and all figures leave.</summary>
    void Place(Arguments args)
    {
        var place = PictureOf(args.Next("the place"));
        if (!sceneOpen)
        {
            Scene([], place);
            return;
        }
        ClearMessage();
        FadeOverlay(0, 1, .4f);
        AddCommand(new ForceWaitData { _waitTime = .5f }, waits: true);
        foreach (var figure in figures.Keys) AddCommand(new DeleteOrderData { _deleteObjectName = FigurePrefix + figure });
        present.Clear();
        Change(Backdrop, place);
        AddCommand(new ForceWaitData { _waitTime = .2f }, waits: true);
        FadeOverlay(1, 0, .5f);
    }

    void Window()
    {
        Scene([]);
        faceToFace = false;
    }

    /// <summary>Shows two characters face to face, each with a window of their own. The figures on the stage leave.</summary>
    void Faces(Arguments args)
    {
        foreach (var name in present) Fade(name);
        present.Clear();
        faces = [args.Next("who is at the left"), args.Next("who is at the right")];
        Scene(
        [
            FaceWindow(SCENE_STATE_TYPE_ID.FACE_TO_FACE_CHARA_LEFT, faces[0]),
            FaceWindow(SCENE_STATE_TYPE_ID.FACE_TO_FACE_CHARA_RIGHT, faces[1]),
        ]);
        faceToFace = true;
        // Both are visible from the beginning, even the one who only listens.
        foreach (var name in faces) AddCommand(new TextAllChangeData { _changeCharaName = name, _speed = LettersASecond });
    }

    SceneStateScriptChara FaceWindow(SCENE_STATE_TYPE_ID side, string name) => new()
    {
        _typeID = (int)side,
        _characterName = name,
        _charaObjectName = side.ToString(),
        _textColor = string.Join('/', Bust(name, moods.GetValueOrDefault(name) is { } mood && FigureClips.StoryMoods.Contains(mood) ? mood : "rest")),
    };

    string[] Bust(string name, string mood) =>
        Role.Find(name) is { Picture: null } role && costumes.GetValueOrDefault(name, role.Image) is var worn && Cast.FaceToFace.Contains(worn)
            && (mood == "rest" || FigureClips.StoryMoods.Contains(mood))
        ? [$"{(int)FileType.Unit}", role.Folder, worn + FileConstants.FILE_OPTION_STORY, "_" + mood]
        : throw new FormatException($"there is no picture of {name}, {mood}");

    /// <summary>Adds the scene. The first one also sets the background and the voices, of which a story has one each.</summary>
    void Scene(List<SceneStateScriptChara> cast, string[]? place = null)
    {
        if (!sceneOpen)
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
        sceneOpen = true;
        AddCommand(new SceneStateData { _List = cast }, "scene");
    }

    /// <summary>Lets a figure enter: "enter ティルネ left smile" from the left; "as=01000030" in another costume.</summary>
    void Enter(Arguments args)
    {
        var name = args.Next("who it is");
        if (Role.Find(name) is not { } role) throw new FormatException($"there is no figure of {name}");
        var (x, from) = PlaceOf(args.NextOrNull() ?? "center");
        var figure = FigurePrefix + name;
        present.Add(name);
        moods[name] = args.Peek ?? "rest";
        AddCommand(new DeleteOrderData { _deleteObjectName = figure });
        if (role.Picture != null) AddCommand(new ImageData
        {
            _fileTypeID = $"{(int)FileType.Background}", _subFolder = "story", _fileName = role.Picture,
            _x = (int)(x + from * 60), _y = FloorOf(role), _size = args.TakeNamed("size", 1), _depth = OnTop,
        }, figure);
        else AddCommand(new RigData
        {
            _fileTypeID = $"{(int)FileType.Unit}", _subfolderID = role.Folder,
            _imageID = (costumes[name] = args.TakeNamed("as", role.Image)) + FileConstants.FILE_OPTION_STYLE,
            _animationName = args.NextOrNull() is { } mood ? Clip(role, mood) : "wait", _x = (int)(x + from * 60), _y = FloorOf(role),
            _size = args.TakeNamed("size", 1) * role.Size * FigureSize, _depth = OnTop,
        }, figure);
        // Figures are drawn looking to the left, pictures to the right.
        figures[name] = role.Picture == null ? from : -from;
        if (figures[name] < 0) AddCommand(new ChangeScaleData { _changeObjectName = figure, _duration = 0, _scalex = -1, _scaley = 1 });
        AddCommand(new ChangeColorData { _changeObjectName = figure, _duration = FadeSeconds, _alpha = 0, _nowOrFrom = true });
        AddCommand(new PositionMoveData { _changeObjectName = figure, _duration = FadeSeconds, _movex = x, _movey = FloorOf(role) });
        speaker = null;
    }

    void Exit(Arguments args)
    {
        var name = args.Next("who it is");
        if (!present.Remove(name)) throw new FormatException($"{name} isn't there");
        Fade(name);
        speaker = null;
    }

    void Fade(string name) => AddCommand(new ChangeColorData { _changeObjectName = FigurePrefix + name, _duration = FadeSeconds, _alphaTo = 0 });

    void Mood(Arguments args) => ShowMood(args.Next("who it is"), args.Next("the mood"));

    void ShowMood(string name, string mood)
    {
        if (Role.Find(name) is not { Picture: null } role) throw new FormatException($"{name} has no moods");
        moods[name] = mood;
        if (present.Contains(name))
            AddCommand(new RigChangeAnimationData { _changeObjectName = FigurePrefix + name, _changeAnimationName = Clip(role, mood) });
        else if (!faceToFace) throw new FormatException($"{name} isn't there");
        // Faces in windows take their picture from the scene when they speak the next time.
        else Change(name, Bust(name, mood));
    }

    /// <summary>Returns the clip for a mood or an action.</summary>
    static string Clip(Role role, string word) => word switch
    {
        "rest" => "wait",
        _ when role.Folder != Role.Enemy && FigureClips.StoryMoods.Contains(word) => "wait_" + word,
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

    void Light(Arguments args) => Light(args.NextOrNull() ?? "");

    void Light(string name) => AddCommand(new GroupChangeColorData
    {
        _changeSearchName = FigurePrefix, _changeSearchExceptName = FigurePrefix + name, _changeColor = name == "" ? "#ffffffff" : Shade,
    });

    /// <summary>Moves a figure or a picture: "move ティルネ center 0.4", "move moon 300 -120 2".</summary>
    void Move(Arguments args)
    {
        var thing = args.Next("what moves");
        var (x, _) = PlaceOf(args.Next("the place"));
        var y = figures.ContainsKey(thing) ? FloorOf(Role.Find(thing)!) + args.TakeNamed("up", 0) : args.NextNumber(0);
        AddCommand(new PositionMoveData
        {
            _changeObjectName = NameOf(thing), _movex = x, _movey = y, _duration = args.NextNumber(.4f), _delay = args.TakeNamed("after", 0),
        });
    }

    /// <summary>Turns a figure round: "turn ソノヨン".</summary>
    void Turn(Arguments args)
    {
        var name = args.Next("who it is");
        if (!present.Contains(name)) throw new FormatException($"{name} isn't there");
        figures[name] *= -1;
        AddCommand(new ChangeScaleData { _changeObjectName = FigurePrefix + name, _scalex = figures[name], _scaley = 1, _duration = .2f });
    }

    void Zoom(Arguments args)
    {
        var (thing, factor) = (args.Next("what grows"), args.NextNumber(1));
        AddCommand(new ChangeScaleData
        {
            _changeObjectName = NameOf(thing), _scalex = factor * figures.GetValueOrDefault(thing, 1), _scaley = factor,
            _duration = args.NextNumber(.4f), _delay = args.TakeNamed("after", 0),
        });
    }

    void Tint(Arguments args)
    {
        var (thing, color) = (args.Next("what takes the colour"), Engine.Rgba.Parse(args.Next("the colour")));
        AddCommand(new ChangeColorData
        {
            _changeObjectName = NameOf(thing),
            _redTo = color.R / 255f,
            _greenTo = color.G / 255f,
            _blueTo = color.B / 255f,
            _alphaTo = color.A / 255f,
            _duration = args.NextNumber(.4f),
            _delay = args.TakeNamed("after", 0),
        });
    }

    void Dark(Arguments args)
    {
        ClearMessage();
        FadeOverlay(0, 1, args.NextNumber(.5f));
    }

    /// <summary>Clears the message, so that the last words don't remain on the dark stage.</summary>
    void ClearMessage() => AddCommand(new TextAllChangeData { _speed = LettersASecond }, "silence");

    void Bright(Arguments args) => FadeOverlay(1, 0, args.NextNumber(.5f));

    /// <summary>Fades a sheet over the stage in or out. An existing one is only changed.</summary>
    void FadeOverlay(float from, float to, float seconds, bool light = false)
    {
        var color = Artist.Tint.Hex(light ? "fff4e4" : "150d18");
        var (red, green, blue) = (color.Red / 255f, color.Green / 255f, color.Blue / 255f);
        if (from == 0)
        {
            AddCommand(new DeleteOrderData { _deleteObjectName = Overlay });
            AddCommand(new ImageData { _size = 1, _depth = OnTop }, Overlay);
        }
        AddCommand(new ChangeColorData
        {
            _changeObjectName = Overlay, _duration = seconds, _nowOrFrom = true, _red = red, _green = green, _blue = blue, _alpha = from,
            _redTo = red, _greenTo = green, _blueTo = blue, _alphaTo = to,
        });
    }

    void Flash(Arguments args)
    {
        var seconds = args.NextNumber(.15f);
        FadeOverlay(0, 1, seconds, true);
        AddCommand(new ForceWaitData { _waitTime = seconds }, waits: true);
        FadeOverlay(1, 0, seconds * 2, true);
    }

    /// <summary>Returns a position on the stage, and the side from which a figure enters there.</summary>
    static (float X, int From) PlaceOf(string word) => word switch
    {
        "left" => (-Side, -1),
        "center" => (0, 1),
        "right" => (Side, 1),
        _ when float.TryParse(word, out var x) => (x, x < 0 ? -1 : 1),
        _ => throw new FormatException($"{word} isn't a place"),
    };
}
