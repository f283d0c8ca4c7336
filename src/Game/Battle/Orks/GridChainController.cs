using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    public interface IGridChain : IAPIEntity<IGridChainService>
    {
        float WalkSpeed { get; }

        IGridService GridService { get; }

        IOrkProviderService OrkProviderService { get; }
    }

    public interface IGridChainService : IAPIEntityService
    {
        /// <summary>A place has come free or was reached: from there on the row steps forward, and new orks follow.</summary>
        void Refresh(GridCell cell);
    }
}

namespace Brimvale.Controller
{
    public sealed class GridChainController : APIController<IGridChain>, IGridChainService
    {
        public void Refresh(GridCell cell)
        {
            MoveOrksForward(cell);
            Owner.OrkProviderService.Refresh();
        }

        /// <summary>From front to back, so that each step makes room for the next. Who still walks moves on when he arrives.</summary>
        private void MoveOrksForward(GridCell from)
        {
            var row = Owner.GridService.GetRow(from.y).Columns;
            for (var x = Math.Max(from.x, 1); x < row.Count; x++)
            {
                var (cell, ahead) = (row[x], row[x - 1]);
                if (ahead.Contents != null || Owner.OrkProviderService.GetOrkAt(new(x, from.y)) is not { } ork) continue;
                ork.MoveTo(ahead.Position, new(x - 1, from.y), isBoot: false, Owner.WalkSpeed, OrkProviderController.StepSeconds);
                ahead.Contents = ork;
                cell.Contents = null;
            }
        }
    }
}
