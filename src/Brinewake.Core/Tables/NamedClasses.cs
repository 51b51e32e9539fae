/*
 * Scans the types of the game once for each T, on first use, and maps an id made from each class
 * name to its type. Names, Hint and Create share that map. Renaming a class therefore changes the
 * id that tables must use.
 */
using System.Text;

namespace Brinewake.Core.Tables;

/// <summary>
/// Finds classes by the names used in tables: "campaign_super_boss_win" is CampaignSuperBossWin. New classes are found automatically.
/// </summary>
public static class NamedClasses<T> where T : class
{
    /// <summary>
    /// Structs need no constructor check, as Activator can always create them. Two types with the
    /// same id make ToDictionary throw, and Lazy then repeats that exception on each use.
    /// </summary>
    [Shared("what the program holds never changes")]
    static readonly Lazy<Dictionary<string, Type>> classes = new(() => GameCode.Types
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)) && type.GetConstructor(Type.EmptyTypes) != null
            || type.IsValueType && type.IsAssignableTo(typeof(T)))
        .ToDictionary(type => IdOf(type.Name)));

    public static IEnumerable<string> Names => classes.Value.Keys;
    /// <summary>Suggests the nearest known name.</summary>
    public static string Hint(string id) => Nearest.Hint(id, Names);
    /// <summary>
    /// An unknown id gives null, so the caller decides how to report it.
    /// </summary>
    public static T? Create(string id) => classes.Value.TryGetValue(id, out var type) ? (T)Activator.CreateInstance(type)! : null;

    public static string IdOf(string name)
    {
        var id = new StringBuilder();
        foreach (var letter in name)
        {
            // Each capital after the first letter starts a new part: "RumBarrel" becomes
            // "rum_barrel", but "AOEZone" becomes "a_o_e_zone". Digits start none.
            if (char.IsUpper(letter) && id.Length > 0) id.Append('_');
            id.Append(char.ToLowerInvariant(letter));
        }
        return id.ToString();
    }
}
