namespace MirelQuorin;

/// <summary>Turns the cards of a party to one side: what everybody can do, or what they wear.</summary>
public sealed class SideSwitch : Component
{
    Toggle _StatusSide, _EqSide;

    public bool IsEquipment => _EqSide.On;

    /// <param name="panel">What else it shows may depend on the side, too.</param>
    public void Turn(bool equipment, SceneObject panel, IEnumerable<PartyMemberPanel> cards)
    {
        (equipment ? _EqSide : _StatusSide).On = true;
        panel.State = equipment ? "equipment" : "";
        foreach (var card in cards) card.SwitchPanelInfo(equipment);
    }
}
