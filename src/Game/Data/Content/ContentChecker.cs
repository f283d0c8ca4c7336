using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>
/// Walks through authored records and finds each text, picture, sound, figure, product and identifier that they name and
/// that isn't there. Also finds members that are missing, prices below zero, and numbers that should tell the records of a list apart and don't.
/// </summary>
public sealed class ContentChecker(ContentNames names)
{
    private static readonly string[] identities = ["ID", "Id", "ItemID"];

    private readonly NullabilityInfoContext _nullability = new();
    private readonly HashSet<string> _defined = new(StringComparer.Ordinal);
    private readonly HashSet<(string List, int Id)> _numbers = [];
    private readonly List<(string Place, string Id)> _references = [];
    private readonly List<(string Fault, string Place)> _faults = [];

    public static List<string> FindFaults(ContentNames names, params IEnumerable<object> records)
    {
        var checker = new ContentChecker(names);
        foreach (var record in records) checker.Visit(record, record.GetType().Name);
        foreach (var (place, id) in checker._references.Where(reference => !checker._defined.Contains(reference.Id)))
            checker._faults.Add(($"Nothing has the identifier {id}", place));
        return [.. checker._faults.GroupBy(fault => fault.Fault, fault => fault.Place).Select(Describe)];
    }

    private static string Describe(IGrouping<string, string> fault) =>
        $"{fault.Key}: {string.Join(", ", fault.Take(3))}{(fault.Count() > 3 ? $" and {fault.Count() - 3} more" : "")}";

    private void Visit(object record, string place)
    {
        const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;
        var type = record.GetType();
        foreach (var member in type.GetFields(Public)) VisitValue(member, member.GetValue(record), $"{place}.{member.Name}");
        foreach (var member in type.GetProperties(Public))
            if (member.CanWrite && member.DeclaringType != typeof(Component) && member.GetCustomAttribute<JsonIgnoreAttribute>() == null)
                VisitValue(member, member.GetValue(record), $"{place}.{member.Name}");
    }

    private void VisitValue(MemberInfo member, object? value, string place)
    {
        switch (value)
        {
            case null when member is PropertyInfo property && _nullability.Create(property).WriteState == NullabilityState.NotNull:
                _faults.Add(("Something is missing", place));
                break;
            case string text:
                VisitText(member, text, place);
                break;
            case Picture picture:
                Expect(names.Pictures, picture.Path, "picture", place);
                break;
            case SerializableGuid id:
                VisitId(member, id, place);
                break;
            case int id when identities.Contains(member.Name):
                var (from, to) = (place.LastIndexOf('['), place.LastIndexOf(']') + 1);
                if (from >= 0 && !_numbers.Add((place.Remove(from, to - from), id))) _faults.Add(($"Another record of the list has the {member.Name} {id} already", place));
                break;
            case int or float or double when place.Contains("Price", StringComparison.Ordinal) && Convert.ToDouble(value, CultureInfo.InvariantCulture) < 0:
                _faults.Add(("A price is below zero", place));
                break;
            case IEnumerable list:
                var i = 0;
                foreach (var item in list) VisitValue(member, item, $"{place}[{i++}]");
                break;
            case not null when value.GetType() is { IsPrimitive: false, IsEnum: false } type
                && type.Namespace!.StartsWith(nameof(Brimvale), StringComparison.Ordinal):
                Visit(value, place);
                break;
        }
    }

    private void VisitText(MemberInfo member, string text, string place)
    {
        if (member.IsDefined(typeof(TextIdAttribute))) Expect(names.Texts, text, "text", place);
        else if (member.IsDefined(typeof(SoundAttribute))) Expect(names.Sounds, text, "sound", place);
        else if (member.IsDefined(typeof(FigureAttribute))) Expect(names.Figures, text, "figure", place);
        else if (member.IsDefined(typeof(ProductAttribute))) Expect(names.Products, text, "product", place);
    }

    private void VisitId(MemberInfo member, SerializableGuid id, string place)
    {
        if (!identities.Contains(member.Name))
        {
            if (!id.IsEmpty()) _references.Add((place, id));
        }
        else if (id.IsEmpty()) _faults.Add(("An identifier is missing", place));
        else if (!_defined.Add(id)) _faults.Add(($"Another record has the identifier {id} already", place));
    }

    private void Expect(IReadOnlySet<string> known, string? name, string kind, string place)
    {
        if (!string.IsNullOrEmpty(name) && !known.Contains(name)) _faults.Add(($"There is no {kind} '{name}'", place));
    }
}
