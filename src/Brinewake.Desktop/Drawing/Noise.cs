/*
 * Computes a repeating 256 x 256 texture on the processor and uploads it with mipmaps. Make first
 * lets Cloud sum up smooth random grids, then scatters one point in each cell of an 11 x 11 grid,
 * and finally fills the rows in parallel from both. Grid lookups wrap around at the borders, which
 * makes the tiles join.
 */
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>
/// The only texture of the 3D world: cloud noise, its two slopes, and the distance to the edges of irregular cells. It tiles seamlessly.
/// </summary>
static class Noise
{
    const int Size = 256, Cells = 11, Coarsest = 4, Finest = 64;

    public static unsafe Texture2D Make(TextureFilter filter)
    {
        // The fixed seed gives the same texture on every run, as long as the order of the random
        // draws below stays the same.
        var random = new Random(3);
        var (heights, sum) = Cloud(random);
        var points = new Vector2[Cells, Cells];
        for (var i = 0; i < Cells; i++)
            for (var j = 0; j < Cells; j++) points[i, j] = new(random.NextSingle() * 0.8f + 0.1f, random.NextSingle() * 0.8f + 0.1f);
        var pixels = new Color[Size * Size];
        // Safe in parallel because the heights and points are only read here and each row writes
        // its own pixels.
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var across = heights[(x + 1) % Size, y] - heights[(x + Size - 1) % Size, y];
                var down = heights[x, (y + 1) % Size] - heights[x, (y + Size - 1) % Size];
                // The cloud is scaled to 0 to 1 and its contrast raised around the middle: 0.8
                // becomes 0.95, and values beyond 1/6 and 5/6 are cut off. Level ground stores 127
                // as its slope.
                pixels[y * Size + x] = new(Byte((heights[x, y] / sum - 0.5f) * 1.5f + 0.5f), Byte(0.5f - across * 3.2f), Byte(0.5f - down * 3.2f),
                    Byte(EdgeDistance(points, x, y)));
            }
        });
        fixed (Color* data = pixels)
        {
            var texture = Raylib.LoadTextureFromImage(new()
            {
                Data = data,
                Width = Size,
                Height = Size,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            });
            // The mipmaps come before the filter, since raylib's trilinear filter needs them.
            Raylib.GenTextureMipmaps(ref texture);
            Raylib.SetTextureFilter(texture, filter);
            Raylib.SetTextureWrap(texture, TextureWrap.Repeat);
            return texture;
        }
    }

    static byte Byte(float value) => (byte)Math.Clamp(value * 255, 0, 255);

    /// <summary>Adds several random grids with increasing resolution and decreasing strength.</summary>
    static (float[,] Heights, float Sum) Cloud(Random random)
    {
        var heights = new float[Size, Size];
        float strength = 1, sum = 0;
        // Five grids from 4 to 64 cells, with strengths from 1 down to 0.0625. Their sum, 1.9375,
        // is returned for scaling.
        for (var cells = Coarsest; cells <= Finest; cells *= 2, strength *= 0.5f)
        {
            var grid = new float[cells, cells];
            for (var i = 0; i < cells; i++)
                for (var j = 0; j < cells; j++) grid[i, j] = random.NextSingle();
            sum += strength;
            for (var y = 0; y < Size; y++)
                for (var x = 0; x < Size; x++) heights[x, y] += strength * Between(grid, cells, x * cells / (float)Size, y * cells / (float)Size);
        }
        return (heights, sum);
    }

    static float Between(float[,] grid, int cells, float x, float y)
    {
        // The last cell blends into the first: with 4 cells, x = 3.98 lies between columns 3 and
        // 0.
        int i = (int)x, j = (int)y, right = (i + 1) % cells, below = (j + 1) % cells;
        float u = Ease(x - i), v = Ease(y - j);
        return float.Lerp(float.Lerp(grid[i, j], grid[right, j], u), float.Lerp(grid[i, below], grid[right, below], u), v);

        // Its slope is 0 at both ends, so no creases show along the grid lines.
        static float Ease(float t) => t * t * (3 - 2 * t);
    }

    /// <summary>The difference between the distances to the two nearest points: 0 on the edge between two cells.</summary>
    static float EdgeDistance(Vector2[,] points, int x, int y)
    {
        var at = new Vector2(x, y) * Cells / Size;
        int column = (int)at.X, row = (int)at.Y;
        float nearest = 9, second = 9;
        for (var i = column - 2; i <= column + 2; i++)
            for (var j = row - 2; j <= row + 2; j++)
            {
                // The point keeps its unwrapped place while its offset comes from the wrapped
                // cell: column -2 uses the offset of column 9.
                var distance = Vector2.Distance(at, new Vector2(i, j) + points[(i + Cells) % Cells, (j + Cells) % Cells]);
                if (distance < nearest) (nearest, second) = (distance, nearest);
                else second = MathF.Min(second, distance);
            }
        return second - nearest;
    }
}
