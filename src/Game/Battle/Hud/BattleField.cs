namespace Brimvale;

/// <summary>The battlefield below the wall, as the scene holds it.</summary>
public sealed partial class BattleField : Component
{
    [field: ThreadStatic]
    public static BattleField? instance { get; private set; }

    public static BattleData data => DataService.data.Battlefield;

    protected override void OnCreated() => instance = this;

    public void Init() => throw new NotImplementedException();

    public void InitData() => throw new NotImplementedException();

    public void SetAttack() => throw new NotImplementedException();

    public void SetBattleData() => throw new NotImplementedException();

    public static void SaveData()
    {
    }
}
