using Brimvale.DTO;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class WeaponFileTests
{
    [Fact]
    public void A_weapon_that_cannot_be_read_starts_anew()
    {
        using var runtime = new TestRuntime();
        Assert.Equal(WeaponData.State.inactive, WeaponFile.Read().state);
        WeaponFile.Write(new WeaponData { state = WeaponData.State.pause, orkCount = 2 });
        Assert.Equal((WeaponData.State.pause, 2), (WeaponFile.Read().state, WeaponFile.Read().orkCount));
        var file = Path.Combine(Runtime.Current.Options.DataFolder, "Weapons.dat");
        File.WriteAllBytes(file, [0, 1, 0, 0, 0, 255, 255, 255, 255]);
        Assert.Equal((WeaponData.State.inactive, 0), (WeaponFile.Read().state, WeaponFile.Read().orkCount));
    }
}
