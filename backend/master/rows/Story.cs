using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A scene, and where its script lies.</summary>
public class Story
{
    public required string story_id;
    [Range(22, 24)] public required int file_type_id;
    public required string sub_folder;

    /// <summary>What its card says: enough for those who skip it, nothing of its turn.</summary>
    public required string story_text;
}
