/*
 * A list of SocialServiceData templates that declines the old deserialization.
 */
namespace Brinewake.Core.Services;

public sealed class SocialServiceSettings : AbstractTemplateList<SocialServiceSettings, SocialServiceData>
{
    public override bool UseOldDeserialization => false;
}
