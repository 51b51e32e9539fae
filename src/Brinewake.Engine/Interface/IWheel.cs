namespace Brinewake.Engine.Interface;

public interface IWheel
{
    /// <param name="turn">In notches, up as y. Trackpads and some mice also scroll sideways, to the left as x.</param>
    void OnWheel(Pointer pointer, Vector2 turn);
}
