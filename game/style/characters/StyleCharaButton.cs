namespace MirelQuorin;

/// <summary>A footlight with the face of a character. It is lit while that character is chosen.</summary>
public sealed class StyleCharaButton : Component
{
    Image _Face;
    SceneObject _Select;
    int _CharaIndex;

    public void Init(int charaIndex, string chara_id, int charaCount)
    {
        _CharaIndex = charaIndex;
        _Face.Picture = Resources.GetSprite($"Texture/Style/AtlasCharaIcon{charaCount}", "cha_select_icon_" + chara_id);
    }

    public void ShowSelect(bool active)
    {
        _Select.Shown = active;
        Object.State = active ? "lit" : "";
    }

    public void OnButtonChara()
    {
        if (_Select.Shown) return;
        SoundManager.Tap();
        CommonCharaListView.Instance.SetSelectCharaIndex(_CharaIndex, false, 0);
    }
}
