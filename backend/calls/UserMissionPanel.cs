namespace MirelQuorin.Backend;

/// <summary>Opens the mission card. Cells that were completed since the last time are marked as new, and their rewards are sent to the present box.</summary>
sealed class UserMissionPanel : Call
{
    const string Open = "1", Cleared = "2", Fresh = "3";

    public override string Name => ApiConstants.API_USER_MISSION_PANEL;

    public override object Answer(Account player, Request request)
    {
        var book = new MissionBook(Context.Master, player);
        var card = book.Card();
        // When all cards are full, the last one stays.
        if (card.Count == 0) card = [.. Context.Master.PanelCells.GroupBy(cell => cell.panel_mission_id).Last()];
        var fresh = card.FindAll(book.IsNew);
        var states = card.ConvertAll(cell => fresh.Contains(cell) ? Fresh : player.Ever.Paid.Contains(cell.cell_id) ? Cleared : Open);
        foreach (var cell in fresh)
        {
            player.Ever.Paid.Add(cell.cell_id);
            foreach (var reward in cell.rewards) player.Send(reward.Draw(Context.Random), "パネルミッション", Context.Now);
        }
        return new UserMissionDto.UserPanelMissionInfo
        {
            panel_mission_id = card[0].panel_mission_id,
            mission_list =
            [
                .. card.Zip(states, (cell, state) => new UserMissionDto.PanelMissionInfo
                {
                    panel_id = Text(cell.panel_id),
                    status = state,
                    link_id = cell.link_type_id == 0 ? "" : Text(cell.link_type_id),
                }),
            ],
        };
    }
}
