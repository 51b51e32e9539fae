/*
 * Clips go through the private Play, which checks the animator first, while effects start directly
 * and are skipped when unassigned.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>Methods that a chest's animation clips call to start further clips and effects.</summary>
public sealed class LootboxAnimations : Component
{
    public Animator? anim;
    public Effect? dropParticle, blinkParticle, openedParticle;

    public void PlayDropAnimation() => Play("dropAnimation");
    public void PlayBlinkAnimation() => Play("blinkAnimation");
    public void PlayOpenedAnimation() => Play("openedAnimation");
    public void PlayDropParticle() => dropParticle?.Play();
    public void PlayBlinkParticle() => blinkParticle?.Play();
    public void PlayOpenedParticle() => openedParticle?.Play();

    void Play(string clip)
    {
        // A clip starts only when no other is current; otherwise, or without an animator, the
        // request is dropped.
        if (anim is { Current: null } free) free.Play(clip);
    }
}
