namespace Brinewake.Core.Profile;

/// <summary>The validation error of a name; each text name is the rule's error code.</summary>
public enum ProfileUpdateStatus
{
    [Name("ok")] AllOk = 0,
    [Name("empty")] NameEmpty = 1,
    [Name("too_long")] NameTooLong = 2,
    [Name("invalid_characters")] InvalidCharacters = 3,
    [Name("is_abusive")] AbusiveName = 4,
}
