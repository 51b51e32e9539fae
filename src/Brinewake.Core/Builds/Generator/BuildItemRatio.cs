namespace Brinewake.Core.Builds.Generator;

/// <summary>A type of enemy ship: which share of it is crew and which is guns, in percent.</summary>
public sealed class BuildItemRatio : AbstractTemplate
{
    [Needed("crew_ideal")] public float crewIdeal;
    [Needed("crew_dispersion")] public float crewDispersion;
    [Needed("cannons_ideal")] public float cannonsIdeal;
    [Needed("cannons_dispersion")] public float cannonsDispersion;
}
