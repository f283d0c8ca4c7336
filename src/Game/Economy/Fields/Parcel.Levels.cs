namespace Brimvale;

public sealed partial class Parcel
{
    private const int FamousLevel = 100;

    /// <summary>Adds so many levels. Who calls it has them paid.</summary>
    public void LevelUp(int levels)
    {
        HelpToolTipService.OnToolTipClaimed(HelpToolTipService.LevelUpTip);
        StoreValues(levels);
        data.levelCount += levels;
        if (data.levelCount >= FamousLevel && !data.HasReachedLevel100Once)
        {
            data.HasReachedLevel100Once = true;
            AchievementService.AddTaskProgress("GeneralParcelLevel100Amount", 1);
        }
        data.workerCount = WorkerCount;
        SetNextBoosterLevel();
        News.EconomyChanged();
    }

    /// <summary>At each milestone the field grows, and the next stretch of levels begins.</summary>
    private void SetNextBoosterLevel()
    {
        (data.lastBoosterLevel, data.nextBoosterLevel, var passed) = DataService.FindMilestones(data.id, data.levelCount);
        data.segmentCount = passed + 1;
        data.slotCount = Math.Min(data.segmentCount, LastStage);
    }

    /// <summary>
    /// Keeps price, yield and working time of the level that lies so many levels ahead in the record. A drummer's factor isn't part
    /// of the stored yield: <see cref="GetYield"/> applies it.
    /// </summary>
    private void StoreValues(int levelsAhead)
    {
        var (price, yield) = (FormulaService.GetFieldPreis(data, levelsAhead), FormulaService.GetFieldErtrag(data, levelsAhead));
        (data.levelPrice, data.yield) = (price, yield);
        data.WorkerLoadSpeed = FormulaService.GetWorkerLoadSpeed(data);
    }
}
