using Brinewake.Desktop.Audio;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>Saves a sound as the game plays it, so that one can listen to a recipe while writing it.</summary>
sealed class SoundCommand : ICommand
{
    public string Name => "sound";
    public string Usage => "NAME FILE.wav";
    public string Help => "saves a sound of content/sounds, with all its versions one after another";

    public int Run(string[] arguments)
    {
        var (name, folder) = (arguments[0], Path.Combine(Folders.Content, "sounds"));
        var recipes = Recipe.ReadAll(folder);
        var recipe = recipes.Find(recipe => recipe.Name == name)
            ?? throw new BadOptionException($"There is no sound '{name}'.{Nearest.Hint(name, recipes.Select(recipe => recipe.Name))}");
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(arguments[1]))!);
        File.WriteAllBytes(arguments[1], (Recording.Read(folder, name) ?? Synthesiser.Render(recipe)).ToWav());
        return 0;
    }
}
