/*
 * Nine places around an anchor, which TutorialHint reduces to a preferred side.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

public enum ScreenPosition { TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottomCenter, BottomRight }
