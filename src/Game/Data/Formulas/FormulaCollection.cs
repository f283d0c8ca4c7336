namespace Brimvale.DTO;

public class FormulaCollection
{
    public List<FormulaConfig> Formulas { get; set; } = null!;
    public FormulaContext FormulaContext { get; set; } = null!;
    public FormulaExtensions FormulaExtensions { get; set; } = null!;
}

public class FormulaConfig
{
    public string MethodName { get; set; } = null!;
    public string Formula { get; set; } = null!;
}
