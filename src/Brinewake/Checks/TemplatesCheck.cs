using Brinewake.Desktop.Drawing;

namespace Brinewake.Program.Checks;

/// <summary>Templates and theme: every element, field, id, colour, method and other name in them exists.</summary>
sealed class TemplatesCheck : IContentCheck
{
    public string Name => "templates";

    public IEnumerable<string> Run()
    {
        var content = GameContent.Read();
        content.HasPicture = new PictureNames().Has;
        try { return content.Check(); }
        catch (ContentException bad) { return bad.Faults; }
    }
}
