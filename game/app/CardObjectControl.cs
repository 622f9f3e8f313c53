namespace MirelQuorin;

/// <summary>One card of the game of pairs.</summary>
public sealed class CardObjectControl : Component
{
    const string Back = "close";

    Image _imageObject;
    string _cardName = "";
    bool _isOpen;

    public void Init(string card_name)
    {
        _cardName = card_name;
        CardClose();
    }

    public string GetCardName() => _cardName;

    public void TapCard() => CardOpenAndCloseAnimation(0);

    public void CardOpenAndCloseAnimation(float delay_time)
    {
        if (delay_time > 0) After(delay_time, DelayAnimation);
        else DelayAnimation();
    }

    /// <summary>An open card can't be tapped, nor one that is turning.</summary>
    void DelayAnimation()
    {
        Get<Button>()!.Enabled = false;
        Object.Play("CardOpen");
    }

    /// <summary>The card stands on its edge: now its other side comes.</summary>
    public void OpenAnimationCallBack()
    {
        if (_isOpen) CardClose();
        else
        {
            CardOpen();
            ConcentrationGameManager.Instance.CardSelect(this);
        }
    }

    void CardOpen() => Turn(_cardName, true);
    void CardClose() => Turn(Back, false);

    void Turn(string sprite, bool open)
    {
        _imageObject.Picture = ConcentrationGameManager.GetCardSprite(sprite);
        _isOpen = open;
        Get<Button>()!.Enabled = !open;
    }
}
