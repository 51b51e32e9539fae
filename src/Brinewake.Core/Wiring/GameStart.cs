namespace Brinewake.Core.Wiring;

/// <summary>Sets up a new world for this game.</summary>
public static class GameStart
{
    public const string Scenes = "scenes/";

    /// <summary>What every game needs, including tests and battles without a lobby.</summary>
    public static void Prepare(World world)
    {
        world.Translate = key => Localization.Instance.Get(key);
        var audio = new ToolkitAudioPlayer(world);
        world.Services.Add<IAudioService>(audio);
        world.Ui.Clicked += works => audio.Play(works ? "button_common" : "action_denial");
    }
}
