namespace Brimvale;

/// <summary>The scenes of the game: a line for each feature that stands in them.</summary>
public static class GameScenes
{
    public const string Start = "Start";
    public const string Game = "Game";
    public const string Intro = "Intro";
    public const string Outro = "Outro";

    public static void Register(Scenes scenes)
    {
        scenes.Register(Start, News.Build, FirebaseManager.Build, GlobalErrorHandler.Build, SoundFX.Build, StartPage.Build);
        scenes.Register(Intro, IntroAnimation.Build);
        scenes.Register(Outro, OutroAnimation.Build);
        scenes.Register(
            Game,
            () => new SceneObject("DataService", new DataService()),
            UI.Build,
            Alert.Build,
            TouchCircle.Build,
            ValueLibrary.Build,
            CameraDrag.Build,
            CameraScroller.Build,
            IRVNetworkStatus.Build,
            DeepLinks.Build,
            Brimvale.Game.GameSetup.Build);
    }
}
