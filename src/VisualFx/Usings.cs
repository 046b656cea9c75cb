global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.DataUtil;
global using Orvantis.Runtime;
