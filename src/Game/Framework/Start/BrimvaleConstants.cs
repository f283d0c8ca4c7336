/*
 * Names the query layers by fixed Guids. An entity is found only when its Layers and the search
 * use the same one, so each value has to differ from the others.
 */
namespace Brimvale.Controls;

public static class BrimvaleConstants
{
    /// <summary>The layers in which the game's entities find each other.</summary>
    public static class Queries
    {
        public static readonly Guid Player = new("91DD7A4D-3D68-4159-BA6E-20654D949DC8");
        public static readonly Guid Pool = new("DADAB487-554F-4C74-9D04-C33DD34AEC81");
        public static readonly Guid UserInterface = new("30FAD9D2-7F4B-4FE5-9CE1-52305BAB65D6");
        public static readonly Guid World = new("F475E65C-878C-477C-95B6-66617BFB652F");
        public static readonly Guid Battlefield = new("7021A75F-CB52-4011-AC19-F1444D15CBC6");
    }
}
