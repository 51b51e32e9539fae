namespace Brinewake.Core.Naming;

public interface IValidationRule<in T>
{
    bool Validate(T data);
    /// <summary>Ends the key of the message that tells the player what is wrong.</summary>
    string GetErrorCode();
    /// <summary>What the message needs besides, if anything.</summary>
    string[]? GetErrorAdditionalData();
}
