/*
 * Paints the wide map of one chapter into a bitmap. The constructor fixes the geometry: the road,
 * then the rivers that cross it, then samples along these rivers. Draw lays the ground with its
 * rivers, in the harbour the sea, and then trees, houses, sights, wagon and bridges over it, and
 * darkens the result. Distance, InRiver and InSea tell Growth where nothing may stand, so they
 * have to agree with what Ground and Sea paint. The random parts are seeded by the place or by
 * fixed numbers.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>The map of a chapter seen from above, much wider than the screen: sheets of paper round the road, which the game draws.</summary>
sealed class ChapterMap
{
    const int Width = QuestRoad.MaxWidth, Height = PaintedStage.Height;

    readonly string place;
    /// <summary>
    /// The road from stage -1 to stage 18, from left to right, so stage n is at index n + 1. The
    /// code below relies on that shift.
    /// </summary>
    readonly SKPoint[] road;
    /// <summary>
    /// The middle line of each river from top to bottom, with its width at each point.
    /// </summary>
    readonly (float X, float Y, float Width)[][] rivers;
    /// <summary>
    /// Points along each river, computed once because InRiver needs them for thousands of tries.
    /// </summary>
    readonly List<(SKPoint At, SKPoint Side, float Width)>[] flows;

    public ChapterMap(string place)
    {
        this.place = place;
        var path = QuestRoad.Through(place);
        // The path counts y upwards from the middle of the map, the canvas downwards from its top,
        // hence the subtraction.
        road = [.. Enumerable.Range(-1, 20).Select(stage => new SKPoint(path.At(stage).X, Height / 2 - path.At(stage).Y))];
        look = Looks(place);
        land = Lands(place);
        // Needs both road and land: River asks for the crossing, which lies on the road.
        rivers = [.. land.Rivers.Select(River)];
        flows = [.. rivers.Select(river => Sample(river))];
    }

    /// <summary>The sights along the road, each beside its stage, counted from 0. A river crosses the road behind its stage.</summary>
    sealed record Land(int[] Rivers, float[] Villages, params (float Stage, Action<Paper> Draw)[] Sights);

    /// <summary>
    /// Rivers, villages and sights of this place. Their stages must be at least 0 and below 18,
    /// because Crossing and Beside also read the road point after the stage.
    /// </summary>
    readonly Land land;

    /// <summary>
    /// A fraction is a position between two stages: 6.2 lies a fifth of the way from stage 6 to 7.
    /// The last case serves the forest and every name that isn't listed. Landmark may return null,
    /// so the names given to it must be ones it knows; a null would only show when Growth draws the
    /// sight.
    /// </summary>
    static Land Lands(string place) => place switch
    {
        "harbour" => new([8], [6.2f, 9.6f, 14], (4.4f, WorldMap.Landmark("festival")!)),
        "festival" => new([5], [4.2f, 12], (8, WorldMap.Landmark("festival")!)),
        "cave" => new([4, 9], [7, 13], (8, WorldMap.Landmark("cave")!)),
        "snow" => new([], [1, 9.6f], (4, Ladder), (6, WorldMap.Landmark("snow")!), (7.6f, WorldMap.Landmark("library")!), (13, WorldMap.Landmark("festival")!)),
        "library" => new([], [4.5f, 12], (8.5f, WorldMap.Landmark("library")!)),
        _ => new([7], [.4f, 9], (4.2f, Pond), (11, WorldMap.Landmark("cave")!)),
    };

    sealed record Look(string Clearing, string Outside, string Water, string Tree, string Other, string House);

    /// <summary>
    /// Colours as hex digits. Ground mixes Clearing with Outside the further it gets from the road,
    /// and Thing fades Tree and Other towards Outside in the same way.
    /// </summary>
    readonly Look look;

    static Look Looks(string place) => place switch
    {
        "harbour" => new("a9998c", "2c2a48", "4479ae", "6b7f78", "5f6f86", "9a6270"),
        "festival" => new("b08c86", "2a2046", "6a5a9c", "8a5f80", "6b5a8c", "a45a5e"),
        "cave" => new("8d86a6", "211c3c", "4ba0b8", "6a62a0", "4d7a9a", "7a5a8c"),
        "snow" => new("d9d2e0", "3a3664", "8fb0d4", "5f7f90", "8088ac", "94626c"),
        "library" => new("a08a86", "2c1f3a", "6f5a8a", "7a6a5c", "6d5270", "8c5560"),
        _ => new("93a398", "25304a", "44739f", "5c8a78", "5a6f84", "85566c")
    };

    /// <summary>
    /// The middle between this stage and the next one: for stage 8 that is between road[9] and
    /// road[10]. River and Bridge both use it, so the bridge lies on the water.
    /// </summary>
    SKPoint Crossing(int stage) => new((road[stage + 1].X + road[stage + 2].X) / 2, (road[stage + 1].Y + road[stage + 2].Y) / 2);

    (float X, float Y, float Width)[] River(int stage)
    {
        var (x, y) = (Crossing(stage).X, Crossing(stage).Y);
        // Crosses the road at a right angle, whether it climbs or falls there.
        var lean = road[stage + 2].Y > road[stage + 1].Y ? 1 : -1;
        // If the road falls to the right, the river comes from the upper right and leaves to the
        // lower left; if it climbs, this is mirrored. Max keeps the third point below the second,
        // which is at 60: with a crossing at y = 250 it is at 140 and not at 70. The river is
        // narrowest, 84, at the road.
        return [(x + lean * 190, -120, 96), (x + lean * 130, 60, 92), (x + lean * 30, MathF.Max(140, y - 180), 88), (x, y, 84),
            (x - lean * 66, y + 190, 88), (x - lean * 40, y + 400, 92), (x - lean * 150, 1200, 100)];
    }

    /// <summary>
    /// The order matters: the sea covers the ground and the upper parts of the rivers, and the
    /// things of Growth stand on both. The veil and the gradient come last so that they tint
    /// everything alike.
    /// </summary>
    public SKBitmap Draw() => Bitmaps.Draw(Width, Height, paper =>
    {
        Ground(paper);
        if (place == "harbour") Sea(paper);
        Growth(paper);
        paper.Canvas.DrawColor(Hex("78666c").Fade(.07f), SKBlendMode.SrcOver);
        using var dark = new SKPaint { IsDither = true };
        // Dark at the top, clear from 30 % to 74 % of the height, and dark again at the bottom.
        dark.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [Hex("120a16").Fade(.5f), Hex("120a16").Fade(0), Hex("120a16").Fade(0), Hex("120a16").Fade(.46f)], [0, .3f, .74f, 1], SKShaderTileMode.Clamp);
        paper.Canvas.DrawRect(0, 0, Width, Height, dark);
    });

    void Ground(Paper paper)
    {
        var (clearing, outside) = (Hex(look.Clearing), Hex(look.Outside));
        // 20 larger than the map on each side, so that the rims of the sheets at the outer edge
        // fall outside the picture.
        using var all = Box(-20, -20, Width + 40, Height + 40);
        paper.Fill(all, clearing.Lighter(.05f), clearing.Darker(.08f));
        foreach (var river in rivers) Water(paper, river, clearing);

        using var line = Open(Array.ConvertAll(road, at => new PathPoint(at.X, at.Y)));
        // Four sheets, each with an opening along the road, are stacked from the narrowest opening
        // to the widest. Each leaves a strip of the one below visible; in the reverse order the
        // later sheets would cover these strips.
        float[] widths = [270, 360, 480, 640];
        for (var i = 0; i < widths.Length; i++)
        {
            using var stroke = new SKPaint
            {
                Style = SKPaintStyle.Stroke, StrokeWidth = widths[i], StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round
            };
            using var wide = stroke.GetFillPath(line)!;
            // A copy, because the loop disposes of open whenever it replaces it, while wide is
            // disposed of by its own using.
            var open = new SKPath(wide);
            foreach (var river in rivers)
            {
                // The openings also follow the rivers and grow with each sheet, by 40, 74, 108 and
                // 142 more than the water. So the sand, which is 26 wider than the water, stays
                // visible too.
                using var banks = Tube(Array.ConvertAll(river, p => (p.X, p.Y, p.Width + 40 + i * 34)));
                var more = open.Union(banks);
                open.Dispose();
                open = more;
            }
            using var ragged = Ragged(open, i);
            open.Dispose();
            using var step = all.Without(ragged);
            // The share of the outside colour is .42, .61, .8 and .99, so the outermost sheet has
            // almost the pure colour.
            var color = clearing.Mix(outside, .42f + i * .19f);
            if (place == "forest") color = color.Mix(Hex("3f6a60"), .34f - i * .07f);
            paper.DropShadow(step, 6, 9, .45f);
            paper.Fill(step, color.Lighter(.02f), color.Darker(.08f));
            paper.Rim(step, color.Lighter(.24f), 1.6f);
        }
    }

    /// <summary>Distance of the coast above the road.</summary>
    const float Coast = 196;

    /// <summary>The lighthouse, in the bay in which the story repairs it.</summary>
    const float LighthouseX = 2300, LighthouseY = 440;

    /// <summary>Draws the sea, which fills everything above the road: sand, then four depths of water, and a lighthouse on a rock.</summary>
    void Sea(Paper paper)
    {
        var water = Hex(look.Water);
        // From the beach at 170 above the road to the deepest water at 402. Each sheet reaches up
        // to the top edge, so the deeper ones must come later.
        ReadOnlySpan<(float Far, SKColor Color)> steps = [(Coast - 26, Hex(look.Clearing).Lighter(.3f)), (Coast, water.Lighter(.2f)), (Coast + 44, water),
            (Coast + 112, water.Darker(.14f)), (Coast + 206, water.Darker(.3f))];
        foreach (var (far, color) in steps)
        {
            List<PathPoint> line = [PathPoint.Corner(Width + 60, -60), PathPoint.Corner(-60, -60)];
            // The edge follows the road. The shift by i % 3 grows with the distance from Coast:
            // none at the coast itself, up to 25 at the deepest step, so the lines don't run quite
            // parallel.
            line.AddRange(road.Select((at, i) => new PathPoint(at.X, at.Y - far - (i % 3 - 1) * (far - Coast) * .12f)));
            var sea = Closed([.. line]);
            // The beach has gaps at the mouths of the rivers.
            if (far < Coast)
                foreach (var river in rivers)
                {
                    using var mouth = Tube(river);
                    // Disposes of the previous shape at the end of each turn, after Without has
                    // made the next one. The last shape is disposed of by sheet.
                    using var whole = sea;
                    sea = whole.Without(mouth);
                }
            using var sheet = sea;
            paper.Fill(sea, color.Lighter(.03f), color.Darker(.08f));
            paper.Rim(sea, Hex("e4f0f6").Fade(.55f), 2.4f);
        }
        using var ripple = new SKPaint
        {
            IsAntialias = true, Color = Hex("d4e8f6").Fade(.42f),
            StrokeWidth = 2.6f, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round
        };
        var dice = new Dice(31);
        for (var i = 0; i < 420; i++)
        {
            float x = dice.Next() * Width, y = dice.Next() * 620;
            // 420 is the number of tries, not of waves. Testing 30 below the wave holds it back by
            // that much from the border in InSea.
            if (!InSea(x, y + 30)) continue;
            using var wave = Svg($"M{x} {y} q7 -8 14 0 q7 8 14 0");
            paper.Canvas.DrawPath(wave, ripple);
        }
        foreach (var (x, y, r) in new[] { (LighthouseX, LighthouseY + 6, 92f), (1180, 250, 50) })
        {
            using var rock = Clump(x, y, r, r * .34f, 11, (int)x);
            // The shallow water is the outline of the rock grown by 15, and is painted first so
            // that only a seam of it shows.
            using var shoal = rock.Grown(15);
            paper.Lay(shoal, water.Lighter(.34f), .3f, 1.6f);
            paper.Lay(rock, Hex("8a7c86"), Hex("5d5268"), 1.4f, 1.7f);
        }
        // The beam shines to both sides and brightens the water.
        foreach (var sign in new[] { -1, 1 })
        {
            // The beam is 12 high at the lamp and 140 high at a distance of 760, where the
            // gradient reaches zero, so its end has no visible edge. The lighthouse is painted
            // later and covers the start.
            using var beam = Polygon(new(LighthouseX + sign * 12, LighthouseY - 204), new(LighthouseX + sign * 12, LighthouseY - 192),
                new(LighthouseX + sign * 760, LighthouseY - 110), new(LighthouseX + sign * 760, LighthouseY - 250));
            using var light = new SKPaint { IsAntialias = true, IsDither = true };
            light.Shader = SKShader.CreateLinearGradient(new(LighthouseX, 0), new(LighthouseX + sign * 760, 0),
                [Hex("fff0c0").Fade(.5f), Hex("fff0c0").Fade(0)], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(beam, light);
        }
        WorldMap.Placed(paper, LighthouseX, LighthouseY, 1.5f, () => WorldMap.Lighthouse(paper, 0, 0));
        foreach (var (x, y, scale) in new[] { (330f, 376f, .74f), (800, 176, .44f), (1440, 384, .8f), (1800, 236, .5f), (2640, 404, .8f), (3100, 250, .6f) })
        {
            using var wake = Oval(x, y - 2, 128 * scale, 13 * scale);
            paper.Flat(wake, Hex("dcecf6").Fade(.34f));
            Harbour.Ship(paper, x, y, scale);
        }
    }

    bool InSea(float x, float y)
    {
        if (place != "harbour") return false;
        // Finds the stretch of road below x, which requires road points that are Step apart. Left
        // and right of the road both clamps hold on to its first or last point.
        var i = Math.Clamp((int)((x - road[0].X) / QuestRoad.Step), 0, road.Length - 2);
        var t = Math.Clamp((x - road[i].X) / QuestRoad.Step, 0, 1);
        // The border is 112 above the road, which is 84 below the coast, so feet keep clear of the
        // beach. As Growth also stays 132 away from the road, nothing grows on the sea side
        // between the ends of the road.
        return y < road[i].Y * (1 - t) + road[i + 1].Y * t - Coast + 84;
    }

    void Water(Paper paper, (float X, float Y, float Width)[] river, SKColor clearing)
    {
        using var water = Tube(river);
        using var sand = Tube(Array.ConvertAll(river, p => (p.X, p.Y, p.Width + 26)));
        paper.Lay(sand, clearing.Lighter(.22f), clearing.Lighter(.1f), .3f, 1.5f);
        paper.Fill(water, Hex(look.Water).Lighter(.04f), Hex(look.Water).Darker(.16f));
        paper.Rim(water, Hex("16283c").Fade(.6f), 3);
        using var ripple = new SKPaint
        {
            IsAntialias = true, Color = Hex("cfe4f4").Fade(.5f), StrokeWidth = 2.4f,
            Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round
        };
        // Every fifth sample gets a ripple, and i % 3 puts them in turn left, right and in the
        // middle: for i = 3, 8 and 13 the factors are -1, 1 and 0.
        var flow = Sample(river);
        for (var i = 3; i < flow.Count; i += 5)
        {
            var (at, side, width) = flow[i];
            var off = (i % 3 - 1) * width * .26f;
            using var wave = Svg($"M{at.X + side.X * off - 11} {at.Y + side.Y * off} q5 -6 11 0 q5 6 11 0");
            paper.Canvas.DrawPath(wave, ripple);
        }
    }

    static SKPath Ragged(SKPath path, int seed)
    {
        using var wobble = SKPathEffect.CreateDiscrete(90, 16, (uint)(seed + 3));
        using var round = SKPathEffect.CreateCorner(60);
        // The second effect is applied first: the outline is broken into pieces of 90 that are
        // shifted by up to 16, then the corners are rounded. The other way round the jags would
        // stay sharp.
        using var both = SKPathEffect.CreateCompose(round, wobble);
        using var paint = new SKPaint { PathEffect = both };
        // The paint has the style Fill, so this returns the altered outline itself and not a
        // stroke along it. The caller has to dispose of it.
        return paint.GetFillPath(path)!;
    }

    /// <summary>Kinds of things from this number on are sights of the story.</summary>
    const int Sight = 300;

    void Growth(Paper paper)
    {
        // One sequence of dice decides all plants. Each rejected try still uses up numbers, so
        // changing any limit below changes the whole wood after that point.
        var dice = new Dice(place);
        // Kind says what is drawn: 0 to 99 a plant, rock or lantern, 200 a house, 201 a tower, and
        // from Sight on the index of a sight. X and Y are the foot.
        var things = new List<(float X, float Y, int Kind, float Size)>();
        var wagon = Beside(2.7f);
        SKPoint[] sights = [wagon, .. land.Sights.Select(sight => Beside(sight.Stage))];
        // The limit on tries ends the loop if the free space can't hold the wanted number.
        for (var tries = 0; tries < 5200 && things.Count < (place == "harbour" ? 250 : 400); tries++)
        {
            float x = dice.Next() * (Width + 140) - 70, y = dice.Next() * 1160 - 10;
            var free = Distance(x, y);
            // Nothing stands closer than 132 to the road, and up to 214 only one try in four is
            // kept, so the edge of the wood is thin.
            if (free < 132 || free < 214 && dice.Below(4) > 0 || InRiver(x, y) || InSea(x, y)) continue;
            if (things.Exists(o => MathF.Abs(o.X - x) < 46 && MathF.Abs(o.Y - y) < 34)) continue;
            // Keeps 170 free to the left and right of a sight, 170 above its foot but only 70
            // below, since sights rise up from their foot.
            if (sights.Any(sight => MathF.Abs(x - sight.X) < 170 && MathF.Abs(y + 50 - sight.Y) < 120)) continue;
            things.Add((x, y, dice.Below(100), .8f + dice.Next() * .5f));
        }
        things.AddRange(land.Sights.Select((sight, i) => (Beside(sight.Stage).X, Beside(sight.Stage).Y, Sight + i, 1.25f)));
        // Three buildings per village, with the tower 8 higher than the first house and therefore
        // behind it. They aren't checked against the plants.
        foreach (var (x, y) in land.Villages.Select(stage => (Beside(stage).X, Beside(stage).Y)))
            things.AddRange([(x - 66, y, 200, 1), (x - 12, y - 8, 201, 1), (x + 40, y + 6, 200, .9f)]);
        // What stands lower on the map is nearer and must be painted later, over the things behind
        // it.
        things.Sort((a, b) => a.Y.CompareTo(b.Y));
        foreach (var (x, y, kind, size) in things)
        {
            // Colours fade with the distance from the road: not at all up to 150, and by half from
            // 360 on.
            var deep = Math.Clamp((Distance(x, y) - 150) / 420, 0, .5f);
            // Must be tested before the houses, because sights are above 200 as well.
            if (kind >= Sight) WorldMap.Placed(paper, x, y, size, () => land.Sights[kind - Sight].Draw(paper));
            else if (kind >= 200) House(paper, x, y, size, kind == 201);
            else Thing(paper, x, y, size, kind, deep);
        }
        // Wagon and bridges aren't sorted in: they lie on the road or next to it and are painted
        // over everything else.
        Wagon.Draw(paper, wagon.X, wagon.Y, 180);
        foreach (var stage in land.Rivers) Bridge(paper, stage);
    }

    /// <summary>Returns a place beside the road on the side with more room. At the sea that is always the land.</summary>
    SKPoint Beside(float stage)
    {
        // The road is interpolated between the points on both sides of the stage. A road at y =
        // 500 gives 810; one at 700 gives 400, but in the harbour 930, because the sea is above
        // and 930 is the lowest place allowed.
        var before = (int)stage;
        float t = stage - before, x = road[before + 1].X + t * QuestRoad.Step, y = road[before + 1].Y * (1 - t) + road[before + 2].Y * t;
        return new(x, y > 590 && place != "harbour" ? y - 300 : MathF.Min(y + 310, 930));
    }

    /// <summary>Draws the pond of the frog who doesn't want to be a prince again.</summary>
    static void Pond(Paper paper)
    {
        // Painted round the origin, with the foot at y = 0, because Growth calls it through
        // WorldMap.Placed, which gets position and size.
        using (var bank = Clump(0, -30, 150, 62, 11, 5)) paper.Lay(bank, Hex("c3c8a8"), Hex("a9b296"), .4f, 1.5f);
        using (var water = Clump(0, -32, 130, 48, 11, 5)) paper.Lay(water, Hex("4f86ae"), Hex("3a6690"), 0, 1.6f);
        foreach (var (x, y, r) in new[] { (-62f, -40f, 24f), (44, -20, 28), (72, -50, 18), (-14, -58, 16) })
        {
            using var leaf = Oval(x, y, r, r * .5f);
            paper.Lay(leaf, Hex("7fae6c"), .4f, 1.2f);
        }
        using var crown = Polygon(new(30, -26), new(26, -50), new(36, -40), new(44, -56), new(52, -40), new(62, -50), new(58, -26));
        paper.Lay(crown, Palette.LightGold, Palette.Gold, .6f, 1.3f);
    }

    /// <summary>Draws the ladder to the hole in the sky.</summary>
    static void Ladder(Paper paper)
    {
        paper.Glow(0, -138, 120, Hex("ffe6b0"), .5f);
        Moon(paper, 0, -138, 48);
        foreach (var x in new[] { -13f, 13 })
        {
            // The rails lean together from 13 at the foot to about 9 at the top, and the rungs
            // below shrink by .6 each to match.
            using var rail = Polygon(new(x * .7f - 3, -134), new(x * .7f + 3, -134), new(x + 4, 0), new(x - 4, 0));
            paper.Lay(rail, Hex("b98a58"), Hex("8a5f3e"), .5f, 1.2f);
        }
        for (var i = 0; i < 7; i++)
        {
            float y = -12 - i * 19, w = 13 - i * .6f;
            using var rung = Box(-w, y - 3, 2 * w, 5, 2);
            paper.Lay(rung, Hex("d9ab72"), .4f, 1.1f);
        }
    }

    void Thing(Paper paper, float x, float y, float size, int kind, float deep)
    {
        SKColor tree = Hex(look.Tree).Mix(Hex(look.Outside), deep), other = Hex(look.Other).Mix(Hex(look.Outside), deep);
        paper.FloorShadow(x, y, 48 * size, .4f);
        // The order of the cases counts. In the cave 0 to 45 are rocks, and all others are round
        // trees, since those from 60 on reach the default case above its limit of 54. The library
        // thus has no firs either. At the festival 0 to 13 are lanterns; elsewhere 54 of 100 are
        // firs.
        switch (place)
        {
            case "cave" when kind < 46:
                Rock(paper, x, y, 46 * size, kind % 2 == 0 ? tree : other);
                break;
            case "cave" or "library" when kind < 60:
                RoundTree(paper, x, y, 66 * size, other);
                break;
            case "festival" when kind < 14:
                paper.Glow(x, y - 40 * size, 70, Hex("ffc46a"), .3f);
                Lantern(paper, x, y - 34 * size, 17 * size, kind % 2 == 0 ? Hex("e07056") : Hex("e9a94e"));
                break;
            default:
                if (kind < 54) Fir(paper, x, y, 84 * size, kind % 3 == 0 ? other : tree, place == "snow");
                else RoundTree(paper, x, y, 72 * size, kind % 2 == 0 ? other : tree);
                break;
        }
    }

    public static void Fir(Paper paper, float x, float y, float h, SKColor color, bool snow)
    {
        using var stem = Box(x - h * .05f, y - h * .14f, h * .1f, h * .14f);
        paper.Fill(stem, Hex("4a3040"), Hex("3a2434"));
        // From the lowest bough to the highest, so that each covers the tip of the one below. The
        // last tip is at 1.07 h, a little above the nominal height, and only this bough turns
        // white in snow.
        for (var i = 0; i < 4; i++)
        {
            float low = y - h * (.1f + i * .21f), w = h * (.3f - i * .055f), up = h * .34f;
            using var bough = Svg($"M{x} {low - up} Q{x + w * .35f} {low - up * .4f} {x + w} {low} Q{x} {low + h * .06f} {x - w} {low} " +
                $"Q{x - w * .35f} {low - up * .4f} {x} {low - up} Z");
            paper.Lay(bough, i == 3 && snow ? Hex("f0ebf0") : color.Lighter(i * .03f), .5f, 1.2f);
        }
    }

    public static void RoundTree(Paper paper, float x, float y, float h, SKColor color)
    {
        using var stem = Box(x - h * .06f, y - h * .5f, h * .12f, h * .5f);
        paper.Fill(stem, Hex("4a3040"), Hex("3a2434"));
        // The crown reaches from .34 h to 1.18 h above the foot, so it hides the end of the stem
        // at .5 h.
        using var crown = Oval(x, y - h * .76f, h * .42f, h * .42f);
        paper.Lay(crown, color, .9f, 1.4f);
        using var light = Oval(x + h * .08f, y - h * .84f, h * .24f, h * .24f);
        paper.Lay(light, color.Lighter(.1f), .3f, 1.2f);
    }

    public static void Rock(Paper paper, float x, float y, float h, SKColor color)
    {
        // The two leaning prisms come first, so that the upright one, the highest with 1.1 h,
        // stands in front of them.
        foreach (var (dx, s, angle) in new[] { (-.3f, .7f, -12f), (.32f, .62f, 14), (0, 1.1f, 2) })
        {
            paper.Canvas.Save();
            paper.Canvas.Translate(x + dx * h, y);
            paper.Canvas.RotateDegrees(angle);
            float w = h * .2f * s, t = h * s;
            using var prism = Polygon(new(-w, 0), new(-w, -t * .76f), new(0, -t), new(w, -t * .76f), new(w, 0));
            paper.Lay(prism, color.Lighter(.1f), .6f, 1.3f);
            using var side = Polygon(new(w * .1f, 0), new(w * .1f, -t * .7f), new(0, -t), new(w, -t * .76f), new(w, 0));
            paper.Fill(side, color.Darker(.06f), color.Darker(.16f));
            paper.Canvas.Restore();
        }
    }

    void House(Paper paper, float x, float y, float s, bool tower)
    {
        var color = Hex(look.House);
        float h = (tower ? 116 : 56) * s, w = (tower ? 32 : 44) * s;
        paper.Glow(x, y - 30 * s, 74 * s, Hex("ffc46a"), .3f);
        paper.FloorShadow(x, y, w * 1.3f, .45f);
        using var wall = Box(x - w / 2, y - h, w, h);
        paper.Lay(wall, color.Darker(.16f), .7f, 1.3f);
        // Both roofs start 2 below the top of the wall, so no gap shows between them. With s = 1 a
        // tower is 178 high in all and a house 88.
        using var roof = tower
            ? Polygon(new(x - w * .7f, y - h + 2), new(x, y - h - 62 * s), new(x + w * .7f, y - h + 2))
            : Polygon(new(x - w * .66f, y - h + 2), new(x - w * .36f, y - h - 32 * s), new(x + w * .36f, y - h - 32 * s), new(x + w * .66f, y - h + 2));
        paper.Lay(roof, color, .8f, 1.4f);
        if (tower) Theatre.Window(paper, x - 5 * s, y - h + 22 * s, 10 * s, 17 * s, 4);
        else
        {
            Theatre.Window(paper, x - 15 * s, y - 36 * s, 11 * s, 14 * s, 1.5f);
            Theatre.Window(paper, x + 4 * s, y - 36 * s, 11 * s, 14 * s, 1.5f);
        }
    }

    /// <summary>Draws planks across the water on the road.</summary>
    void Bridge(Paper paper, int stage)
    {
        SKPoint at = Crossing(stage), from = road[stage + 1], to = road[stage + 2];
        paper.Canvas.Save();
        paper.Canvas.Translate(at.X, at.Y);
        // Turns the canvas in the direction of the road, so the planks below can be laid out along
        // x.
        paper.Canvas.RotateDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI);
        for (var i = 0; i < 10; i++)
        {
            // Ten planks of 13, each 14 after the last, reach from -70 to 69. That spans the 84 of
            // water and the 110 with sand, with some to spare.
            using var plank = Box(-70 + i * 14, -34, 13, 68);
            paper.Lay(plank, Hex("a5754e"), i == 0 ? .2f : .6f, 1.2f);
        }
        foreach (var y in new[] { -36f, 36 })
        {
            using var rail = Box(-72, y - 3, 144, 6, 3);
            paper.Lay(rail, Hex("c99a62"), .9f, 1.2f);
            foreach (var x in new[] { -72f, 0, 72 })
            {
                using var post = Oval(x, y, 7.5f, 7.5f);
                paper.Lay(post, Hex("e9c48c"), .8f, 1.3f);
            }
        }
        paper.Canvas.Restore();
    }

    float Distance(float x, float y)
    {
        var best = float.MaxValue;
        for (var i = 1; i < road.Length; i++)
        {
            SKPoint a = road[i - 1], d = road[i] - a;
            // The nearest point on this stretch, as a share of its length. Without the clamp it
            // could lie on the extension: from (0, 0) to (100, 0) the point (130, 40) gets 1 and
            // not 1.3, thus the distance 50. Neighbouring points must differ, since the divisor is
            // their squared distance.
            var t = Math.Clamp(((x - a.X) * d.X + (y - a.Y) * d.Y) / (d.X * d.X + d.Y * d.Y), 0, 1);
            best = MathF.Min(best, SKPoint.Distance(new(x, y), new(a.X + d.X * t, a.Y + d.Y * t)));
        }
        return best;
    }

    /// <summary>
    /// Tests a box round each sample: 46 up and down, and 44 beyond the bank to the sides, which
    /// makes 86 where the river is 84 wide. The samples must follow each other closely enough for
    /// the boxes to overlap. Without rivers the result is false.
    /// </summary>
    bool InRiver(float x, float y) => flows.Any(flow =>
        flow.Exists(step => MathF.Abs(step.At.Y - y) < 46 && MathF.Abs(step.At.X - x) < step.Width * .5f + 44));
}
