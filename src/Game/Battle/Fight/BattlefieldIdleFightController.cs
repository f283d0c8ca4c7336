using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    public interface IBattleFieldIdleFight : IAPIEntity<IBattleFieldIdleFightService>
    {
        IBattlefieldQuery BattlefieldQuery { get; }

        IBattlefieldFightStateService BattlefieldFightStateService { get; }
    }

    /// <summary>While the player is away the orks keep falling; the boss is never fought alone.</summary>
    public interface IBattleFieldIdleFightService : IAPIEntityService
    {
        TimeSpan GetIdleFightTime();

        /// <summary>The absence was long enough to count.</summary>
        bool HasIdleFight();

        /// <summary>Counts the orks that fell meanwhile, and what is left of the next one.</summary>
        void ApplyIdleFightDamage();
    }
}

namespace Brimvale.Controller
{
    public sealed class BattlefieldIdleFightController : APIController<IBattleFieldIdleFight>, IBattleFieldIdleFightService
    {
        private static readonly TimeSpan shortest = TimeSpan.FromSeconds(30);

        private static PlayerWorldData World => GameDataService.CurrentWorld!;

        public TimeSpan GetIdleFightTime() => TimeService.Current.UTCTime - World.lastFightSessionDate;

        public bool HasIdleFight() => GetIdleFightTime() >= shortest;

        public void ApplyIdleFightDamage()
        {
            if (!HasIdleFight()) return;
            var config = Owner.BattlefieldQuery.GetCurrentConfig();
            var kills = Owner.BattlefieldFightStateService.GetCurrentState().FinalDPS * GetIdleFightTime().TotalSeconds / config.SingleOrkHP;
            var battle = World.Battlefield;
            var defeated = Math.Clamp(battle.DefeatedOrks + Math.Floor(kills), 0, config.AmountOrks);
            var orks = GameDataService.PlayerData.OrksPlayerCollection;
            orks.Clear();
            if (defeated < config.AmountOrks) orks.Create(new GridCell(0, 0), (kills - Math.Floor(kills)) * config.SingleOrkHP);
            battle.DefeatedOrks = (int)defeated;
            World.lastFightSessionDate = TimeService.Current.UTCTime;
        }
    }
}
