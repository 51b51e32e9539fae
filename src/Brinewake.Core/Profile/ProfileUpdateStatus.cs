namespace Brinewake.Core.Profile;

/// <summary>What is wrong with a name, as its rule calls it.</summary>
public enum ProfileUpdateStatus
{
    [Name("ok")] AllOk = 0,
    [Name("empty")] NameEmpty = 1,
    [Name("too_long")] NameTooLong = 2,
    [Name("invalid_characters")] InvalidCharacters = 3,
    [Name("is_abusive")] AbusiveName = 4,
}
