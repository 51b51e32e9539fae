namespace Brinewake.Engine.Templating;

public sealed class ContentException(IReadOnlyList<string> faults) : Exception(string.Join("\n", faults))
{
    public IReadOnlyList<string> Faults => faults;
}
