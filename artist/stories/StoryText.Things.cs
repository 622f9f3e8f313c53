/*
 * Turns the script's commands for pictures, toys, movies and free texts into the data objects of
 * the game's story commands. A method reads its arguments, checks them and hands one object to
 * AddCommand; those that show something also pass the name under which later commands such as play
 * or change find it. Files go through PictureOf, which returns type, folder, name and option in
 * this order or throws a FormatException. The toys shown are remembered by name, so that a later
 * clip can be checked against the right toy.
 */
using MirelQuorin.Artist.Stages;
using MirelQuorin.Stories;

namespace MirelQuorin.Artist.Stories;

// Pictures, movies and texts. Each has a name, by which later commands refer to it.
public sealed partial class StoryText
{
    /// <summary>The font size of a text without a window.</summary>
    const int Headline = 56;

    /// <summary>Shows a picture: "picture moon 40/story/moon x=0 y=200 size=0.5".</summary>
    void Picture(Arguments args)
    {
        // A wrong picture throws here, before a command is added.
        var (name, file) = (args.Next("its name"), PictureOf(args.Next("the picture")));
        AddCommand(new ImageData
        {
            _x = (int)args.TakeNamed("x", 0),
            _y = (int)args.TakeNamed("y", 0),
            _size = args.TakeNamed("size", 1),
            _depth = (int)args.TakeNamed("depth", OnTop),
            _fileTypeID = file[0],
            _subFolder = file[1],
            _fileName = file[2],
            _fileOption = file[3],
        }, name);
    }

    /// <summary>Shows an animated thing from Toys.cs and plays a clip: "toy cup steam still x=0 y=-60".</summary>
    void Toy(Arguments args)
    {
        // Without a clip in the script, the toy starts with the first of its Clips.
        var (name, toy) = (args.Next("its name"), Toys.Find(args.Next("what it is")));
        toys[name] = toy;
        AddCommand(new RigData
        {
            _fileTypeID = $"{(int)FileType.Background}",
            _subfolderID = "story",
            _imageID = toy.Name,
            _animationName = toy.RequireClip(args.NextOrNull() ?? toy.Clips[0]),
            _x = (int)args.TakeNamed("x", 0),
            _y = (int)args.TakeNamed("y", 0),
            _size = args.TakeNamed("size", 1),
            _depth = (int)args.TakeNamed("depth", OnTop),
        }, name);
    }

    /// <summary>
    /// Holds the toy last shown under each name; showing another under the same name replaces it.
    /// </summary>
    readonly Dictionary<string, Toy> toys = [];

    /// <summary>Changes the clip of a thing: "play cup sway".</summary>
    void Play(Arguments args)
    {
        var name = args.Next("what plays");
        // Only Toy fills this dictionary, so the name of a picture or a figure is refused here.
        if (!toys.TryGetValue(name, out var toy)) throw new FormatException($"there is no toy {name}");
        AddCommand(new RigChangeAnimationData { _changeObjectName = name, _changeAnimationName = toy.RequireClip(args.Next("what it does")) });
    }

    void Change(Arguments args) => Change(args.Next("its name"), PictureOf(args.Next("the picture")));

    /// <summary>
    /// Also used by Place for the background and by ShowMood for faces in windows. The array needs
    /// four entries. Position, size and depth aren't part of this command.
    /// </summary>
    void Change(string thing, string[] file) => AddCommand(new ImageChangeData
    {
        _changeObjectName = thing,
        _filetypeID = file[0],
        _subFolder = file[1],
        _filename = file[2],
        _fileOption = file[3],
    });

    /// <summary>Lets a hanging picture sway when it moves, most at its lower end. With "stands" the upper end sways most.</summary>
    void Sway(Arguments args)
    {
        var (name, file) = (args.Next("its name"), PictureOf(args.Next("the picture")));
        var stands = args.TakeFlag("stands");
        // Vertices are numbered row by row, so row 2 has 60 to 89 and row 29 has 870 to 899. Over
        // these rows low grows from 1/28 to 1, and its square keeps the upper part calm: row 15
        // gets 0.5 * 0.5 = 0.25, row 29 gets 1. With "stands" row 2 gets about 0.93, and row 29
        // gets 0 and is left out.
        const int grid = 30;
        // The first two rows are numbered differently. They stay fixed to the nail.
        var weights = from row in Enumerable.Range(2, grid - 2)
                      let low = (row - 1) / (grid - 2f)
                      let weight = MathF.Pow(stands ? 1 - low : low, 2)
                      where weight > 0
                      from column in Enumerable.Range(0, grid)
                      select new VertexAnimationImageData.VertexWeightData { _index = row * grid + column, _weight = weight };
        AddCommand(new VertexAnimationImageData
        {
            _x = (int)args.TakeNamed("x", 0),
            _y = (int)args.TakeNamed("y", 0),
            _size = args.TakeNamed("size", 1),
            _depth = (int)args.TakeNamed("depth", OnTop),
            _fileTypeID = file[0],
            _subFolder = file[1],
            _fileName = file[2],
            _fileOption = file[3],
            _quakeValue = args.TakeNamed("far", 16),
            _quakeTime = args.TakeNamed("seconds", 2.5f),
            _vertexWeightList = [.. weights],
        }, name);
    }

    void Movie(Arguments args)
    {
        // PictureOf accepts a single word only for drawn places and things, so any other movie
        // must be written as TYPE/FOLDER/NAME.
        var (name, file) = (args.Next("its name"), PictureOf(args.Next("the movie")));
        // Kept in a variable because it decides two values: a looping movie isn't destroyed at its
        // end, one that plays once is.
        var loop = args.TakeFlag("loop");
        AddCommand(new USMData
        {
            _x = args.TakeNamed("x", 0),
            _y = args.TakeNamed("y", 0),
            _sizex = args.TakeNamed("width", 1920),
            _sizey = args.TakeNamed("height", 1080),
            _depth = (int)args.TakeNamed("depth", OnTop),
            _fileTypeID = file[0],
            _subFolder = file[1],
            _fileName = file[2],
            _fileOption = file[3],
            _additivemode = args.TakeFlag("light") ? 1 : 0,
            _loop = loop ? 1 : 0,
            _movieFinishDestroy = loop ? 0 : 1,
        }, name);
    }

    /// <summary>
    /// NameOf adds the prefix under which Enter created a figure. If a figure and a picture share a
    /// name, the figure is meant.
    /// </summary>
    void Remove(Arguments args) => AddCommand(new DeleteOrderData { _deleteObjectName = NameOf(args.Next("what goes")) });

    /// <summary>Shows a text without a window: "text title x=0 y=100 font=64　第一幕".</summary>
    void Text(Arguments args)
    {
        // The colour's parts are divided by 255 below, since the command takes fractions: ed is
        // 237, about 0.93.
        var (name, color) = (args.Next("its name"), Engine.Rgba.Parse(args.TakeNamed("colour", "#ededed")));
        AddCommand(new TextData
        {
            _message = args.Text,
            _x = (int)args.TakeNamed("x", 0),
            _y = (int)args.TakeNamed("y", 0),
            _sizex = (int)args.TakeNamed("width", 1600),
            _sizey = (int)args.TakeNamed("height", 300),
            _fontsize = (int)args.TakeNamed("font", Headline),
            _speed = (int)args.TakeNamed("speed", LettersASecond),
            _red = color.R / 255f,
            _green = color.G / 255f,
            _blue = color.B / 255f,
            _alpha = color.A / 255f,
            _depth = OnTop,
        }, name);
    }

    void Retext(Arguments args)
    {
        // Values that aren't repeated don't carry over from the text command: a title shown with
        // font=64 changes to 56 unless font=64 is given again. The empty default for the colour
        // marks that none was named.
        var (name, font, colour) = (args.Next("its name"), (int)args.TakeNamed("font", Headline), args.TakeNamed("colour", ""));
        // Without a colour, the command that has no colour field is used. A named colour is passed
        // on as written, not split into fractions as in Text.
        if (colour == "") AddCommand(new TextChangeData
        {
            _changeObjectName = name,
            _message = args.Text,
            _speed = LettersASecond,
            _fontSize = font,
        });
        else AddCommand(new TextAndColorChangeData
        {
            _changeObjectName = name,
            _colorChange = colour,
            _message = args.Text,
            _speed = LettersASecond,
            _fontSize = font,
        });
    }

    /// <summary>Reads TYPE/FOLDER/NAME/OPTION, or only the name of a place or thing from the stories.</summary>
    static string[] PictureOf(string word) => word.Split('/') switch
    {
        [var name] when IsDrawn(name) => [$"{(int)FileType.Background}", "story", name, ""],
        [var name] => throw new FormatException($"there is no picture {name}"),
        [var type, var folder, var name] => [type, folder, name, ""],
        [_, _, _, _] all => all,
        _ => throw new FormatException($"{word} isn't TYPE/FOLDER/NAME/OPTION"),
    };

    /// <summary>
    /// Backdrops carry their folder in the name, so the word "hill" matches one called
    /// "story/hill". Places and props are compared as they are, with case.
    /// </summary>
    static bool IsDrawn(string name) =>
        StageWork.Places.Contains(name) || Props.Names.Contains(name) || Backdrops.All.Any(drawn => drawn.Name == "story/" + name);
}
