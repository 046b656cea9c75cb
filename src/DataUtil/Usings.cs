global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.Runtime;
