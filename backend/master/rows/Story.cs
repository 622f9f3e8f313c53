using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A scene, and the place of its script.</summary>
public class Story
{
    public required string story_id;
    [Range(22, 24)] public required int file_type_id;
    public required string sub_folder;

    /// <summary>The text on its card: enough for players who skip the scene, without revealing its twist.</summary>
    public required string story_text;
}
