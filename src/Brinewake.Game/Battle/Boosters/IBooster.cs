/*
 * Separates the question whether a booster can be used from using it.
 */
namespace Brinewake.Battle.Boosters;

public interface IBooster
{
    bool CanBeUsed();
    void Use();
    string[] GetBoosterValues();
}
