namespace MirelQuorin.Backend;

/// <summary>The field contains the id of a row of this type, or a list of such ids. This is checked after all tables have been read.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class IdOfAttribute(Type kind) : Attribute
{
    public Type Kind => kind;
}
