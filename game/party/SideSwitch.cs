namespace MirelQuorin;

/// <summary>Switches the cards of a party between two sides: stats with skills, or equipment.</summary>
public sealed class SideSwitch : Component
{
    Toggle _StatusSide, _EqSide;

    /// <param name="panel">The panel whose state is set, too.</param>
    public void ShowSide(bool equipment, SceneObject panel, IEnumerable<PartyMemberPanel> cards)
    {
        (equipment ? _EqSide : _StatusSide).On = true;
        panel.State = equipment ? "equipment" : "";
        foreach (var card in cards) card.SwitchPanelInfo(equipment);
    }
}
