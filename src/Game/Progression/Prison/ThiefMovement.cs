namespace Brimvale;

/// <summary>The way from a field to the prison, in units of the world.</summary>
public readonly record struct ThiefMovement(Vector2 Origin, Vector2 OutOfField, Vector2 JumpHeight, Vector2 OnRoad, Vector2 Target)
{
    /// <summary>Past the field's manager, with a jump onto the road on the right.</summary>
    public static ThiefMovement From(Parcel field) => new(
        PlaceAt(field, 40, -190), PlaceAt(field, 330, -190), PlaceAt(field, 410, -250), PlaceAt(field, 470, -180), World.instance.ThiefPrisonLocation);

    private static Vector2 PlaceAt(Parcel field, float x, float y) => field.Object.WorldPosition + new Vector2(x, -y) / SceneObject.PixelsPerUnit;
}
