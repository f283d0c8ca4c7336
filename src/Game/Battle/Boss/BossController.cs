using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    public interface IBoss : IAPIEntity<IBossService>
    {
        IOrkProviderService OrkProviderService { get; }

        IBattlefieldQuery BattlefieldQuery { get; }
    }

    public interface IBossQuery : IQueryService
    {
        IOrkProviderQuery OrkProviderQuery { get; }

        /// <summary>The boss comes, or stands up again, with all his strength and all his time.</summary>
        void BootFight();
    }

    public interface IBossService : IAPIEntityService, IBossQuery;
}

namespace Brimvale.Controller
{
    public sealed class BossController : APIController<IBoss>, IBossService
    {
        private const int SkinCount = 13;
        private const int MostDraws = 3;

        public IOrkProviderQuery OrkProviderQuery => Owner.OrkProviderService;

        private static BossPlayerData Record => GameDataService.PlayerData.BossPlayerData;

        public void BootFight()
        {
            var hp = Owner.BattlefieldQuery.GetCurrentConfig().BossTotalHP / BoostResearchService.GetEffectPower(BoostResearchType.BossHPReduction, 1);
            if (Record is { BossSkin: "", BossType: 0 }) Record.BossSkin = DrawSkin();
            Record.RestHP = hp;
            Record.HasUnlocked = true;
            Record.RestTime = ((TimeSpan)GameDataService.GameConfig.BattlefieldConfigCollection.BossFightDuration).TotalSeconds;
            OrkProviderQuery.BootOrks(1, hp);
        }

        /// <summary>Hardly ever that of the boss before.</summary>
        private static string DrawSkin()
        {
            var skin = "";
            for (var draw = 0; draw < MostDraws; draw++)
            {
                skin = (Runtime.Current.Random.Next(SkinCount) + 1).ToString("00");
                if (skin != Record.LastBossSkin) break;
            }
            return skin;
        }
    }
}
