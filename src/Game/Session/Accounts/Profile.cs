using System.Text;

namespace Brimvale;

/// <summary>Who plays: a name, a coat of arms, and the friends who came. A copy lies in the player's folder and follows him.</summary>
public sealed class Profile
{
    public const int LongestName = 16;

    /// <summary>Coats of arms to choose from.</summary>
    public const int ArmsCount = 6;

    private const int MostFriends = 1000;

    public string Name { get; set; } = "";
    public int Arms { get; set; }

    /// <summary>Tells players apart in invitations; leads back to nobody.</summary>
    public int Number { get; set; }

    public DateTime Since { get; set; }
    public bool HasLoginReward { get; set; }

    /// <summary>The numbers of those who followed an invitation.</summary>
    public List<int> Friends { get; set; } = [];

    /// <summary>Names are shown to others and stand in lists of lines.</summary>
    public static string Clean(string name)
    {
        var text = new StringBuilder();
        foreach (var letter in name.Trim().EnumerateRunes())
            if (!Rune.IsControl(letter) && letter.Value is not ('<' or '>') && text.Length + letter.Utf16SequenceLength <= LongestName) text.Append(letter);
        return text.ToString().Trim();
    }

    /// <summary>Takes over what another copy of this profile knows more. Whatever it says, it stays within bounds.</summary>
    public void Merge(Profile other)
    {
        if (other.Number > 0 && other.Since != default && (Since == default || other.Since < Since)) (Number, Since) = (other.Number & InviteCode.Numbers, other.Since);
        HasLoginReward |= other.HasLoginReward;
        Friends = [.. Friends.Union(other.Friends ?? []).Take(MostFriends)];
    }
}
