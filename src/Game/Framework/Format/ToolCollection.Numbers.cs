using System.Globalization;

namespace Brimvale;

/// <summary>How the game writes amounts and times, and small maths that many features share.</summary>
public static partial class ToolCollection
{
    private const string SmallUnits = "kmbt";
    private const int Letters = 26;

    /// <summary>The short notation of all amounts: 1.23k, 45.60m, 7aa. Cuts digits off and never rounds up.</summary>
    public static string GetNumberString(double amount) => GetNumberString(GetIntStringFromDouble(amount));

    /// <inheritdoc cref="GetNumberString(double)"/>
    public static string GetNumberString(BigInteger amount) => GetNumberString(amount.ToString(CultureInfo.InvariantCulture));

    /// <summary>The notation of a text of digits. A minus sign counts as one of them.</summary>
    public static string GetNumberString(string digits)
    {
        if (digits.Length < 4) return digits;
        var leading = (digits.Length - 1) % 3 + 1;
        var decimals = digits.AsSpan(leading, 2);
        var unit = GetUnit((digits.Length - 1) / 3 + 1);
        return decimals is "00"
            ? string.Concat(digits.AsSpan(0, leading), unit)
            : string.Concat(digits.AsSpan(0, leading), ".", decimals, unit);
    }

    /// <summary>For what may grow by less than one: small amounts keep their decimals, which the language writes.</summary>
    public static string GetRateString(double amount) =>
        Math.Abs(amount) >= 100 ? GetNumberString(amount) : GetDecimalString(amount, Math.Abs(amount) < 10 ? "0.##" : "0.#");

    /// <summary>Factors, seconds and parts of a hundred as the language writes them: 2.5 or 2,5.</summary>
    public static string GetDecimalString(double value, string format = "0.##") => value.ToString(format, ContentData.Numbers);

    /// <summary>50% or 50 %, as the language has it.</summary>
    public static string GetPercentString(double percent) => ContentData.getLabelText("Percent", percent);

    /// <summary>The suffix for a number of so many groups of three digits: k, m, b, t, aa … az, ba … yz, aaa …</summary>
    public static string GetUnit(int groups)
    {
        if (groups < 2) return "";
        if (groups < 2 + SmallUnits.Length) return SmallUnits[groups - 2].ToString();
        var unit = "";
        var rest = groups + Letters - 2 - SmallUnits.Length;
        for (; rest >= Letters; rest /= Letters) unit = Letter(rest % Letters) + unit;
        return Letter(rest - 1) + unit;

        static string Letter(int index) => ((char)('a' + index)).ToString();
    }

    /// <summary>The digits of the rounded number. Those that a double doesn't hold are zeros, so that 1e23 reads as such.</summary>
    public static string GetIntStringFromDouble(double number)
    {
        if (double.IsNaN(number)) return "0";
        var whole = Math.Round(Math.Clamp(number, double.MinValue, double.MaxValue), MidpointRounding.ToEven);
        if (Math.Abs(whole) < 1e15) return ((long)whole).ToString(CultureInfo.InvariantCulture);
        var text = whole.ToString("E14", CultureInfo.InvariantCulture);
        if (double.Parse(text, CultureInfo.InvariantCulture) != whole) text = whole.ToString("E16", CultureInfo.InvariantCulture);
        var exponentAt = text.IndexOf('E', StringComparison.Ordinal);
        var sign = text[0] == '-' ? 1 : 0;
        var digits = text[..exponentAt].Replace(".", "", StringComparison.Ordinal);
        var length = int.Parse(text.AsSpan(exponentAt + 1), CultureInfo.InvariantCulture) + 1 + sign;
        return digits.Length > length ? digits[..length] : digits.PadRight(length, '0');
    }

    /// <summary>All digits, in groups: 1.234.567.</summary>
    public static string BeautifyNumber(double number) =>
        number.ToString("N0", CultureInfo.InvariantCulture).Replace(',', '.');

    public static double BigIntegerToDouble(BigInteger number) => (double)number;

    public static BigInteger DoubleToBigInteger(double number) =>
        new(double.IsPositiveInfinity(number) ? double.MaxValue : number);
}
