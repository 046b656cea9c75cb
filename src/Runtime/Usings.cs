global using System.Numerics;
global using Orvantis.Engine;
