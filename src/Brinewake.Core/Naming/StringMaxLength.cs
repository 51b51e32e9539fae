/*
 * Accepts lengths up to and including maxLength, counted in UTF-16 units, and supplies the limit
 * for the message.
 */
namespace Brinewake.Core.Naming;

public readonly struct StringMaxLength(int maxLength) : IValidationRule<string>
{
    public bool Validate(string data) => data.Length <= maxLength;
    public string GetErrorCode() => "too_long";
    public string[] GetErrorAdditionalData() => [maxLength.ToString()];
}
