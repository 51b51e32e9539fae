/*
 * Sells one amulet for the price in its template and puts it in store; an unknown id is refused
 * before anything is charged.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Amulets;

public sealed class BuyAmuletRequest(string amulet) : ProfileRequest("BuyAmuletRequest")
{
    const int Unknown = 1;

    [JsonProperty] public string amulet = amulet;

    [JsonConstructor] BuyAmuletRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        if (!AmuletsTemplateList.TryGetValue(amulet, out var template)) return Refuse($"Amulet {amulet} doesn't exists.", Unknown);
        // Charging comes first, so an exception here leaves the store without the new amulet.
        container.profile.ChargeHardCash(template.price);
        container.profile.amuletsStorage.AddAmulet(amulet, 1);
        return new BaseResponse();
    }
}
