// Keeps the usings of GlobalUsings.cs valid until each folder has its first class; a line goes when its folder has one.
