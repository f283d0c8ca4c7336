namespace Brimvale.Developer;

/// <summary>What the simulated kingdom earns, and how its army fares.</summary>
public sealed partial class GameSimulationEfficiencyCalc
{
    private double _incomeTarget = double.PositiveInfinity;
    private int _field;
    private bool _isBossFight;
    private bool _hasFought;
    private double _battleHP;
    private int _battleTicks;

    // These change only with a purchase.
    private double? _income;
    private double? _damage;

    private static float Power(BoostResearchType type) => BoostResearchService.GetEffectPower(type, 1);

    /// <summary>Gold a second. The fields that are worked lie one after the other from the castle on; the collectors carry what they can.</summary>
    private double CalculateIdleCash()
    {
        var loading = FormulaService.GetAbholerKapazitaet(0) / World.collectorCount
            / (FormulaService.GetAbholerLoadSpeed(0) * Power(BoostResearchType.AbholerLaden) * _settings.PrestigeFactor);
        var income = new IdleIncome(World.collectorCapacity * Power(BoostResearchType.AbholerCapacityIncrease) * _settings.PrestigeFactor, loading,
            2 * ParcelService.GetAvgDistancePerParcel(-1) / Power(BoostResearchType.AbholerLaufen));
        foreach (var field in Land)
            if (field.parcelState == ParcelData.ParcelState.active)
                income.Add(field.id + 1, GetYield(field) / (FormulaService.GetWorkerLoadSpeed(field) / Power(BoostResearchType.ArbeiterLaden)));
        return _settings.IgnoreCollector ? income.Grown : income.Rate;
    }

    private double GetYield(ParcelData field) => FormulaService.GetFieldErtrag(field, 0) * (_settings.ResourceFactor / 100 * _settings.PrestigeFactor)
        * Power(BoostResearchType.AllParcelCapacityIncrease)
        * BoostResearchService.GetEffectPower(BoostResearchType.ParcelEntity_IncomeIncrease, 1, item => item is BoostResearchParcelConfig own && own.ParcelID == field.id);

    /// <summary>The first is the player's own sword, which nobody swings here.</summary>
    private double GetDPS()
    {
        var sum = Army.Skip(1).Where(knight => knight.state == KnightData.State.active).Sum(knight => knight.attack * Power(BoostResearchType.KnightDPSIncrease));
        return _settings.EnableSpecialFighter ? sum * (1 + _settings.WizardDPSFactor + _settings.DruidDPSFactor) : sum;
    }

    /// <summary>The orks of the field, then its boss, as often as he needs, then the next field.</summary>
    /// <returns>A fight was won.</returns>
    private bool Fight(CSVEfficiencyData row)
    {
        row.TotalDPS = _damage ??= GetDPS();
        var isWon = false;
        if (_battleHP > 0)
        {
            if (_isBossFight && _battleTicks >= BossSeconds) StartBattle();
            _battleHP -= row.TotalDPS;
            _battleTicks++;
        }
        else
        {
            isWon = _hasFought;
            if (isWon)
            {
                row.Action = Join(row.Action, _isBossFight ? Texts.Victory : Texts.Boss);
                if (_isBossFight)
                {
                    _field++;
                    _next = null;
                }
                _isBossFight = !_isBossFight;
            }
            StartBattle();
        }
        _hasFought = true;
        row.BattleHP = _battleHP;
        var battle = GameDataService.GameConfig.BattlefieldConfigCollection.Get(_field);
        row.RestOrkAmount = _isBossFight ? 1 : (int)Math.Ceiling(_battleHP / battle.SingleOrkHP);
        // Without an army the fight would last for ever.
        if (_battleHP / row.TotalDPS < TimeSpan.MaxValue.TotalSeconds / 2) row.BattleTime = CSVEfficiencyData.Time(_battleHP / row.TotalDPS);
        return isWon;
    }

    private void StartBattle()
    {
        var battle = GameDataService.GameConfig.BattlefieldConfigCollection.Get(_field);
        _battleHP = _isBossFight ? battle.BossTotalHP : battle.OrksTotalHP;
        _battleTicks = 0;
    }
}
