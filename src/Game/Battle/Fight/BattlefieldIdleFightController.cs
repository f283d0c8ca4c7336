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
            var orks = GameDataService.PlayerData.OrksPlayerCollection;
            // What they had lost before counts on.
            var damage = Owner.BattlefieldFightStateService.GetCurrentState().FinalDPS * GetIdleFightTime().TotalSeconds + orks.GetLostHP(config.SingleOrkHP);
            var kills = damage / config.SingleOrkHP;
            var battle = World.Battlefield;
            var defeated = Math.Clamp(battle.DefeatedOrks + Math.Floor(kills), 0, config.AmountOrks);
            orks.Clear();
            if (defeated < config.AmountOrks) orks.Create(new GridCell(0, 0), (1 + Math.Floor(kills) - kills) * config.SingleOrkHP);
            battle.DefeatedOrks = (int)defeated;
            World.lastFightSessionDate = TimeService.Current.UTCTime;
        }
    }
}
