namespace MirelQuorin;

/// <summary>A memory game with twenty cards that passes the time during the download. Two cards of the same rank are a pair.</summary>
public sealed class ConcentrationGameManager : SingletonComponentFast<ConcentrationGameManager>
{
    const string _cardAtlas = "card";
    const float TurnsBackAfter = .5f;

    static readonly string[] suits = ["s_", "c_", "h_", "d_"];
    const int Ranks = 5;

    SceneObject _gridLayoutObject;
    Template _cardObjectTemplate;
    Label _countTextObject, _pairTextObject;
    SceneObject _ready;
    int _totalSelectCount, _pairSelectCount;
    readonly List<CardObjectControl> _currentSelectCardList = [];

    protected override void OnStart() => Init();

    /// <summary>Deals the cards again.</summary>
    public void Init()
    {
        DeleteAllCardObject();
        var names = suits.SelectMany(suit => Enumerable.Range(1, Ranks).Select(rank => $"{suit}{rank}")).ToArray();
        GameRandom.Any.Shuffle(names);
        _cardObjectTemplate.Fill(names, (CardObjectControl card, string name) => card.Init(name), _gridLayoutObject);
    }

    public void DeleteAllCardObject()
    {
        _cardObjectTemplate.Clear();
        _currentSelectCardList.Clear();
        _totalSelectCount = _pairSelectCount = 0;
        CardStateTextUpdate();
    }

    public static Picture? GetCardSprite(string sprite_name) => Resources.GetSprite(_cardAtlas, sprite_name);

    public void CardSelect(CardObjectControl card_object)
    {
        _currentSelectCardList.Add(card_object);
        if (_currentSelectCardList.Count > 1)
        {
            _totalSelectCount++;
            if (CheckCardPair()) _pairSelectCount++;
            else foreach (var card in _currentSelectCardList) card.CardOpenAndCloseAnimation(TurnsBackAfter);
            _currentSelectCardList.Clear();
        }
        CardStateTextUpdate();
    }

    public bool CheckCardPair() => Rank(_currentSelectCardList[0]) == Rank(_currentSelectCardList[1]);

    static string Rank(CardObjectControl card) => card.GetCardName().Split('_')[1];

    public void CardStateTextUpdate()
    {
        _countTextObject.Text = $"選んだ回数　 {_totalSelectCount}";
        _pairTextObject.Text = $"揃っているカード　 {_pairSelectCount} 組";
    }

    bool IsFinished => _pairSelectCount == Ranks * suits.Length / 2;

    /// <summary>Whether a round has begun and isn't finished.</summary>
    public bool IsPlayed => Object.Shown && (_totalSelectCount > 0 || _currentSelectCardList.Count > 0) && !IsFinished;

    /// <summary>Shows that the download is finished. The player may finish the round first.</summary>
    public void ShowReady() => _ready.Show();

    /// <summary>An unfinished round can be continued later. After a finished one, the cards are dealt again for the next.</summary>
    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
        if (IsFinished) Init();
    }
}
