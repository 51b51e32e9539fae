/*
 * Finds the template of a hole by damage or by size, and a random sprite for it.
 */
namespace Brinewake.Battle.Graph;

/// <summary>How a hole looks, by the damage that remains in it.</summary>
public sealed class ShipHoleSettings
{
    public enum Size { None, Small, Medium, Big, Huge }
    public sealed record HoleTemplate { public Size size; public float minDamage, scale = 1; }

    public List<HoleTemplate> holeTemplates = [];
    public List<Sprite> holeSprites = [];

    /// <summary>
    /// The last match wins, so templates must stand in rising minDamage: with 1, 5 and 10, damage 7
    /// gets the one of 5. Huge is found only by size.
    /// </summary>
    public HoleTemplate? GetHoleTemplate(float damage) => holeTemplates.FindLast(template => template.size != Size.Huge && template.minDamage <= damage);
    public HoleTemplate? GetHoleTemplate(Size size) => holeTemplates.FindLast(template => template.size == size);
    public Sprite? GetRandomHoleTexture() => holeSprites.Count == 0 ? null : World.Current.Random.Looks.Pick(holeSprites);
}
