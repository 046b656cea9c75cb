namespace Orvantis.Tables;

/// <summary>Makes one table. A new recipe is a new class: all of them are found by themselves.</summary>
public abstract class Recipe
{
    /// <summary>"Shop" makes "Orvantis - Shop.csv".</summary>
    public abstract string Name { get; }

    public abstract Sheet Make();

    public static IReadOnlyList<Recipe> All { get; } =
    [
        .. typeof(Recipe).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Recipe)) && !type.IsAbstract)
            .Select(type => (Recipe)Activator.CreateInstance(type)!)
            .OrderBy(recipe => recipe.Name, StringComparer.Ordinal),
    ];
}
