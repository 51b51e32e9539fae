/*
 * Separates preparing from playing: Play follows Prepared, and Failed may come during Prepare.
 */
namespace Brinewake.Lobby.Intro;

/// <summary>Plays one film.</summary>
public interface IVideoPlayer
{
    event Action? Prepared, Ended, Failed;
    void Prepare();
    void Play();
}
