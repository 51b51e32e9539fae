namespace Brinewake.Program.Checks;

/// <summary>Templates and theme: every element, field, id, colour, method and other name in them exists.</summary>
sealed class TemplatesCheck : IContentCheck
{
    public string Name => "templates";

    public IEnumerable<string> Run()
    {
        try { return GameContent.Read().Check(); }
        catch (ContentException bad) { return bad.Faults; }
    }
}
