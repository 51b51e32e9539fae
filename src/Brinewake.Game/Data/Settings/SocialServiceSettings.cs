/*
 * Holds the SocialServiceData entries and opts out of the old deserialization.
 */
namespace Brinewake.Data.Settings;

public sealed class SocialServiceSettings : AbstractTemplateList<SocialServiceSettings, SocialServiceData>
{
    public override bool UseOldDeserialization => false;
}
