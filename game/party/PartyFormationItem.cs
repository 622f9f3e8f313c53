/*
 * Shows one formation as a button and hands taps to the select panel, which then calls OnActive on
 * its buttons to move the mark.
 */
namespace MirelQuorin;

public sealed class PartyFormationItem : Component
{
    PartyFormationSelectPanel _parentPartyFormationSelectPanel;
    CommonImage _FormationIcon;
    SceneObject _OnIcon, _notGetIcon;
    string _formationId = "";

    public void Init(string formationId, bool isActive)
    {
        _formationId = formationId;
        _OnIcon.Shown = isActive;
        _FormationIcon.SetImage((int)FileType.Formation, _formationId, "", FileConstants.FILE_OPTION_ICON, true);
        // A formation that isn't found counts as locked, too, since null differs from "1". The
        // alpha below reads this state, so it must be set first.
        _notGetIcon.Shown = PartyFormationSelectPanel.GetFormationInfoById(formationId)?.open_flag != "1";
        _FormationIcon.Object.Alpha = _notGetIcon.Shown ? .4f : 1;
    }

    public void OnActive(string formationId) => _OnIcon.Shown = formationId == _formationId;

    public void OnButton() => _parentPartyFormationSelectPanel.OnClickFormationButton(_formationId);
}
