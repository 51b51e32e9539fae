/*
 * Tells the content which pictures, models and sounds exist and then lets it check itself, an
 * order it needs to compare names with them.
 */
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;

namespace Brinewake.Program.Checks;

/// <summary>Templates and theme: every element, field, id, colour, method and other name in them exists.</summary>
sealed class TemplatesCheck : IContentCheck
{
    public string Name => "templates";

    public IEnumerable<string> Run()
    {
        var content = GameContent.Read();
        content.HasPicture = new PictureNames().IsMeant;
        var models = Path.Combine(Folders.Content, "models");
        // Skies are named with their folder and without extension: a file 'dawn' in 'sky' becomes
        // 'sky/dawn'. The sea is added by name beside the model files.
        var skies = Directory.EnumerateFiles(Path.Combine(models, "sky")).Select(file => "sky/" + Path.GetFileNameWithoutExtension(file));
        content.Know<MeshKey>([.. new ModelFiles(models).Names, ScenePainter.Sea, .. skies]);
        content.Know<SoundKey>(SoundFiles.Read(Path.Combine(Folders.Content, "sounds")).Keys);
        return content.Check();
    }
}
