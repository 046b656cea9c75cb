global using System.Numerics;
global using Orvantis.Engine;
global using Orvantis.Runtime;

// One engine runs at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
