namespace Brimvale;

/// <summary>Hears how the video ended that it asked for.</summary>
public interface IPopUp
{
    void OnVideoComplete(bool videoComplete);
}
