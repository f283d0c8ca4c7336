namespace Brimvale.Developer;

/// <summary>Runs the simulator beside the game, one run at a time, and tells where its table lies.</summary>
public sealed class GameSimulationSession
{
    private GameSimulationEfficiencyCalc? _run;

    public bool IsRunning => _run != null;

    /// <summary>The field that is fought for, from 0, and the part of the way.</summary>
    public (int Field, double Way) Progress { get; private set; }

    public async void Start(Func<GameSimulationEfficiencyCalc, GameSimulationEfficiencyCalc> run)
    {
        if (IsRunning) return;
        var folder = Runtime.Current.Options.DataFolder;
        var file = Path.Combine(folder, CSVEfficiencyData.FileName);
        var saves = new List<(string Name, string Text)>();
        Progress = default;
        var simulation = _run = new GameSimulationEfficiencyCalc(GameContent.Balance)
        {
            SaveCreated = (name, text) => saves.Add((name, text)),
            Progress = (field, way) => Progress = (field, way),
        };
        DebugPanel.Refresh();
        try
        {
            await Background.Run(() =>
            {
                SafeFile.Write(file, run(simulation).Write());
                foreach (var (name, text) in saves) SaveCopies.Write(folder, name, text);
            });
            Alert.SetAlert(ContentData.getLabelText("Dev_Simulate_Done", file));
        }
        finally
        {
            _run = null;
            DebugPanel.Refresh();
        }
    }

    /// <summary>The table is written all the same.</summary>
    public void Stop() => _run?.Stop();
}
