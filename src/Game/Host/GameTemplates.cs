namespace Brimvale;

/// <summary>Every screen and figure that is built by path.</summary>
public static class GameTemplates
{
    public static void Register(Templates templates)
    {
        templates.Register(ThiefService.Runner, ThiefService.BuildRunner);
    }
}
