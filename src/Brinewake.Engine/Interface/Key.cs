namespace Brinewake.Engine.Interface;

public enum Key { Tab, Enter, Escape, Backspace, Left, Right, Up, Down, Home, End, Delete, Copy, Cut, Paste }
