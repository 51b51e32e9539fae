/*
 * Describes a social service; its rewardTag applies when the prompt has none.
 */
namespace Brinewake.Core.Partners;

public sealed class SocialServiceData : AbstractTemplate
{
    [Column("image")] public string image = "";
    [Column("uri_link")] public string uriLink = "";
    [Column("reward_tag")] public string rewardTag = "";
}
