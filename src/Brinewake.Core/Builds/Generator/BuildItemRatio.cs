namespace Brinewake.Core.Builds.Generator;

/// <summary>A kind of enemy ship: how much of its strength is crew and how much guns, in percent.</summary>
public sealed class BuildItemRatio : AbstractTemplate
{
    [Needed("crew_ideal")] public float crewIdeal;
    [Needed("crew_dispersion")] public float crewDispersion;
    [Needed("cannons_ideal")] public float cannonsIdeal;
    [Needed("cannons_dispersion")] public float cannonsDispersion;
}
