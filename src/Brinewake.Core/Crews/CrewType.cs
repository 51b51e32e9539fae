/*
 * Kinds of sailor; Captain changes where CrewTemplate finds icon and name.
 */
namespace Brinewake.Core.Crews;

public enum CrewType
{
    [Name("basic")] Basic,
    [Name("sniper")] Sniper,
    [Name("bomber")] Bomber,
    [Name("cannibal")] Cannibal,
    [Name("skeleton")] Skeleton,
    [Name("kamikaze")] Kamikaze,
    [Name("captain")] Captain,
}
