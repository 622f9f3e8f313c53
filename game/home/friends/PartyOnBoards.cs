namespace MirelQuorin;

/// <summary>Shows another player's party, each member on a board.</summary>
public sealed class PartyOnBoards : Component
{
    /// <summary>The figures in the order of their position numbers, which begin at 1.</summary>
    List<Figure> _CharaPosList;

    public void Show(UserPartyDto.PartyInfo? party)
    {
        ResetAllFormationChara();
        foreach (var member in party?.party_style_list ?? [])
            if (IsSet(member.pos_no) && IsSet(member.style_id) && IsSet(member.chara_id)) SetFormationChara(member.pos_no, member.image_id, member.chara_id);
    }

    static bool IsSet(string? id) => id is not (null or "" or "0");

    public void SetFormationChara(string posNo, string styleId, string charaId)
    {
        if (!int.TryParse(posNo, out var place) || place < 1 || place > _CharaPosList.Count) return;
        var figure = _CharaPosList[place - 1];
        figure.Load(styleId, charaId, done => figure.Object.Parent!.Shown = done);
    }

    public void ResetAllFormationChara()
    {
        foreach (var figure in _CharaPosList)
        {
            figure.Object.Parent!.Hide();
            figure.Clear();
        }
    }
}
