using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A poster on the home screen.</summary>
public class Banner
{
    public required string banner_id;

    /// <summary>1 shown at login, 2 small, 3 large.</summary>
    [Range(1, 3)] public required int banner_type_id;

    /// <summary>At which visit of the player it appears. A poster for an event needs none, because it appears with the event.</summary>
    public int visit;
    public required int link_type_id;
    public string load_url = "";
}
