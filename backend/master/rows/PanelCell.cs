using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A cell of a mission card. Its text is part of the card's picture.</summary>
public class PanelCell : Goal
{
    public required string cell_id;
    public required string panel_mission_id;
    [Range(1, 9)] public required int panel_id;
    public required string text;
}
