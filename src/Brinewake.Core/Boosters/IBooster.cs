/*
 * Describes a booster in use: ask CanBeUsed first, then call Use.
 */
namespace Brinewake.Core.Boosters;

public interface IBooster
{
    bool CanBeUsed();
    void Use();
    string[] GetBoosterValues();
}
