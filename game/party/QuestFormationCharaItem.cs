namespace MirelQuorin;

/// <summary>A party member before a quest: either the figure on its board, or the name tag below it.</summary>
public sealed class QuestFormationCharaItem : Component
{
    Figure? _RigChara;
    Label? _StyleLevel, _StyleName;
    Image? _TypeIcon;
    SceneObject? _Tag;

    /// <summary>Steps by which the tag can be moved: to the side, and up over the figure's own legs.</summary>
    const float Aside = 45, Up = 84;

    public void Init(UserPartyDto.PartyStyleInfo partyStyleInfo)
    {
        if (QuestSceneManager.GetStyleInfo(partyStyleInfo.style_id) is not { } style) return;
        if (_StyleLevel) _StyleLevel!.Text = style.lv;
        if (_StyleName) _StyleName!.Text = style.chara_name;
        if (_TypeIcon) _TypeIcon!.Picture =
            Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_STYLE_TYPE_ROLE, $"type_role_{style.style_type_id}{style.style_role_id}");
        if (_RigChara) LoadLocal(partyStyleInfo);
    }

    public void AddName(NameLayout places, QuestFormationCharaItem figure) => places.AddName(_Tag!, figure.Object,
        [.. from up in new[] { 0, Up } from aside in new[] { 0, Aside, -Aside, 2 * Aside, -2 * Aside } select new Vector2(aside, up)]);

    public void AddFigure(NameLayout places) => places.AddFigure(Object, _RigChara!);

    public void LoadLocal(UserPartyDto.PartyStyleInfo member)
    {
        _RigChara!.Hide();
        _RigChara.Load(member.image_id, member.chara_id, worn => _RigChara.Shown = worn);
    }

    public void OnButton() => SoundManager.Tap();
}
