namespace Brinewake.Core.Shop;

/// <summary>A condition under which the game asks for a rating or to join its community.</summary>
public interface IRateTrigger
{
    void Setup(string value);
    bool Check();
}
