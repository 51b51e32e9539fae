/*
 * Steps through a repeating cycle in which the indexes below hitCount are hits and the rest are
 * dodges. Reset picks the starting index, and each call of Dodges advances it by one.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>A fixed cycle of hits and dodges. Whichever count comes first in the text starts the cycle.</summary>
public sealed class DodgePattern
{
    readonly int hitCount, dodgeCount;
    readonly bool dodgeFirst;
    int currentIndex;

    public DodgePattern(string text)
    {
        var values = new AbilityValues(text);
        (hitCount, dodgeCount) = (values.Int("hit_count"), values.Int("dodge_count"));
        dodgeFirst = text.IndexOf("dodge_count", StringComparison.Ordinal) < text.IndexOf("hit_count", StringComparison.Ordinal);
    }

    public float DodgeShare => dodgeCount / (float)(hitCount + dodgeCount);
    public void Reset() => currentIndex = dodgeFirst ? hitCount : 0;

    public bool Dodges()
    {
        if (hitCount + dodgeCount <= 0) return false;
        // With 2 hits and 1 dodge, indexes 0 and 1 are hits and 2 is a dodge. If dodges come
        // first, Reset starts at 2, giving dodge, hit, hit.
        var dodges = currentIndex >= hitCount;
        currentIndex = (currentIndex + 1) % (hitCount + dodgeCount);
        return dodges;
    }
}
