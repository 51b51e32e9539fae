namespace Brinewake.Lobby.Developers;

/// <summary>A window inside a tool. Escape and the back button close it instead of the tool.</summary>
interface IToolWindow
{
    void Close();
}
