using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin.Artist;

/// <summary>A method, type or field of this solution in compiled form: its own content, and the parts that it refers to.</summary>
sealed class CodePart
{
    public const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<short, OperandType> operands = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value, code => code.OperandType);
    static readonly Dictionary<(Module, int, bool), CodePart> all = [];
    static readonly Dictionary<Module, string?> versions = [];
    static readonly string? us = Company(typeof(CodePart).Module);

    readonly MemberInfo? member;
    readonly bool mirrored;
    readonly StringBuilder said = new();
    readonly List<CodePart> next = [];
    byte[]? own;

    CodePart(MemberInfo? member, bool mirrored) => (this.member, this.mirrored) = (member, mirrored);

    /// <summary>The number of the last <see cref="Fingerprint"/> that reached this part, and the part's own number in it.</summary>
    public int Walk, Number;

    public byte[] Own
    {
        get
        {
            if (own != null) return own;
            if (member != null) Read(member);
            own = SHA256.HashData(Encoding.UTF8.GetBytes(said.ToString()));
            said.Clear().Capacity = 0;
            return own;
        }
    }

    /// <summary>Empty until <see cref="Own"/> has been read.</summary>
    public IReadOnlyList<CodePart> Next => next;

    /// <summary>Returns a part that contains only a reference to the member.</summary>
    public static CodePart Referring(MemberInfo member)
    {
        var part = new CodePart(null, false);
        part.Refer(member);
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
            versions[module] = version = Company(module) == us ? null
                : Path.GetDirectoryName(module.FullyQualifiedName) == Path.GetDirectoryName(typeof(object).Module.FullyQualifiedName) ? ""
                : $"{module.ModuleVersionId}";
        return version;
    }

    static MemberInfo Definition(MemberInfo member) => member switch
    {
        Type { IsGenericType: true } type => type.GetGenericTypeDefinition(),
        MethodBase method when method.IsGenericMethod || method.DeclaringType is { IsGenericType: true } => method.Module.ResolveMethod(method.MetadataToken)!,
        FieldInfo { DeclaringType.IsGenericType: true } field => field.Module.ResolveField(field.MetadataToken)!,
        _ => member,
    };

    void Lead(MemberInfo to, bool mirrored = false)
    {
        var key = (to.Module, to.MetadataToken, mirrored);
        if (!all.TryGetValue(key, out var part)) all[key] = part = new(Definition(to), mirrored);
        next.Add(part);
        Say('@');
    }

    void Say(object? what) => said.Append(what).Append('\n');

    void Refer(MemberInfo to)
    {
        if (to is Type { HasElementType: true } many)
        {
            Say(many.Name[^1]);
            Refer(many.GetElementType()!);
            return;
        }
        if (to is Type { IsGenericParameter: true } or Type { IsFunctionPointer: true })
        {
            Say(to.Name);
            return;
        }
        var given = (to as Type ?? to.DeclaringType)?.GetGenericArguments() ?? [];
        if (to is MethodInfo { IsGenericMethod: true } method)
        {
            given = [.. given, .. method.GetGenericArguments()];
            // The serializer accesses the members of its type arguments by name.
            if (to.Module.Name == "System.Text.Json.dll") foreach (var type in given) Mirror(type);
        }
        foreach (var type in given) Refer(type);
        if (Version(to.Module) is { } version) Say($"{version} {to.DeclaringType?.Name} {Definition(to)}");
        else Lead(to);
    }

    /// <summary>Adds all members of a type that is used by reflection, since any of them may be accessed by name.</summary>
    void Mirror(Type type)
    {
        if (type.HasElementType) Mirror(type.GetElementType()!);
        foreach (var inner in type.GetGenericArguments()) Mirror(inner);
        if (!type.IsGenericParameter && !type.HasElementType && IsOurs(type.Module)) Lead(type, true);
    }

    void Read(MemberInfo member)
    {
        switch (member)
        {
            case Type type when mirrored:
                foreach (var one in type.GetMembers(Declared))
                {
                    Say(one.Name);
                    foreach (var note in one.CustomAttributes) Say(note);
                    if (one is MethodBase or FieldInfo) Lead(one);
                    if ((one as PropertyInfo)?.PropertyType is { } kept || (kept = (one as FieldInfo)?.FieldType) != null) Mirror(kept);
                }
                break;
            case Type { IsEnum: true } type:
                foreach (var field in type.GetFields(BindingFlags.Static | BindingFlags.Public)) Say($"{field.Name} {field.GetRawConstantValue()}");
                break;
            case Type type:
                // An instance can be used through its base type and its interfaces.
                if (type.BaseType != null) Refer(type.BaseType);
                foreach (var promise in type.GetInterfaces()) Refer(promise);
                foreach (var method in type.GetMethods(Declared).Where(method => method.IsVirtual)) Lead(method);
                if (type.GetConstructor(Declared & ~BindingFlags.Static, []) is { } plain) Lead(plain);
                Begin(type);
                break;
            case FieldInfo field:
                Refer(field.FieldType);
                // The compiler derives the names of these fields from their data.
                if (field.Attributes.HasFlag(FieldAttributes.HasFieldRVA)) Say(field.Name);
                if (field.IsStatic) Begin(field.DeclaringType!);
                break;
            case MethodBase method:
                if (method.IsStatic || method.IsConstructor) Begin(method.DeclaringType!);
                if (method is ConstructorInfo { IsStatic: false }) Lead(method.DeclaringType!);
                if (method.GetMethodBody() is { } body) Read(method, body);
                else Say(method.IsAbstract ? "" : method.Name);
                break;
        }
    }

    void Begin(Type type)
    {
        if (type.TypeInitializer is { } first) Lead(first);
    }

    void Read(MethodBase method, MethodBody body)
    {
        foreach (var clause in body.ExceptionHandlingClauses) Say(clause);
        var code = body.GetILAsByteArray()!;
        var ofType = method.DeclaringType?.GetGenericArguments();
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < code.Length;)
        {
            var start = at;
            short operation = code[at++];
            if (operation == 0xfe) operation = (short)(0xfe00 | code[at++]);
            var kind = operands[operation];
            var value = at;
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
                    Say($"\"{text}\"{Sources.Meant(text)}");
                    break;
                // These operands are metadata tokens, which change whenever the assembly does: what they refer to is recorded instead.
                case OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok:
                    Say(operation);
                    var to = method.Module.ResolveMember(BitConverter.ToInt32(code, value), ofType, ofMethod)!;
                    Refer(to);
                    if (kind == OperandType.InlineTok && to is Type type) Mirror(type);
                    break;
                default:
                    said.Append(Convert.ToHexString(code, start, at - start));
                    break;
            }
        }
    }
}
