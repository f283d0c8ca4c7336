namespace Brimvale.DTO;

public sealed class FormulaCollection : IAuthored
{
    public List<FormulaConfig> Formulas { get; set; } = null!;
    public FormulaContext FormulaContext { get; set; }
    public FormulaExtensions FormulaExtensions { get; set; } = null!;

    void IAuthored.Complete() => FormulaExtensions.DeriveRows(FormulaContext);
}

public sealed class FormulaConfig
{
    public string MethodName { get; set; } = null!;
    public string Formula { get; set; } = null!;
}
