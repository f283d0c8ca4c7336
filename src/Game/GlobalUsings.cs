#pragma warning disable IDE0005 // These stand for the whole game, whoever uses them at the moment.
global using System.Numerics;
global using Brimvale.DTO;
global using Brimvale.Engine;
global using IQueryable = Halcyforge.Controls.Entities.IQueryable;
