using Brimvale.Controller;
using Brimvale.Controls.Controller;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls;

/// <summary>The services of the battle.</summary>
public sealed class BattleBoot : IAPIBoot
{
    public void Boot(IoCContainer container)
    {
        container.Register<IBattleFieldEventsService>(() => new BattlefieldEventsController()).PerScope();
        container.Register<IKnightEventsService>(() => new KnightEventsController()).PerScope();
        container.Register<IBattlefieldService>(() => new BattlefieldController());
        container.Register<IBattlefieldFightStateService>(() => new BattlefieldFightStateController());
        container.Register<IBattleFieldIdleFightService>(() => new BattlefieldIdleFightController());
        container.Register<IKnightStateService>(() => new KnightStateController());
        container.Register<IOrkProviderService>(() => new OrkProviderController());
        container.Register<IGridChainService>(() => new GridChainController());
        container.Register<IBossService>(() => new BossController());
        container.Register<IWizardService>(() => new WizardController());
        container.Register<IWizardStateService>(() => new WizardStateController());
    }
}
