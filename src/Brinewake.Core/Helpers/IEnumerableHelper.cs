/*
 * Picks a random element among those that meet a condition, or gives default if none does.
 */
namespace Brinewake.Core.Helpers;

public static class IEnumerableHelper
{
    public static T? Random<T>(this IEnumerable<T> list, Func<T, bool> a)
    {
        var fitting = list.Where(a).ToList();
        return fitting.Count == 0 ? default : World.Current.Random.Engine.Pick(fitting);
    }
}
