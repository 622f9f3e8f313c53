namespace MirelQuorin;

/// <summary>
/// The nine boards of the stage with a formation: its places are lit, and the members stand on them. Tapping two places raises
/// <see cref="Exchanged"/>.
/// </summary>
public sealed class FormationFloor : Component
{
    /// <summary>Seconds between the entrances of two new figures.</summary>
    const float EntranceDelay = .04f;

    List<SceneObject> _BoardList = [], _CharaPosList = [], _RingList = [];
    List<Figure> _FigureList = [];
    List<StageTape> _CharaNameFrameList = [];
    SewnThread? _Thread;

    // For each board: the position of the formation there, and the image id of the member who stands on it.
    readonly string[] positions = new string[9], figures = new string[9];
    string threadBoards = "", party = "";

    /// <summary>The number of the board that was tapped first; 0 if none was.</summary>
    int _firstTapCharaPosNo;

    /// <summary>The id of the party that is shown. Members walk over to other boards only within the same party.</summary>
    public string Party
    {
        set
        {
            if (value == party) return;
            party = value;
            Array.Fill(figures, "");
            foreach (var place in _CharaPosList) place.Hide();
        }
    }

    /// <summary>A panel that lies over the edge of the stage.</summary>
    public SceneObject? Cover { get; set; }

    /// <summary>Raised with the two positions that are to be exchanged.</summary>
    public event Action<string, string>? Exchanged;

    /// <summary>Shows a formation. A position that was tapped first stays chosen, also if it is on another board now.</summary>
    /// <param name="words">Returns the text for the tape at a position. The member is null if the position is empty.</param>
    public void Show(UserPartyDto.FormationInfo? formation, List<UserPartyDto.PartyStyleInfo> members, Func<string, UserPartyDto.PartyStyleInfo?, string> words)
    {
        var chosen = _firstTapCharaPosNo == 0 ? "" : positions[_firstTapCharaPosNo - 1];
        ClearFormationTapState();
        string[] before = [.. figures];
        Array.Fill(positions, "");
        Array.Fill(figures, "");
        var fresh = 0;
        foreach (var place in formation?.formation_no_list ?? [])
        {
            if (string.IsNullOrEmpty(place?.pos_id) || !int.TryParse(place.pos_no, out var number) || number < 1 || number > positions.Length) continue;
            var board = number - 1;
            positions[board] = place.pos_id;
            var member = members.Find(one => one.pos_id == place.pos_id && IsPlaced(one));
            _CharaNameFrameList[board].Init(place.pos_id, words(place.pos_id, member));
            if (member == null) continue;
            figures[board] = member.image_id;
            if (before[board] != member.image_id) SetFormationChara(board, member, Array.IndexOf(before, member.image_id), ref fresh);
        }
        for (var board = 0; board < positions.Length; board++)
        {
            _BoardList[board].Shown = _CharaNameFrameList[board].Shown = positions[board] != "";
            _CharaPosList[board].Shown = figures[board] != "";
        }
        if (chosen != "") Choose(Array.IndexOf(positions, chosen) + 1);
        PlaceLabels();
        UpdateThread();
    }

    void PlaceLabels()
    {
        var places = new NameLayout();
        if (Cover != null) places.AddCover(Cover);
        for (var board = 0; board < positions.Length; board++)
            if (figures[board] != "") places.AddFigure(_CharaPosList[board], _FigureList[board]);
        for (var board = 0; board < positions.Length; board++)
            if (positions[board] != "") _CharaNameFrameList[board].AddName(places, _CharaPosList[board]);
        places.Apply();
    }

    public static bool IsPlaced(UserPartyDto.PartyStyleInfo member) =>
        member is { pos_id: not (null or "" or "0"), style_id: not (null or "" or "0"), chara_id: not (null or "" or "0") };

    /// <summary>Shows a member, who comes over from their former board or, if new, from the back.</summary>
    void SetFormationChara(int board, UserPartyDto.PartyStyleInfo member, int from, ref int fresh)
    {
        var figure = _FigureList[board];
        figure.Hide();
        figure.Load(member.image_id, member.chara_id, worn => figure.Shown = worn);
        var (move, fade) = (figure.Get<Move>()!, figure.Get<Fade>()!);
        move.From = from < 0 ? new(0, 30) : _CharaPosList[from].Position - _CharaPosList[board].Position;
        move.Delay = fade.Delay = from < 0 ? EntranceDelay * fresh++ : 0;
        move.Replay();
        if (from >= 0) fade.Finish();
        else fade.Replay();
    }

    /// <summary>Sews a thread along the shortest way through all places. It draws the shape that gives the formation its name.</summary>
    void UpdateThread()
    {
        var places = string.Concat(positions.Select((position, board) => position == "" ? "" : $"{board}"));
        if (!_Thread || places == threadBoards) return;
        threadBoards = places;
        var points = places.Select(board => _CharaPosList[board - '0'].Position).ToList();
        _Thread!.Sew(AllPaths([], points).MinBy(path => path.Zip(path.Skip(1), Vector2.Distance).Sum()) ?? []);
    }

    static IEnumerable<List<Vector2>> AllPaths(List<Vector2> visited, List<Vector2> remaining) =>
        remaining.Count == 0 ? [visited] : remaining.SelectMany(next => AllPaths([.. visited, next], remaining.FindAll(other => other != next)));

    public void OnClickCharaIcon(int posNo)
    {
        var (first, board) = (_firstTapCharaPosNo - 1, posNo - 1);
        if (positions[board] == "" || Exchanged == null) return;
        SoundManager.Tap();
        ClearFormationTapState();
        if (first == board) return;
        if (first >= 0)
        {
            if (figures[first] != "" || figures[board] != "") Exchanged?.Invoke(positions[first], positions[board]);
            return;
        }
        Choose(posNo);
    }

    void Choose(int posNo)
    {
        if ((_firstTapCharaPosNo = posNo) == 0) return;
        _RingList[posNo - 1].Show();
        _CharaNameFrameList[posNo - 1].Chosen = true;
    }

    public void ClearFormationTapState()
    {
        if (_firstTapCharaPosNo == 0) return;
        _RingList[_firstTapCharaPosNo - 1].Hide();
        _CharaNameFrameList[_firstTapCharaPosNo - 1].Chosen = false;
        _firstTapCharaPosNo = 0;
    }
}
