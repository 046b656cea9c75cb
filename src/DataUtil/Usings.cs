global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.Runtime;
global using JSONObject = System.Text.Json.Nodes.JsonObject;
