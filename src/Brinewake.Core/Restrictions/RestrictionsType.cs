namespace Brinewake.Core.Restrictions;

/// <summary>Why a part of the game is still locked.</summary>
public enum RestrictionsType
{
    [Name("none")] None,
    [Name("level")] Level,
    [Name("tutorial")] Tutorial,
    [Name("coming_soon")] ComingSoon,
    [Name("reach_wood_league")] ReachWoodLeague,
}
