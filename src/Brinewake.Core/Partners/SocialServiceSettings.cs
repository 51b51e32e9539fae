/*
 * Holds the known social services, which the requests look up by id.
 */
namespace Brinewake.Core.Partners;

public sealed class SocialServiceSettings : AbstractTemplateList<SocialServiceSettings, SocialServiceData>
{
    public override bool UseOldDeserialization => false;
}
