/*
 * Swaps the shader of the models found below this object for lowMaterial at low quality, and gives
 * each its own back at other levels. Apply runs at the start and at each change of quality.
 */
namespace Brinewake.Battle.Spare;

/// <summary>Uses a plain shader for everything below it at the lowest picture quality.</summary>
public sealed class LowShader : Component
{
    public string lowMaterial = "";
    readonly Dictionary<Model, string> myRenderers = [];

    protected override void OnStarted()
    {
        // Shaders must be recorded before the first Apply, or lowMaterial would be remembered as a
        // model's own. Models added later are not covered.
        foreach (var model in Object.FindAll<Model>()) myRenderers[model] = model.Shader;
        if (lowMaterial.Length == 0 || myRenderers.Count == 0) return;
        this.Listen(GlobalEvents.QualityChanged, Apply);
        Apply();
    }

    void Apply()
    {
        var low = World.Display.Quality == (int)QualityLevel.Low;
        foreach (var (model, own) in myRenderers) model.Shader = low ? lowMaterial : own;
    }
}
