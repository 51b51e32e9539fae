/*
 * Rejects null and zero-length strings; one made only of blanks passes.
 */
namespace Brinewake.Core.Naming;

public readonly struct StringNotEmpty : IValidationRule<string?>
{
    public bool Validate(string? data) => !string.IsNullOrEmpty(data);
    public string GetErrorCode() => "empty";
    public string[]? GetErrorAdditionalData() => null;
}
