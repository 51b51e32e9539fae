/*
 * Navigation keys and editing commands; IFocus takes text through OnText.
 */
namespace Brinewake.Engine.Interface;

public enum Key { Tab, BackTab, Enter, Space, Escape, Backspace, Left, Right, Up, Down, Home, End, Delete, Copy, Cut, Paste }
