/*
 * Builds a rig in code and paints its pictures into one sheet, so that tests need no files of the
 * game. The constructor adds the bones, then the legs and slots that refer to them by name, and
 * Paint gives each picture a free rectangle of the sheet. Data is complete after that and is
 * enough for poses and events. To draw, Load writes data and sheet into a temporary archive with
 * Save and reads them back through the engine's own loader.
 */
using Engine;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;

namespace MirelQuorin.Tests.Rigs;

/// <summary>A doll of striped rectangles with the same kinds of bones as the paper figures: arms, legs that stand, a skirt, a plait.</summary>
sealed class TestRig
{
    const int Size = 1024;
    /// <summary>
    /// Row by row, so a pixel is at y * Size + x. What isn't painted stays transparent.
    /// </summary>
    readonly Color[] pixels = new Color[Size * Size];
    /// <summary>
    /// The place for the next picture, and the height of the tallest one in the current row.
    /// </summary>
    int x, y, height;

    public RigModel Data { get; } = new();

    public TestRig()
    {
        // Pivots are in the picture's units, with y growing downwards: the root is at 950, the
        // head at 412. A parent is added before its children.
        Bone("root", null, 485, 950);
        Bone("hip", "root", 490, 668);
        Bone("body", "hip", 490, 668);
        Bone("head", "body", 492, 412, 3);
        Bone("tail1", "head", 560, 330, spring: new(560, 450, 1.5f, .3f, .5f, 26));
        Bone("tail2", "tail1", 560, 430, spring: new(560, 560, 1.9f, .25f, .15f, 28));
        Bone("W1", "body", 440, 454, 62);
        Bone("W2", "W1", 440, 536, 128, turn: "body");
        Bone("P", "W2", 440, 626, -14, turn: "body");
        Bone("S1", "body", 546, 456, -30);
        Bone("S2", "S1", 546, 538, 44, turn: "body");
        // Thigh and shin are both 118 long in both legs: 670, 788, 906 and 672, 790, 908. Tests
        // rely on that length.
        Bone("thighB", "hip", 466, 670);
        Bone("shinB", "thighB", 466, 788);
        // The feet hang from the root, so that they stand while the hips move. The last two
        // numbers shift the foot to the right and down at rest, here by -24 and -6.
        Bone("footB", "root", 466, 906, 0, -24, -6);
        Bone("thighF", "hip", 513, 672);
        Bone("shinF", "thighF", 513, 790);
        Bone("footF", "root", 513, 908, 0, 19, -1);
        Bone("skirt1", "body", 490, 690, spring: new(490, 780, 2.2f, .32f, .45f, 20));
        Bone("skirt2", "skirt1", 490, 770, spring: new(490, 870, 2.75f, .27f, .13f, 22));
        Data.Legs.Add(new("thighB", "shinB", "footB"));
        Data.Legs.Add(new("thighF", "shinF", "footF"));

        // The order of the slots counts: the face comes after the head and is seen in front of it.
        // The points of a line give a bone and a height in the picture.
        Strip("tail", "head", Color.Chocolate, 520, 300, 80, 260, 8, [("head", 310), ("tail1", 330), ("tail2", 430), ("tail2", 560)], soft: true);
        Strip("sleeveW", "W1", Color.Linen, 418, 440, 44, 176, 13, [("W1", 454), ("W2", 536), ("W2", 626)], round: 32);
        Plain("rod", "P", Color.Gold, 430, 450, 20, 190);
        Plain("handW", "P", Color.PeachPuff, 424, 610, 32, 32);
        Strip("legB", "thighB", Color.Gainsboro, 446, 660, 40, 246, 9, [("thighB", 670), ("shinB", 788), ("shinB", 906)], round: 32);
        Plain("bootB", "footB", Color.SaddleBrown, 430, 890, 62, 58);
        Strip("legF", "thighF", Color.White, 493, 662, 40, 246, 9, [("thighF", 672), ("shinF", 790), ("shinF", 908)], round: 32);
        Plain("bootF", "footF", Color.Sienna, 477, 892, 62, 58);
        Strip("skirt", "hip", Color.Firebrick, 400, 660, 180, 210, 7,
            [("body", 668), ("skirt1", 690), ("skirt2", 770), ("skirt2", 870)], soft: true, skirt: true);
        Plain("torso", "body", Color.DarkRed, 430, 420, 120, 274);
        Strip("sleeveS", "S1", Color.OldLace, 524, 442, 44, 176, 13, [("S1", 456), ("S2", 538), ("S2", 628)], round: 32);
        Plain("handS", "S2", Color.PeachPuff, 530, 614, 32, 32);
        Plain("head", "head", Color.PeachPuff, 372, 150, 240, 270);
        Plain("face", "head", Color.Teal, 400, 270, 110, 60, "rest");
        // The slot exists already, so this adds a second picture to it. It is lower and thinner
        // than the first, which stays the one that is shown.
        Plain("face", "head", Color.Black, 400, 290, 110, 14, "shut");
    }

    /// <summary>Loads the doll from an archive, on the thread that draws.</summary>
    public RigModel Load()
    {
        // A new name for each call keeps tests that run at the same time apart.
        var path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.aba");
        Save(path);
        using var archive = Archive.Open(path)!;
        // The picture arrives later than the rig. Pictures.Update brings it in, so the loop below
        // must run on the thread that draws.
        var rig = RigModel.Load(archive, "doll")!;
        while (!rig.Ready) Pictures.Update();
        File.Delete(path);
        return rig;
    }

    public void Save(string path)
    {
        using var page = new Texture2D(Offscreen.Device, Size, Size);
        page.SetData(pixels);
        using var png = new MemoryStream();
        page.SaveAsPng(png, Size, Size);
        // Both entries begin with the name that Load asks for, and the ending tells them apart.
        new ArchiveWriter().Add("doll.png", png.ToArray()).Add("doll.rig.json", RigWriter.Write(Data)).Save(path);
    }

    void Bone(string name, string? parent, float x, float y, float turned = 0,
        float right = 0, float down = 0, string? turn = null, RigSpring? spring = null) =>
        Data.Bones.Add(new RigBone(name, parent, x, y) { Rest = [turned, right, down, 1, 1], Turn = turn, Spring = spring });

    void Plain(string name, string bone, Color color, float left, float top, int width, int high, string pic = "own")
    {
        // The first call for a name creates the slot and sets its bone and its initial picture.
        // Later calls just add pictures, and their bone is ignored.
        if (Data.Slots.Find(each => each.Name == name) is not { } slot) Data.Slots.Add(slot = new RigSlot(name, bone) { Pic = pic });
        slot.Pics[pic] = Paint(color, left, top, width, high);
    }

    /// <summary>
    /// The line runs down the middle of the picture: a tail from 520 with a width of 80 gets x =
    /// 560, where its bones are. For the skirt, Paper holds a left and a right edge per row, so 7
    /// rows give 14 numbers, 400 and 580 in turn.
    /// </summary>
    void Strip(string name, string bone, Color color, int left, float top, int width, int high, int rows, (string Bone, float Y)[] line,
        float round = 0, bool soft = false, bool skirt = false) =>
        Data.Slots.Add(new RigSlot(name, bone)
        {
            Pic = "own", Pics = { ["own"] = Paint(color, left, top, width, high) },
            Strip = new RigStrip
            {
                Line = [.. line.Select(point => new RigPoint(point.Bone, left + width / 2, point.Y))], Columns = 3, Rows = rows, Round = round, Soft = soft,
                Level = skirt ? .62f : 0, CoverRadius = 20, Cover = skirt ? ["thighB", "shinB", "footB", "thighF", "shinF", "footF"] : [],
                Paper = skirt ? [.. Enumerable.Repeat(new[] { left, left + (float)width }, rows).SelectMany(row => row)] : [],
                Most = skirt ? 1.8f : 1, Floor = skirt ? 946 : null,
            },
        });

    RigPic Paint(Color color, float left, float top, int width, int high)
    {
        // A picture that doesn't fit into the row begins a new one below the tallest so far. Two
        // free pixels remain between neighbours, so a picture 80 wide that starts at 0 is followed
        // by one at 82.
        if (x + width > Size) (x, y, height) = (0, y + height + 2, 0);
        var pic = new RigPic(x, y, width, high, left, top);
        // Stripes of 12 lines: 0 to 11 have the full colour, 12 to 23 are 18 percent darker.
        for (var i = 0; i < high; i++)
            for (var j = 0; j < width; j++)
                pixels[(y + i) * Size + x + j] = i / 12 % 2 == 0 ? color : Color.Lerp(color, Color.Black, .18f);
        (x, height) = (x + width + 2, Math.Max(height, high));
        return pic;
    }
}
