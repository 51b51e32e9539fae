namespace Brinewake.Core.Boosters;

/// <summary>Acts on the answer that ends a skirmish, inside the rules service.</summary>
public abstract class ServerBooster(BoosterTemplate template) : IBooster
{
    public readonly BoosterTemplate template = template;
    protected SkirmishBattleEndedResponse response = null!;
    protected ServerProfileData profileData = null!;
    protected bool isVictory;

    public void Init(SkirmishBattleEndedResponse response, bool isVictory, ServerProfileData profileData) =>
        (this.response, this.isVictory, this.profileData) = (response, isVictory, profileData);

    public abstract bool CanBeUsed();
    public abstract void Use();
    public abstract string[] GetBoosterValues();
}
