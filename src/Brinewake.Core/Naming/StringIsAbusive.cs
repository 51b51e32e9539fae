/*
 * Delegates to BadWordChecker; despite the type's name, Validate returns true for an acceptable
 * string.
 */
namespace Brinewake.Core.Naming;

public readonly struct StringIsAbusive : IValidationRule<string>
{
    public bool Validate(string data) => BadWordChecker.IsKindString(data);
    public string GetErrorCode() => "is_abusive";
    public string[]? GetErrorAdditionalData() => null;
}
