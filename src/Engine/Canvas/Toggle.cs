using System.Numerics;

namespace Brimvale.Engine;

/// <summary>On or off; each touch changes it.</summary>
public sealed class Toggle : TouchArea
{
    private bool _isOn;

    /// <summary>Shows one of the two pictures.</summary>
    public required Image Image { get; init; }

    public required string OnPicture { get; init; }

    public required string OffPicture { get; init; }

    /// <summary>After a touch; setting <see cref="IsOn"/> tells nobody.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            Image.Picture = value ? OnPicture : OffPicture;
        }
    }

    public override void OnClick(Vector2 position)
    {
        IsOn = !IsOn;
        base.OnClick(position);
        Changed?.Invoke(IsOn);
    }
}
