/*
 * Parses one effect of a formation with a single regular expression and throws a FormatException
 * if the text doesn't fit. "AtkUp 30 > 2 role 1" gives param 30, cell 2 and role 1; without a
 * role, style_role_id is EveryRole.
 */
using System.Text.RegularExpressions;

namespace MirelQuorin.Backend;

/// <summary>What cells of a formation give to the Styles on them: "AtkUp 15 > 1 3", or "AtkUp 30 > 2 role 1" for one role only.</summary>
public sealed partial class FormationEffect
{
    public int effect_type_id, effect_param, style_role_id;
    public List<int> pos_no;

    public static FormationEffect Parse(string text) => Written().Match(text) is { Success: true } match
        ? new()
        {
            effect_type_id = (int)Cell.ParseEnum(typeof(EffectType), match.Groups["type"].Value),
            effect_param = int.Parse(match.Groups["param"].Value),
            pos_no = match.Groups["cell"].Captures.Select(cell => int.Parse(cell.Value)).ToList(),
            style_role_id = match.Groups["role"].Success ? int.Parse(match.Groups["role"].Value) : UserPartyDto.PartyEffectInfo.EveryRole,
        }
        : throw new FormatException($"\"{text}\" isn't written like \"AtkUp 15 > 1 3\" or \"AtkUp 30 > 2 role 1\"");

    /// <summary>
    /// The cell group repeats, so Parse reads its Captures; its Value would hold only the last
    /// cell.
    /// </summary>
    [GeneratedRegex(@"^(?<type>\w+) (?<param>\d{1,3}) >(?: (?<cell>[1-9]))+(?: role (?<role>[1-4]))?$")]
    private static partial Regex Written();
}
