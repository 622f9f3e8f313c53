namespace MirelQuorin;

/// <summary>The bonus that a formation gives to fighters of one role.</summary>
public sealed class FormationRole : Component
{
    Label _NameText, _EffectText;

    public void Init(UserPartyDto.FormationRoleInfo role)
    {
        (_NameText.Text, _EffectText.Text) = (role.style_role_name, role.description);
        // The screen has a state with an icon for each role, named after the role.
        Object.State = role.style_role_name;
    }
}
