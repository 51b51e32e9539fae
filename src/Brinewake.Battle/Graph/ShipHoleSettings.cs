namespace Brinewake.Battle.Graph;

/// <summary>The appearance of a hole, depending on its remaining damage.</summary>
public sealed class ShipHoleSettings
{
    public enum Size { None, Small, Medium, Big, Huge }
    public sealed record HoleTemplate { public Size size; public float minDamage, scale = 1; }

    public List<HoleTemplate> holeTemplates = [];
    public List<Sprite> holeSprites = [];

    /// <summary>Written without LINQ, because it is called in every step of a repair.</summary>
    public HoleTemplate? GetHoleTemplate(float damage)
    {
        HoleTemplate? found = null;
        foreach (var template in holeTemplates) if (template.size != Size.Huge && template.minDamage <= damage) found = template;
        return found;
    }
    public HoleTemplate? GetHoleTemplate(Size size) => holeTemplates.FindLast(template => template.size == size);
    public Sprite? GetRandomHoleTexture() => holeSprites.Count == 0 ? null : World.Current.Random.Effects.Pick(holeSprites);
}
