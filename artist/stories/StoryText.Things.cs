using MirelQuorin.Artist.Stages;
using MirelQuorin.Stories;

namespace MirelQuorin.Artist.Stories;

// Pictures, movies and texts. Each has a name, by which later commands refer to it.
public sealed partial class StoryText
{
    /// <summary>The font size of a text without a window.</summary>
    const int Headline = 56;

    /// <summary>Shows a picture: "picture moon 40/story/moon x=0 y=200 size=0.5".</summary>
    void Picture(Words words)
    {
        var (name, file) = (words.Next("its name"), PictureOf(words.Next("the picture")));
        Command(new ImageData
        {
            _x = (int)words.Named("x", 0),
            _y = (int)words.Named("y", 0),
            _size = words.Named("size", 1),
            _depth = (int)words.Named("depth", OnTop),
            _fileTypeID = file[0],
            _subFolder = file[1],
            _fileName = file[2],
            _fileOption = file[3],
        }, name);
    }

    /// <summary>Shows an animated thing from Toys.cs and plays a clip: "toy cup steam still x=0 y=-60".</summary>
    void Toy(Words words)
    {
        var (name, toy) = (words.Next("its name"), Toys.Find(words.Next("what it is")));
        toys[name] = toy;
        Command(new RigData
        {
            _fileTypeID = $"{(int)FileType.Background}",
            _subfolderID = "story",
            _imageID = toy.Name,
            _animationName = toy.Does(words.Maybe() ?? toy.Clips[0]),
            _x = (int)words.Named("x", 0),
            _y = (int)words.Named("y", 0),
            _size = words.Named("size", 1),
            _depth = (int)words.Named("depth", OnTop),
        }, name);
    }

    readonly Dictionary<string, Toy> toys = [];

    /// <summary>Changes the clip of a thing: "play cup sway".</summary>
    void Play(Words words)
    {
        var name = words.Next("what plays");
        if (!toys.TryGetValue(name, out var toy)) throw new FormatException($"there is no toy {name}");
        Command(new RigChangeAnimationData { _changeObjectName = name, _changeAnimationName = toy.Does(words.Next("what it does")) });
    }

    void Change(Words words) => Change(words.Next("its name"), PictureOf(words.Next("the picture")));

    void Change(string thing, string[] file) => Command(new ImageChangeData
    {
        _changeObjectName = thing,
        _filetypeID = file[0],
        _subFolder = file[1],
        _filename = file[2],
        _fileOption = file[3],
    });

    /// <summary>Lets a hanging picture sway when it moves, most at its lower end. With "stands" the upper end sways most.</summary>
    void Sway(Words words)
    {
        var (name, file) = (words.Next("its name"), PictureOf(words.Next("the picture")));
        var stands = words.Has("stands");
        const int grid = 30;
        // The first two rows are numbered differently. They stay fixed to the nail.
        var weights = from row in Enumerable.Range(2, grid - 2)
                      let low = (row - 1) / (grid - 2f)
                      let weight = MathF.Pow(stands ? 1 - low : low, 2)
                      where weight > 0
                      from column in Enumerable.Range(0, grid)
                      select new VertexAnimationImageData.VertexWeightData { _index = row * grid + column, _weight = weight };
        Command(new VertexAnimationImageData
        {
            _x = (int)words.Named("x", 0),
            _y = (int)words.Named("y", 0),
            _size = words.Named("size", 1),
            _depth = (int)words.Named("depth", OnTop),
            _fileTypeID = file[0],
            _subFolder = file[1],
            _fileName = file[2],
            _fileOption = file[3],
            _quakeValue = words.Named("far", 16),
            _quakeTime = words.Named("seconds", 2.5f),
            _vertexWeightList = [.. weights],
        }, name);
    }

    void Movie(Words words)
    {
        var (name, file) = (words.Next("its name"), PictureOf(words.Next("the movie")));
        var loop = words.Has("loop");
        Command(new USMData
        {
            _x = words.Named("x", 0),
            _y = words.Named("y", 0),
            _sizex = words.Named("width", 1920),
            _sizey = words.Named("height", 1080),
            _depth = (int)words.Named("depth", OnTop),
            _fileTypeID = file[0],
            _subFolder = file[1],
            _fileName = file[2],
            _fileOption = file[3],
            _additivemode = words.Has("light") ? 1 : 0,
            _loop = loop ? 1 : 0,
            _movieFinishDestroy = loop ? 0 : 1,
        }, name);
    }

    void Remove(Words words) => Command(new DeleteOrderData { _deleteObjectName = NameOf(words.Next("what goes")) });

    /// <summary>Shows a text without a window: "text title x=0 y=100 font=64　第一幕".</summary>
    void Text(Words words)
    {
        var (name, ink) = (words.Next("its name"), Engine.Rgba.Parse(words.Named("colour", "#ededed")));
        Command(new TextData
        {
            _message = words.Text,
            _x = (int)words.Named("x", 0),
            _y = (int)words.Named("y", 0),
            _sizex = (int)words.Named("width", 1600),
            _sizey = (int)words.Named("height", 300),
            _fontsize = (int)words.Named("font", Headline),
            _speed = (int)words.Named("speed", LettersASecond),
            _red = ink.R / 255f,
            _green = ink.G / 255f,
            _blue = ink.B / 255f,
            _alpha = ink.A / 255f,
            _depth = OnTop,
        }, name);
    }

    void Retext(Words words)
    {
        var (name, font, colour) = (words.Next("its name"), (int)words.Named("font", Headline), words.Named("colour", ""));
        if (colour == "") Command(new TextChangeData
        {
            _changeObjectName = name,
            _message = words.Text,
            _speed = LettersASecond,
            _fontSize = font,
        });
        else Command(new TextAndColorChangeData
        {
            _changeObjectName = name,
            _colorChange = colour,
            _message = words.Text,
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

    static bool IsDrawn(string name) =>
        StageWork.Places.Contains(name) || Props.Names.Contains(name) || Backdrops.All.Any(drawn => drawn.Name == "story/" + name);
}
