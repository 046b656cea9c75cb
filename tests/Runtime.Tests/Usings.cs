global using System.Numerics;
global using Orvantis.Engine;

// One engine runs at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
