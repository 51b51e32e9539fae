/*
 * Holds the outcome of the battle that a subclass reads and changes. Init must run before
 * CanBeUsed and Use, because the constructor leaves response and profileData null.
 */
namespace Brinewake.Core.Boosters;

/// <summary>A booster that the rules service applies to the result of a skirmish.</summary>
public abstract class ServerBooster(BoosterTemplate template) : IBooster
{
    public readonly BoosterTemplate template = template;
    protected SkirmishBattleEndedResponse response = null!;
    protected ServerProfileData profileData = null!;
    protected bool isVictory;

    /// <summary>
    /// Keeps references, so Use works directly on the caller's response and profile.
    /// </summary>
    public void Init(SkirmishBattleEndedResponse response, bool isVictory, ServerProfileData profileData) =>
        (this.response, this.isVictory, this.profileData) = (response, isVictory, profileData);

    public abstract bool CanBeUsed();
    public abstract void Use();
    public abstract string[] GetBoosterValues();
}
