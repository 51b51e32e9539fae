using Newtonsoft.Json;

namespace Brinewake.Core.Captains;

/// <summary>Puts a captain on a ship. If he already had one, that ship gets this ship's former captain.</summary>
public sealed class SetCaptainRequest(string shipId, string captainTemplateId) : ProfileRequest("SetCaptainRequest")
{
    [JsonProperty("ship_id")] public string shipId = shipId;
    /// <summary>Empty for the default captain.</summary>
    [JsonProperty("captain_template_id")] public string captainTemplateId = captainTemplateId;

    [JsonConstructor] SetCaptainRequest() : this("", "") { }

    public override bool ShouldSaveTutorialProgress() => true;

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var ship = container.profile.GetShip(shipId) ?? throw new InvalidOperationException("No ship " + shipId);
        // A ship with an unknown captain would make the next login fail.
        if (captainTemplateId != "" && !CaptainTemplateList.Contains(captainTemplateId)) return Refuse("No captain " + captainTemplateId);
        if (container.profile.GetShipByCaptain(captainTemplateId) is { } former) former.captain = ship.captain;
        ship.captain = captainTemplateId == "" ? GameParameters.defaultCaptain : captainTemplateId;
        return new BaseResponse();
    }
}
