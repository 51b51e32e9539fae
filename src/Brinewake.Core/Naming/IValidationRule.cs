namespace Brinewake.Core.Naming;

public interface IValidationRule<in T>
{
    bool Validate(T data);
    /// <summary>Suffix of the text key for the error message.</summary>
    string GetErrorCode();
    /// <summary>Values for the error message, if it needs any.</summary>
    string[]? GetErrorAdditionalData();
}
