/*
 * Drives two shader values on a set of models: a key that switches the effect on, and an intensity
 * that is faded from 0 to 1 and back. SetRenderers and SetDuration should be called before
 * OnStarted, which sets the key once and runs Animate. At the end Animate destroys the object, and
 * OnDestroyed removes both values, also when the effect is cut short.
 */
namespace Brinewake.Battle.Spare;

/// <summary>Fades a material effect in on some models, holds it and fades it out.</summary>
public sealed class MaterialAnimationEffect : Component
{
    public string shaderKeyParameterName = "", intencityParameterName = "";
    /// <summary>
    /// The duration includes both fades. With 3 and a fade of 0.5, the effect holds for 2 seconds;
    /// with −1 or anything up to 1, it fades out at once and lasts 1 second.
    /// </summary>
    public float fadeDuration = 0.5f, duration = -1;
    Model[] renderers = [];

    public void SetRenderers(IEnumerable<Model> models) => renderers = [.. models];
    public void SetDuration(float value) => duration = value;

    protected override void OnStarted()
    {
        if (intencityParameterName.Length == 0 || shaderKeyParameterName.Length == 0)
        {
            World.Log.Error(Object.Name + ".MaterialAnimationEffect: Bad config");
            return;
        }
        foreach (var model in renderers) model.Values[shaderKeyParameterName] = 1;
        Run(Animate());
    }

    IEnumerator<Wait> Animate()
    {
        yield return Tween(0, 1, fadeDuration, Set);
        if (duration > 2 * fadeDuration) yield return Wait.Seconds(duration - 2 * fadeDuration);
        yield return Tween(1, 0, fadeDuration, Set);
        Object.Destroy();
    }

    void Set(float value)
    {
        foreach (var model in renderers) model.Values[intencityParameterName] = value;
    }

    protected override void OnDestroyed()
    {
        foreach (var model in renderers)
        {
            model.Values.Remove(intencityParameterName);
            model.Values.Remove(shaderKeyParameterName);
        }
    }
}
