/*
 * Turns compiled code into a graph of hashed parts that Fingerprint walks. Hash reads a member's
 * metadata and IL on first use, writes what identifies it to content as text, and collects the
 * parts it refers to in references, without reading those in turn. Inside, Read passes what it
 * finds to AddMember, which follows the solution's own code through AddReference and records other
 * code by version and name. Parts are cached in static dictionaries that have no lock of their
 * own: Fingerprint.Of holds its gate while it uses them.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin.Artist;

/// <summary>A method, type or field of this solution in compiled form: its own content, and the parts that it refers to.</summary>
sealed class CodePart
{
    /// <summary>
    /// Inherited members are left out, so whoever needs them has to visit each base type, as
    /// Fingerprint does.
    /// </summary>
    public const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<short, OperandType> operands = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value, code => code.OperandType);
    /// <summary>
    /// Metadata tokens are unique only within a module. The flag gives a type a second part when it
    /// is used by reflection, because that one has other content.
    /// </summary>
    static readonly Dictionary<(Module, int, bool), CodePart> all = [];
    /// <summary>
    /// A stored null means the solution's own code, so a lookup must test for the key and not for
    /// the value.
    /// </summary>
    static readonly Dictionary<Module, string?> versions = [];
    static readonly string? ownCompany = Company(typeof(CodePart).Module);

    readonly MemberInfo? member;
    readonly bool reflected;
    readonly StringBuilder content = new();
    readonly List<CodePart> references = [];
    byte[]? hash;

    CodePart(MemberInfo? member, bool reflected) => (this.member, this.reflected) = (member, reflected);

    /// <summary>The number of the last <see cref="Fingerprint"/> that reached this part, and the part's own number in it.</summary>
    public int Traversal, Number;

    public byte[] Hash
    {
        get
        {
            if (hash != null) return hash;
            // Only registers references and never asks for their hashes, so methods that call each
            // other don't recurse endlessly here.
            if (member != null) Read(member);
            hash = SHA256.HashData(Encoding.UTF8.GetBytes(content.ToString()));
            content.Clear().Capacity = 0;
            return hash;
        }
    }

    /// <summary>Empty until <see cref="Hash"/> has been read.</summary>
    public IReadOnlyList<CodePart> References => references;

    /// <summary>Returns a part that contains only a reference to the member.</summary>
    public static CodePart ReferenceTo(MemberInfo member)
    {
        // This part isn't entered in the cache and has no member to read: its content is complete
        // before Hash is first used.
        var part = new CodePart(null, false);
        part.AddMember(member);
        return part;
    }

    public static bool IsOurs(Module module) => Version(module) == null;

    static string? Company(Module module) => module.Assembly.GetCustomAttribute<AssemblyCompanyAttribute>()?.Company;

    /// <summary>
    /// Returns null for this solution's code, which is compared by content, "" for the framework, whose version is ignored, and otherwise a version id.
    /// </summary>
    static string? Version(Module module)
    {
        if (!versions.TryGetValue(module, out var version))
            versions[module] = version = Company(module) == ownCompany ? null
                : Path.GetDirectoryName(module.FullyQualifiedName) == Path.GetDirectoryName(typeof(object).Module.FullyQualifiedName) ? ""
                : $"{module.ModuleVersionId}";
        return version;
    }

    /// <summary>
    /// Leads every constructed form back to its open definition, List&lt;int&gt;.Add to
    /// List&lt;T&gt;.Add, so that all forms share one part. AddMember records the type arguments
    /// separately.
    /// </summary>
    static MemberInfo Definition(MemberInfo member) => member switch
    {
        Type { IsGenericType: true } type => type.GetGenericTypeDefinition(),
        MethodBase method when method.IsGenericMethod || method.DeclaringType is { IsGenericType: true } => method.Module.ResolveMethod(method.MetadataToken)!,
        FieldInfo { DeclaringType.IsGenericType: true } field => field.Module.ResolveField(field.MetadataToken)!,
        _ => member,
    };

    void AddReference(MemberInfo to, bool reflected = false)
    {
        var key = (to.Module, to.MetadataToken, reflected);
        if (!all.TryGetValue(key, out var part)) all[key] = part = new(Definition(to), reflected);
        references.Add(part);
        // The mark shows where a reference stands, but not to what. Fingerprint adds the numbers
        // in the order of the list, so each mark needs exactly one entry there, even for a
        // repeated target.
        Append('@');
    }

    void Append(object? what) => content.Append(what).Append('\n');

    void AddMember(MemberInfo to)
    {
        // Arrays, pointers and by-reference types are unwrapped from the outside: int[]& writes
        // "&", then "]", then int.
        if (to is Type { HasElementType: true } many)
        {
            Append(many.Name[^1]);
            AddMember(many.GetElementType()!);
            return;
        }
        if (to is Type { IsGenericParameter: true } or Type { IsFunctionPointer: true })
        {
            Append(to.Name);
            return;
        }
        // A type gives its own arguments, a method or field those of its declaring type. Without
        // them, uses of List<int> and List<string> would look the same.
        var given = (to as Type ?? to.DeclaringType)?.GetGenericArguments() ?? [];
        if (to is MethodInfo { IsGenericMethod: true } method)
        {
            given = [.. given, .. method.GetGenericArguments()];
            // The serializer accesses the members of its type arguments by name.
            if (to.Module.Name == "System.Text.Json.dll") foreach (var type in given) AddReflectedType(type);
        }
        foreach (var type in given) AddMember(type);
        // Code from elsewhere ends the walk here: its body isn't read, and only the version stands
        // for its content.
        if (Version(to.Module) is { } version) Append($"{version} {to.DeclaringType?.Name} {Definition(to)}");
        else AddReference(to);
    }

    /// <summary>Adds all members of a type that is used by reflection, since any of them may be accessed by name.</summary>
    void AddReflectedType(Type type)
    {
        // Looks inside arrays and type arguments: List<Row[]> leads to Row. Types that contain
        // themselves are no problem, since their members are read only when the new part is
        // hashed.
        if (type.HasElementType) AddReflectedType(type.GetElementType()!);
        foreach (var inner in type.GetGenericArguments()) AddReflectedType(inner);
        if (!type.IsGenericParameter && !type.HasElementType && IsOurs(type.Module)) AddReference(type, true);
    }

    void Read(MemberInfo member)
    {
        switch (member)
        {
            // Must stay the first case, since the later ones would also match a reflected type.
            // Names count here, unlike in the ordinary case.
            case Type type when reflected:
                foreach (var one in type.GetMembers(Declared))
                {
                    Append(one.Name);
                    foreach (var note in one.CustomAttributes) Append(note);
                    if (one is MethodBase or FieldInfo) AddReference(one);
                    if ((one as PropertyInfo)?.PropertyType is { } kept || (kept = (one as FieldInfo)?.FieldType) != null) AddReflectedType(kept);
                }
                break;
            case Type { IsEnum: true } type:
                // Code that uses an enum holds only the numbers, while names can still show up in
                // formatted text, so both are recorded.
                foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public)) Append($"{field.Name} {field.GetRawConstantValue()}");
                break;
            case Type type:
                // An instance can be used through its base type and its interfaces.
                if (type.BaseType != null) AddMember(type.BaseType);
                foreach (var promise in type.GetInterfaces()) AddMember(promise);
                // A virtual call names the base method, not the override that will run. The
                // overrides are therefore reached through the type.
                foreach (var method in type.GetMethods(Declared).Where(method => method.IsVirtual)) AddReference(method);
                // Generic code can call this constructor through new T() without naming it. The
                // static one has no parameters either and is excluded from the search.
                if (type.GetConstructor(Declared & ~BindingFlags.Static, []) is { } plain) AddReference(plain);
                AddStaticConstructor(type);
                break;
            case FieldInfo field:
                AddMember(field.FieldType);
                // The compiler derives the names of these fields from their data.
                if (field.Attributes.HasFlag(FieldAttributes.HasFieldRVA)) Append(field.Name);
                // The initial value of a static field is assigned in the static constructor, not
                // in the field's metadata.
                if (field.IsStatic) AddStaticConstructor(field.DeclaringType!);
                break;
            case MethodBase method:
                if (method.IsStatic || method.IsConstructor) AddStaticConstructor(method.DeclaringType!);
                // Creating an object brings in its type, and with it the overrides that calls may
                // reach.
                if (method is ConstructorInfo { IsStatic: false }) AddReference(method.DeclaringType!);
                if (method.GetMethodBody() is { } body) Read(method, body);
                else Append(method.IsAbstract ? "" : method.Name);
                break;
        }
    }

    void AddStaticConstructor(Type type)
    {
        if (type.TypeInitializer is { } first) AddReference(first);
    }

    void Read(MethodBase method, MethodBody body)
    {
        // The IL bytes don't show where try blocks and their handlers lie.
        foreach (var clause in body.ExceptionHandlingClauses) Append(clause);
        var code = body.GetILAsByteArray()!;
        // The method is an open definition, so these are its type parameters themselves. Tokens
        // that mention T can't be resolved without them.
        var ofType = method.DeclaringType?.GetGenericArguments();
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < code.Length;)
        {
            var start = at;
            short operation = code[at++];
            // Two-byte operations become negative as a short, as in the keys of operands: 0xfe01
            // is -511.
            if (operation == 0xfe) operation = (short)(0xfe00 | code[at++]);
            var kind = operands[operation];
            var value = at;
            // Each length must be exact, or the following bytes would be taken for operations. A
            // switch holds a count and that many targets: three cases take 4 + 4 * 3 = 16 bytes.
            at += kind switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, value),
                _ => 4,
            };
            switch (kind)
            {
                case OperandType.InlineString:
                    var text = method.Module.ResolveString(BitConverter.ToInt32(code, value));
                    // The content behind the string is included, so an edited text file or theme
                    // colour changes the hash although the code is the same.
                    Append($"\"{text}\"{Sources.ReferencedContent(text)}");
                    break;
                // These operands are metadata tokens, which change whenever the assembly does: what they refer to is recorded instead.
                case OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok:
                    // Keeps different uses of one member apart: call writes 40, callvirt 111.
                    Append(operation);
                    var to = method.Module.ResolveMember(BitConverter.ToInt32(code, value), ofType, ofMethod)!;
                    AddMember(to);
                    // Every record names its own type in a property that the compiler writes. That isn't reflection.
                    if (kind == OperandType.InlineTok && to is Type type && method.Name != "get_EqualityContract") AddReflectedType(type);
                    break;
                default:
                    // The operation is included with its operand: loading the constant 5 in short
                    // form gives 1F05. Branches hold relative distances, so they don't depend on
                    // the method's place in the assembly.
                    content.Append(Convert.ToHexString(code, start, at - start));
                    break;
            }
        }
    }
}
