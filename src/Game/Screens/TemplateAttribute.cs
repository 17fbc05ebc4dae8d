namespace Game;

/// <summary>Names the template of a screen's type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TemplateAttribute(string name) : Attribute
{
    public string Name => name;
}
