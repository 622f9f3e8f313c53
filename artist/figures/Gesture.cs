using System.Globalization;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>What a Style does before its great skill: a row of cut-ins.txt, and how that moves.</summary>
sealed record Gesture(Dictionary<string, string> Row, ClipText Clip)
{
    /// <summary>How far an adult reaches. Children have as large a head, and arms that don't get past it.</summary>
    const float Reach = 1.04f;

    /// <summary>By the ids of the Styles.</summary>
    public static Dictionary<string, Gesture> All()
    {
        var acts = ClipText.Read(Sources.Text("figures/acts.txt"));
        return Sources.Rows("figures/cut-ins.txt").ToDictionary(row => row["style_id"], row => new Gesture(row, acts["skill_cutin"].With(acts[row["act"]])));
    }

    /// <summary>Lets a doll do it, and tells what its face shows.</summary>
    public Mood Strike(Doll doll)
    {
        float[] far = Numbers("far"), near = Numbers("near");
        doll.Pose = doll.Pose with
        {
            Lean = Numbers("lean")[0],
            Head = Numbers("head")[0],
            Far = (far[0], far[1]),
            FarThing = far.ElementAtOrDefault(2),
            Near = (near[0], near[1]),
            NearThing = near.ElementAtOrDefault(2),
        };
        doll.NearFree = Row["hand"].EndsWith('+');
        var hand = Enum.Parse<Hand>(Row["hand"].TrimEnd(' ', '+'), true);
        var longer = Math.Max(1, Reach / doll.Size);
        // The hand is that of the arm that holds nothing, or of the near one. Who points can't hold anything.
        Arm Long(Arm arm, bool free) => arm with
        {
            Length = arm.Length * longer,
            Hand = free ? hand : arm.Hand,
            Thing = free && hand == Hand.Point ? null : arm.Thing,
        };
        (doll.Far, doll.Near) = (Long(doll.Far, doll.Far.Thing == null), Long(doll.Near, doll.Far.Thing != null));
        return doll.Face.Mood(Row["mood"]);
    }

    float[] Numbers(string column) =>
        [.. Row[column].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
}
