/*
 * Shapes texts of one weight into glyphs and remembers the results. Shape splits a text into runs
 * that share a face, and FaceFor picks that face for each character, adding a system font if no
 * loaded face has it. Glyphs refer to faces by their index in the list, so the remembered words,
 * the choices of faces and the list itself must be reset together, as Forget does when the
 * language changes.
 */
using System.Globalization;
using SkiaSharp;

namespace Brinewake.Desktop.Lettering;

/// <summary>All faces of one weight: the game's own first, then system fonts for scripts that it lacks.</summary>
sealed class Family(string file, SKFontStyle style) : IDisposable
{
    const int MostWords = 20000;
    readonly List<Face> faces = [new Face(SKTypeface.FromFile(file) ?? throw new FileNotFoundException("A font of the game is missing.", file))];
    readonly Dictionary<int, int> faceOf = [];
    readonly Dictionary<string, Word> words = [];
    readonly List<Glyph> glyphs = [];

    /// <summary>Selects the Chinese, Japanese or Korean variants of characters: "zh-CN", "zh-TW", "ja" or "ko".</summary>
    public string Language { get; set { field = value; Forget(); } } = "en";
    public Face this[int face] => faces[face];

    public Word Shape(string text)
    {
        if (words.TryGetValue(text, out var known)) return known;
        if (words.Count >= MostWords) words.Clear();
        glyphs.Clear();
        var (length, start, face) = (0f, 0, -1);
        // Steps by whole text elements, and the first character of each selects the face, so that
        // combining marks stay with their base. A run is shaped only when the face changes; the
        // last one follows after the loop.
        for (var at = 0; at < text.Length; at += StringInfo.GetNextTextElementLength(text, at))
        {
            var next = FaceFor(char.IsSurrogatePair(text, at) ? char.ConvertToUtf32(text, at) : text[at]);
            if (next == face) continue;
            if (face >= 0) length += faces[face].Shape(text[start..at], face, length, glyphs);
            (start, face) = (at, next);
        }
        if (face >= 0) length += faces[face].Shape(text[start..], face, length, glyphs);
        return words[text] = new([.. glyphs], length);
    }

    /// <summary>Whether fonts exist for all characters of a text. A language with missing characters should not be offered.</summary>
    public bool Has(string text)
    {
        for (var at = 0; at < text.Length; at += char.IsSurrogatePair(text, at) ? 2 : 1)
        {
            var character = char.IsSurrogatePair(text, at) ? char.ConvertToUtf32(text, at) : text[at];
            // FaceFor returns 0 even if no font has the character, so the face itself must be
            // asked again.
            if (!char.IsWhiteSpace(text[at]) && !faces[FaceFor(character)].Has(character)) return false;
        }
        return true;
    }

    int FaceFor(int character)
    {
        if (faceOf.TryGetValue(character, out var face)) return face;
        face = faces.FindIndex(f => f.Has(character));
        if (face < 0 && SKFontManager.Default.MatchCharacter(null, style, [Language], character) is { } match)
        {
            face = faces.Count;
            faces.Add(new Face(match));
        }
        // Failures are remembered as the game's own face, so the system is not searched again for
        // the same character.
        return faceOf[character] = Math.Max(face, 0);
    }

    void Forget()
    {
        words.Clear();
        faceOf.Clear();
        // Face 0 does not depend on the language and stays loaded.
        foreach (var face in faces.Skip(1)) face.Dispose();
        faces.RemoveRange(1, faces.Count - 1);
    }

    public void Dispose()
    {
        foreach (var face in faces) face.Dispose();
    }
}
