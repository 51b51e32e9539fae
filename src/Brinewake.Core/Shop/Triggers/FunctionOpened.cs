/*
 * Parses the function's name once and then asks the profile whether the player has it, so Check
 * and HasPass agree.
 */
namespace Brinewake.Core.Shop.Triggers;

public struct FunctionOpened : IOfferTrigger, IRateTrigger
{
    Functions function;

    public void Setup(string value) => function = Utils.ParseEnum<Functions>(value);
    public readonly bool Check() => UserProfile.HasFunction(function);
    public readonly bool HasPass() => Check();
    public override readonly string ToString() => TriggerTexts.Print(nameof(FunctionOpened), function);
}
