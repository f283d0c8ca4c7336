namespace Brimvale.Developer;

/// <summary>Runs the simulator beside the game and tells where its table lies.</summary>
internal sealed class GameSimulationSession
{
    public async void Start(Func<GameSimulationEfficiencyCalc, GameSimulationEfficiencyCalc> run)
    {
        var folder = Runtime.Current.Options.DataFolder;
        var file = Path.Combine(folder, CSVEfficiencyData.FileName);
        await Background.Run(() =>
        {
            var saves = new List<(string Name, string Text)>();
            SafeFile.Write(file, run(new GameSimulationEfficiencyCalc(GameContent.Balance) { SaveCreated = (name, text) => saves.Add((name, text)) }).Write());
            foreach (var (name, text) in saves) SaveCopies.Write(folder, name, text);
        });
        Alert.SetAlert(ContentData.getLabelText("Dev_Simulate_Done", file));
        DebugPanel.Refresh();
    }
}
