/*
 * Accepts a string in which the pattern finds a match, so a pattern needs anchors to cover the
 * whole string, as the preset has.
 */
using System.Text.RegularExpressions;

namespace Brinewake.Core.Naming;

public readonly struct StringInvalidCharactersRegExp(string regExp) : IValidationRule<string>
{
    /// <summary>Letters of any script, digits, underscores and spaces.</summary>
    public const string Preset_PlayerName = @"^[\w\s]+$";

    public bool Validate(string data) => Regex.IsMatch(data, regExp);
    public string GetErrorCode() => "invalid_characters";
    public string[]? GetErrorAdditionalData() => null;
}
