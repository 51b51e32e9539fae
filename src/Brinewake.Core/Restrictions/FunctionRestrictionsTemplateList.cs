/*
 * Links the Functions members to their rows, in both directions, by text name.
 */
namespace Brinewake.Core.Restrictions;

public sealed class FunctionRestrictionsTemplateList : AbstractTemplateList<FunctionRestrictionsTemplateList, FunctionRestrictionsTemplate>
{
    /// <summary>
    /// Each available row's id must name a member of Functions to be parsed.
    /// </summary>
    public static List<Functions> GetAvailableFunctions(ProfileData profile) =>
        [.. Iterator.Where(row => row.IsAvailableFor(profile)).Select(row => Utils.ParseEnum<Functions>(row.id))];

    public static FunctionRestrictionsTemplate Get(Functions function) => Get(Utils.WriteEnum(function));
}
