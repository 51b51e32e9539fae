namespace Brinewake.Core.Shop;

/// <summary>Compares a parameter set by earlier offers or prompts. Without a value, it is met until the parameter has been set.</summary>
public sealed class ParamTrigger(string prefix, string name, string value) : IOfferTrigger, IRateTrigger
{
    readonly string paramName = prefix + "_" + name;
    string paramValue = value;

    public string Name => name;
    public void Setup(string newValue) => paramValue = newValue;
    public bool HasPass() => Check();
    public bool Check() => paramValue.Length == 0 ? !UserProfile.HasTriggerParam(paramName) : UserProfile.GetTriggerParam(paramName) == paramValue;
    public override string ToString() =>
        $"{{ Type: {nameof(ParamTrigger)}, Param: {paramName} Value: {(paramValue.Length == 0 ? "-" : paramValue)} }}";
}
