/*
 * Decides which of two templates TutorialHighlightPanel copies to point at an object.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

public enum HighlightType { Hand, Arrows }
