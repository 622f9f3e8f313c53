using Engine;

namespace MirelQuorin.Tools;

/// <summary>Texts in all sizes. One of them appears letter by letter.</summary>
sealed class GalleryTexts : Component
{
    const float LettersASecond = 14;

    Label _Story;
    float typed;

    protected internal override void OnCreate()
    {
        _Story.Text = "一文字ずつ、語るように。\n物語の台詞は、こうして現れます。";
        OnTell();
    }

    public void OnTell() => typed = 0;

    protected internal override void OnUpdate() => _Story.Letters = (int)(typed += Frame.RealDelta * LettersASecond);
}
