global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.DataUtil;
global using Orvantis.Runtime;
global using Orvantis.VisualFx;
global using JSONObject = System.Text.Json.Nodes.JsonObject;
global using static Orvantis.Engine.Listeners;
global using static Orvantis.Game.Widgets;
