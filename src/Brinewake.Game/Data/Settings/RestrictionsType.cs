namespace Brinewake.Data.Settings;

/// <summary>Why a part of the game is still closed.</summary>
public enum RestrictionsType
{
    None,
    Level,
    Tutorial,
    ComingSoon,
    ReachWoodLeague,
}
