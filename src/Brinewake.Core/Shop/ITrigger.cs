namespace Brinewake.Core.Shop;

/// <summary>A condition that rows of the shop's tables name.</summary>
public interface ITrigger
{
    /// <summary>Reads the condition's value from the row.</summary>
    void Setup(string value);
    bool Check();
}
