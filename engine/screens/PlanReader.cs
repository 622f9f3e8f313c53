/*
 * Turns XML elements into Plan trees, with a separate reader for each file being read. Element
 * fills in the braces, then either reads another file for the tag or makes a plan from a class,
 * its styles and its attributes. Contents calls it for the child elements, once per number from
 * Numbers. An included file gets a Use, through which it takes words from the including element
 * and calls back for that element's content. An element that can't be resolved is logged and left
 * out.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Reads screen files into plans.</summary>
sealed partial class PlanReader(string file, string root, PlanReader? user)
{
    /// <summary>
    /// Kept as fields because constructor parameters can't be read through another instance, which
    /// the check for endless inclusion does.
    /// </summary>
    readonly string root = root;
    readonly PlanReader? user = user;

    /// <summary>Attributes and content with which one screen file includes another.</summary>
    sealed class Use(Dictionary<string, string> words, string text, Action<Plan> inside)
    {
        public readonly Dictionary<string, string> Words = words;
        public readonly string Text = text;
        public readonly Action<Plan> Inside = inside;
        /// <summary>
        /// Words that the included file has asked for in braces. The others are set on its root
        /// object after it is read.
        /// </summary>
        public readonly HashSet<string> Taken = [];
        /// <summary>
        /// Set once an Inside element has received the content, so that it isn't added to the root
        /// as well.
        /// </summary>
        public bool Placed;
    }

    public static Plan? Read(string name)
    {
        if (!Screens.Files.TryGetValue(name, out var path)) return null;
        return Read(name, path, null, null);
    }

    static Plan? Read(string name, string path, Use? use, PlanReader? user) =>
        Screens.Read(path) is { } top ? new PlanReader(Screens.NameOf(path), name, user).Element(top, use, null) : null;

    Plan? Element(XElement element, Use? use, int? number)
    {
        var line = ((IXmlLineInfo)element).LineNumber;
        var tag = element.Name.LocalName;
        var words = new Dictionary<string, string>();
        // An attribute with a brace that can't be filled is dropped: width="{w}" without a given w
        // leaves the width to the styles or the class.
        foreach (var attribute in element.Attributes())
            if (Substitute(attribute.Value, use, number) is { } value) words[attribute.Name.LocalName] = value;
        var text = Substitute(Text(element), use, number) ?? "";

        // A tag equal to the file's own name means the class, so a file Button can have Button as
        // its root without including itself.
        if (tag != root && char.IsUpper(tag[0]) && Screens.Files.TryGetValue(tag, out var path))
        {
            for (var around = this; around != null; around = around.user)
                if (around.root == tag)
                {
                    Screens.LogError($"{file}:{line}", $"{tag} would stand in itself for ever");
                    return null;
                }
            // The content keeps the use and number of the file it is written in, so its braces are
            // filled from there and not from the included file.
            var part = new Use(words, text, plan => Contents(element, plan, use, number));
            if (Read(tag, path, part, this) is not { } built) return null;
            foreach (var (word, value) in words)
                if (!part.Taken.Contains(word)) SetAttribute(built, word, value);
            if (text != "" && !part.Taken.Contains("text")) built.Set("text", text);
            if (!part.Placed) Contents(element, built, use, number);
            return built;
        }

        if (Screens.ClassOf(char.ToUpperInvariant(tag[0]) + tag[1..]) is not { } type)
        {
            Screens.LogError($"{file}:{line}", $"no class or file {tag}");
            return null;
        }
        var plan = new Plan { File = file, Line = line, Class = type };
        var styles = words.GetValueOrDefault("style");
        // The including element's style replaces the root's own, unless a {style} in the root
        // element has already taken it.
        if (use != null && use.Words.TryGetValue("style", out var overruled) && element.Parent == null && !use.Taken.Contains("style"))
        {
            use.Taken.Add("style");
            styles = overruled;
        }
        // Only the style of the nearest class in the chain applies. Plan.Set replaces earlier
        // values, so listed styles override this one, later styles override earlier ones, and the
        // element's own attributes override them all.
        if (char.IsUpper(tag[0]))
            for (var at = type; at != null && at != typeof(Component); at = at.BaseType)
                if (Theme.Styles.TryGetValue(at.Name, out var known))
                {
                    foreach (var (word, value) in known) plan.Set(word, value);
                    break;
                }
        foreach (var style in styles?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [])
            if (Theme.Styles.TryGetValue(style, out var known)) foreach (var (word, value) in known) plan.Set(word, value);
            else Screens.LogError(plan.Where, $"no style {style}");
        foreach (var (word, value) in words) SetAttribute(plan, word, value);
        if (text != "") plan.Set("text", text);
        Contents(element, plan, use, number);
        return plan;
    }

    static void SetAttribute(Plan plan, string word, string value)
    {
        switch (word)
        {
            case "name": plan.Name = value; break;
            case "template": plan.Template = value; break;
            case "style" or "repeat" or "if": break;
            default: plan.Set(word, value); break;
        }
    }

    void Contents(XElement element, Plan plan, Use? use, int? number)
    {
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName == "Inside")
            {
                if (use == null) continue;
                use.Placed = true;
                use.Inside(plan);
                continue;
            }
            // Only the presence of the word counts, not its value. In a file that isn't included,
            // an element with such a condition is left out.
            if (child.Attribute("if")?.Value is { } word && use?.Words.ContainsKey(word) != true) continue;
            // A capital makes a child object, a small letter a further component of the same
            // object.
            foreach (var count in Numbers(child, use, number))
                if (Element(child, use, count) is { } built) (char.IsUpper(child.Name.LocalName[0]) ? plan.Children : plan.Components).Add(built);
        }
    }

    /// <summary>
    /// Without a repeat the surrounding number is passed on, so {n} still works deeper inside.
    /// "2..4" gives 2, 3 and 4; a range may have at most 1000 numbers.
    /// </summary>
    IEnumerable<int?> Numbers(XElement element, Use? use, int? around)
    {
        if (element.Attribute("repeat") is not { } asked) return [around];
        if (Substitute(asked.Value, use, around) is not { } repeat) return [];
        var ends = repeat.Split("..");
        if (ends.Length == 2 && int.TryParse(ends[0], out var first) && int.TryParse(ends[1], out var last) && last - first is >= 0 and < 1000)
            return Enumerable.Range(first, last - first + 1).Select(n => (int?)n);
        Screens.LogError($"{file}:{((IXmlLineInfo)element).LineNumber}", $"repeat is first..last, not {repeat}");
        return [];
    }

    /// <summary>
    /// Takes only the element's direct text. Lines lose their indentation and blank lines at both
    /// ends go, while those in the middle stay.
    /// </summary>
    static string Text(XElement element)
    {
        var text = string.Concat(element.Nodes().OfType<XText>().Select(t => t.Value)).Replace("\\n", "\n");
        return string.Join('\n', text.Split('\n').Select(l => l.Trim())).Trim('\n');
    }

    /// <summary>Replaces <c>{name}</c> by the attributes of the including file; null if one of them isn't given.</summary>
    static string? Substitute(string value, Use? use, int? number)
    {
        if (!value.Contains('{')) return value;
        var missing = false;
        var filled = Brace().Replace(value, match =>
        {
            var word = match.Groups[1].Value;
            if (word == "n" && number != null) return number.Value.ToString();
            // Noted even if no value is given. One missing word makes the whole result null, so
            // "{a} {b}" with only a given yields nothing.
            use?.Taken.Add(word);
            if (use != null && use.Words.TryGetValue(word, out var given)) return given;
            if (word == "text" && use?.Text is { Length: > 0 } text) return text;
            missing = true;
            return "";
        });
        return missing ? null : filled;
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Brace();
}
