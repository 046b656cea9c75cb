global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.Game;
global using static Orvantis.Game.Widgets;
