namespace Brimvale.DTO;

/// <summary>Searches that leave no garbage, for records that are looked up many times a frame.</summary>
internal static class ListSearch
{
    /// <param name="isIt">A static lambda: what it needs comes in as the key.</param>
    public static T? Find<T, TKey>(this List<T> list, TKey key, Func<T, TKey, bool> isIt) where T : class
    {
        foreach (var item in list)
            if (isIt(item, key)) return item;
        return null;
    }
}
