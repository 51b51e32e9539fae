using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

/// <summary>Puts a captain on a ship; if he had one, its crew gets this ship's former captain.</summary>
public sealed class SetCaptainRequest(string shipId, string captainTemplateId) : ProfileRequest("SetCaptainRequest")
{
    [JsonProperty("ship_id")] public string shipId = shipId;
    /// <summary>Empty: nobody in particular.</summary>
    [JsonProperty("captain_template_id")] public string captainTemplateId = captainTemplateId;

    [JsonConstructor] SetCaptainRequest() : this("", "") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var ship = container.profile.GetShip(shipId) ?? throw new InvalidOperationException("No ship " + shipId);
        // A ship under nobody would keep the player out at the next login.
        if (captainTemplateId != "" && !CaptainTemplateList.Contains(captainTemplateId)) return Refuse("No captain " + captainTemplateId);
        if (container.profile.GetShipByCaptain(captainTemplateId) is { } former) former.captain = ship.captain;
        ship.captain = captainTemplateId == "" ? GameParameters.defaultCaptain : captainTemplateId;
        return new BaseResponse();
    }
}
