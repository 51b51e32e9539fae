/*
 * Gives a developer the unlocking of one craft template: Run wraps the data made for its id in a
 * reward, which Grant applies to the profile.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Developers;

public sealed class CheatCraftTemplateRequest(string templateId) : DeveloperRequest("CheatCraftTemplateRequest")
{
    [JsonProperty] public string templateId = templateId;

    [JsonConstructor] CheatCraftTemplateRequest() : this("") { }

    protected override BaseResponse Run(SimulatorProfileContainer container) =>
        Grant(new() { craftDataTemplates = [ServerSimulator.CreateUnlockTemplateData(templateId)] }, container.profile);
}
