using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Buys one more armada for gems or an advertisement. Does nothing if the maximum is reached or the player cannot pay.</summary>
public sealed class BuyArmadaFightsRequest(bool adsUsed) : ArmadaInfoRequest("BuyArmadaFightsRequest")
{
    [JsonProperty("ads_used")] public bool adsUsed = adsUsed;

    [JsonConstructor] BuyArmadaFightsRequest() : this(false) { }

    protected override void Update(ServerProfileData profile)
    {
        var price = adsUsed ? 0 : GameParameters.ArmadaAdditionalFightPrice;
        if (profile.armadaAvailableFights >= GameParameters.ArmadaTotalFights || profile.hardCash < price) return;
        profile.hardCash -= price;
        profile.armadaAvailableFights++;
    }
}
