using System.ComponentModel;
using System.Diagnostics;

namespace Brimvale;

/// <summary>Shows web pages in the player's own browser.</summary>
public class Browser
{
    /// <summary>False when nothing could be opened.</summary>
    public virtual bool Open(Uri page)
    {
        // Anything else would be handed to whatever program takes it.
        if (page is not { IsAbsoluteUri: true, Scheme: "https" or "http" }) return false;
        try
        {
            using var browser = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception failure) when (failure is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Warning($"No browser opens {page}: {failure.Message}");
            return false;
        }
    }
}
