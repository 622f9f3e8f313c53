namespace MirelQuorin;

/// <summary>A strip of tape on the stage with the number of a position, and the name of its member or another text.</summary>
public sealed class StageTape : Component
{
    Image _IndexFrame;
    Label _NameText;
    SceneObject _Tape;

    /// <summary>The tape can move to the other side of the feet, with this gap for them, and down by this distance.</summary>
    const float FeetGap = 4, LowerBy = 24;

    public void Init(string posId, string words)
    {
        _IndexFrame.Picture = NumberPicture(posId);
        _NameText.Text = words;
        _NameText.Shown = words != "";
        Object.State = words.Contains('\n') ? "two" : "";
    }

    public void AddName(NameLayout places, SceneObject figure) =>
        places.AddName(_Tape, figure, default, new(_Tape.Width + FeetGap, 0), new(0, -LowerBy), new(_Tape.Width + FeetGap, -LowerBy));

    /// <summary>Whether the place is marked as the first of two that are to be exchanged.</summary>
    public bool Chosen { set => _NameText.Object.State = value ? "chosen" : ""; }

    /// <summary>The picture of a position's number.</summary>
    public static Picture? NumberPicture(string posId) =>
        Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTY,
            $"party_number_{(int.TryParse(posId, out var number) && number is >= 1 and <= 5 ? number : 1):D2}");
}
