/*
 * Turns numbers into short texts for display, with a magnitude letter from 10000 up, and writes
 * Roman numerals. The overloads for other number types lead to the one for double; whole numbers
 * pass precision 0.
 */
using System.Globalization;
using System.Text;

namespace Brinewake.Core.Helpers;

/// <summary>Formats numbers for counters: 15500 becomes 15.5K.</summary>
public static class NumbersExtension
{
    const string Magnitudes = "KMGTPE";

    /// <summary>
    /// Must stay in descending order with pairs such as CM as entries of their own, because ToRoman
    /// takes the largest value that fits.
    /// </summary>
    [Shared("a table of signs")]
    static readonly (int Value, string Sign)[] romans =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"), (9, "IX"),
        (5, "V"), (4, "IV"), (1, "I"),
    ];

    public static string FormatNumber(this int value) => FormatNumber((double)value, 0);
    public static string FormatNumber(this long value) => FormatNumber((double)value, 0);
    public static string FormatNumber(this float value, int precision = 1) => FormatNumber((double)value, precision);

    public static string FormatNumber(this double value, int precision = 1)
    {
        // One less than the count of whole digits: 9999 gives 3 and 10000 gives 4. Zero and
        // negative values have no usable logarithm and get 0, so they are not shortened.
        var digits = value > 0 ? (int)Math.Log10(value) : 0;
        // For 15500, digits is 4 and 4 / 3 is 1, so it is divided by 1000 and gets the first
        // letter, K. 1234567 gives 1.2M.
        if (digits > 3) return Plain(Math.Round(value / Math.Pow(1000, digits / 3), 1)) + Magnitudes[digits / 3 - 1];
        if (precision == 0) return Plain(value);
        var scale = Math.Pow(10, precision);
        // True if no decimal would show within the precision: 2.04 with precision 1 compares 20
        // with 20 and becomes "2", while 2.5 compares 25 with 20 and stays "2.5".
        return Math.Truncate(value * scale) == Math.Truncate(value) * scale
            ? Math.Truncate(value).ToString("0", CultureInfo.InvariantCulture)
            : value.ToString("F" + precision, CultureInfo.InvariantCulture);
    }

    static string Plain(double value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// 1994 becomes MCMXCIV; zero and negative numbers give an empty text.
    /// </summary>
    public static string ToRoman(this int number)
    {
        var text = new StringBuilder();
        foreach (var (value, sign) in romans)
            for (; number >= value; number -= value) text.Append(sign);
        return text.ToString();
    }
}
