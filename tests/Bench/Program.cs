/*
 * Runs the measures named in the arguments, or without any those not marked OnlyWhenNamed, ordered
 * by name; a start that IsPlayer or IsGame claims ends before.
 */
using Orvantis.Bench;
using Orvantis.Bench.Week;

if (WeekMeasure.IsPlayer(args))
    return;

if (WindowMeasure.IsGame(args))
    return;

var measures = typeof(Measure).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Measure)) && !type.IsAbstract)
    .Select(type => (Measure)Activator.CreateInstance(type)!)
    .Where(measure => args.Length == 0 ? !measure.OnlyWhenNamed : args.Contains(measure.Name))
    .OrderBy(measure => measure.Name, StringComparer.Ordinal);

foreach (var measure in measures)
    measure.Run();
