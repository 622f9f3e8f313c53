namespace MirelQuorin.Backend;

/// <summary>The field holds the id of a row of that kind, or a list of them. Checked when all tables are read.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class OfAttribute(Type kind) : Attribute
{
    public Type Kind => kind;
}
