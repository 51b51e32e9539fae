/*
 * Met when the player has the function named in the argument; Setup must run first, or the enum's
 * default is tested.
 */
namespace Brinewake.Core.Missions.Restrictions;

public sealed class UserHasFunctionRestriction : Restriction
{
    Functions function;

    public override void Setup(string arg) => function = Utils.ParseEnum<Functions>(arg);
    public override bool IsMet(ServerProfileData serverProfile) => serverProfile.IsFunctionAvailable(function);
}
