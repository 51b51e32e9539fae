namespace Brinewake.Core.Shop;

/// <summary>Compares a parameter that earlier offers or prompts have set; without a value it holds until the parameter is set at all.</summary>
public sealed class ParamTrigger(string prefix, string name, string value) : IOfferTrigger, IRateTrigger
{
    readonly string paramName = prefix + "_" + name;
    string paramValue = value;

    public void Setup(string newValue) => paramValue = newValue;
    public bool HasPass() => Check();
    public bool Check() => paramValue.Length == 0 ? !UserProfile.HasTriggerParam(paramName) : UserProfile.GetTriggerParam(paramName) == paramValue;
    public override string ToString() =>
        $"{{ Type: {nameof(ParamTrigger)}, Param: {paramName} Value: {(paramValue.Length == 0 ? "-" : paramValue)} }}";
}
