global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.Game.Tests.Start;
global using JSONObject = System.Text.Json.Nodes.JsonObject;
global using static Orvantis.Game.Widgets;

// One engine runs at a time in a process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
