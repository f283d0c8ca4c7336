namespace Brimvale;

/// <summary>
/// A special fighter's card in the barracks. Who is on duty has a large one, where crowns improve him and his strikes begin; all
/// others can be hired or chosen.
/// </summary>
public sealed partial class SpecialFighterItem(SpecialFighterView page, Magus tower, MagusConfig fighter) : ActivatableItem
{
    public bool IsOnDuty => tower.Config == fighter && tower.data != null;

    private MagusResearch Unlock { get; } = new(fighter.ResearchType);

    public override void UpdateValues()
    {
        if (!Card.IsActive) return;
        var (isOnDuty, isHired) = (IsOnDuty, fighter.IsHired);
        _open.Active = _frame.Enabled = isOnDuty;
        _closed.Active = !isOnDuty;
        var isTooDear = !isHired && !Unlock.CanBuy;
        _ground.Picture = isTooDear ? "interface/card-locked" : "interface/card";
        if (isOnDuty)
        {
            foreach (var row in _improvements) row.Refresh();
            ShowBoost();
            return;
        }
        ShowChips();
        (_choose.Active, _hire.Active, _lock.Active) = (isHired, !isHired, isTooDear);
        _hire.IsTooDear = isTooDear;
        _face.Alpha = isTooDear ? 0.6f : 1;
        _hire.Price.Text = ToolCollection.GetNumberString(Unlock.Price.Amount);
        (_name.Color, _line.Color) = isTooDear ? (Tone.Lilac, Tone.Ink) : (Tone.White, Tone.Tan);
    }

    /// <summary>The unlock sends him to his tower at once.</summary>
    private void Hire()
    {
        if (!Unlock.Buy())
        {
            Alert.SayTooDear(CurrencyType.Crowns);
            return;
        }
        SoundFX.PlaySound("Unlock");
        page.Rearrange();
        page.Welcome(_portrait);
        Hop();
    }

    private void Choose()
    {
        tower.Choose(fighter);
        SoundFX.PlaySound("ButtonLevelUp");
        page.Rearrange();
    }

    private void Boost()
    {
        tower.OnMagusStart();
        ShowBoost();
    }

    protected override void OnFrame()
    {
        if (_open.Active) ShowBoost();
    }

    /// <summary>Names the time while he strikes or rests.</summary>
    private void ShowBoost()
    {
        var isReady = tower.data is { state: MagusData.State.available };
        var second = isReady ? -1 : (int)Math.Ceiling(tower.TimeLeft.TotalSeconds);
        if (second == _shownSecond) return;
        _shownSecond = second;
        _boost.Text = isReady ? ContentData.getLabelText("Fighter_Boost") : $"{second / 60:D2}:{second % 60:D2}";
        _boostIcon.Picture = isReady ? "icons/bolt" : tower.IsInCoolDown ? "icons/hourglass" : "icons/swords";
        var button = _boost.Get<ButtonBase>()!;
        if (isReady) button.SetActive();
        else button.SetInactive();
    }
}
