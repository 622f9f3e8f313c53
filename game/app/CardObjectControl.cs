namespace MirelQuorin;

/// <summary>One card of the memory game.</summary>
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

    /// <summary>Turns the card. It can't be tapped while it is turning or open.</summary>
    public void DelayAnimation()
    {
        Get<Button>()!.Enabled = false;
        Object.Play("CardOpen");
    }

    /// <summary>Called in the middle of the turn, when the other side becomes visible.</summary>
    public void OpenAnimationCallBack()
    {
        if (_isOpen) CardClose();
        else
        {
            CardOpen();
            ConcentrationGameManager.Instance.CardSelect(this);
        }
    }

    public void CardOpen() => Turn(_cardName, true);
    public void CardClose() => Turn(Back, false);

    void Turn(string sprite, bool open)
    {
        _imageObject.Picture = ConcentrationGameManager.GetCardSprite(sprite);
        _isOpen = open;
        Get<Button>()!.Enabled = !open;
    }
}
