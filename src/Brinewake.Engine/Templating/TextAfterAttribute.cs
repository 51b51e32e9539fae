namespace Brinewake.Engine.Templating;

/// <summary>For a field with the end of a text's key. Files that fill it are reported if there is no text with this beginning and that end.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TextAfterAttribute(string beginning) : Attribute
{
    public string Beginning => beginning;
}
