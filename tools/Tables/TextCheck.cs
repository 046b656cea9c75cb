/*
 * Gathers Korean texts from table cells and from string literals in the code, and Missing keeps
 * those that neither Localize, the text lists nor not-shown.txt hold. Damaged looks the other way,
 * at the translations in the lists. InCode walks the syntax tree: IsShown judges a literal by what
 * surrounds it, while IsLaterPart and Whole let the first literal of a sum stand for the joined
 * text. InTables and InCode are lazy, so files are read while the caller enumerates.
 */
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Orvantis.Tables;

/// <summary>A Korean text and where it stands; line breaks are written \n, as in the tables.</summary>
public readonly record struct FoundText(string Key, string Place);

/// <summary>Finds Korean texts that a player can see, and tells which of them no language knows.</summary>
public static partial class TextCheck
{
    /// <summary>Calls that write into logs: their words stay as they are.</summary>
    static readonly HashSet<string> LogCalls = ["Note", "ReqInfoUserLog", "traceError", "traceWarning", "trace", "SetNeedRestart"];

    public static IEnumerable<FoundText> Missing()
    {
        // Keys are compared exactly, so the lists must write a line break as \n, as InTables and
        // InCode do.
        var known = Sheet.Read(Sheet.PathOf("Localize")).Select(row => row.Cells["Key"]).ToHashSet();
        known.UnionWith(TextTable.Lists().Select(row => row.Key));
        known.UnionWith(File.ReadLines(Path.Combine(Repository.Texts, "not-shown.txt")));
        return InCode().Concat(InTables()).Where(text => !known.Contains(text.Key));
    }

    /// <summary>Translations that lack a language, or whose placeholders and mark-up differ from the Korean ones.</summary>
    public static IEnumerable<string> Damaged() =>
        from row in TextTable.Lists()
        from language in TextTable.Languages
        let text = row.Cells.GetValueOrDefault(language, "")
        let fault = text.Length == 0 ? "is empty"
            : !Marks(text).SequenceEqual(Marks(row.Key)) ? $"has other marks: {text}"
            : null
        where fault is not null
        select $"{row.Place}: {language} of \"{row.Key}\" {fault}";

    /// <summary>
    /// Sorted, so a translation may move its marks but not lose or double one: "{0}/{1}" agrees
    /// with "{1} of {0}".
    /// </summary>
    static IEnumerable<string> Marks(string text) => MarkUp().Matches(text).Select(mark => mark.Value).Order(StringComparer.Ordinal);

    /// <summary>
    /// Takes placeholders that begin with a digit, such as {0:N0}, tags that begin with a small
    /// letter, together with their attributes, and the star that TextTable.Make fills.
    /// </summary>
    [GeneratedRegex(@"\{\d[^}]*\}|</?[a-z][^>]*>|\*")]
    private static partial Regex MarkUp();

    /// <summary>
    /// Localize.csv is left out because its own Korean keys would be found again.
    /// </summary>
    public static IEnumerable<FoundText> InTables() =>
        from file in Directory.GetFiles(Repository.Tables, "*.csv").Order(StringComparer.Ordinal)
        where !file.EndsWith("Localize.csv", StringComparison.Ordinal)
        from row in Sheet.Read(file)
        from cell in row.Cells
        where TextTable.IsKorean(cell.Value)
        select new FoundText(cell.Value.Replace("\n", "\\n"), $"{Path.GetFileName(file)}:{row.Line} {cell.Key}");

    /// <summary>
    /// The obj folders hold build output. Sums are passed over because their first literal stands
    /// for them, and the line is raised by 1 because Roslyn counts from 0.
    /// </summary>
    public static IEnumerable<FoundText> InCode() =>
        from folder in new[] { "Game", "Desktop", "Server" }
        from file in Directory.GetFiles(Path.Combine(Repository.Root, "src", folder), "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        where !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")
        let code = File.ReadAllText(file)
        where TextTable.IsKorean(code)
        from literal in CSharpSyntaxTree.ParseText(code).GetRoot().DescendantNodes().OfType<ExpressionSyntax>()
        where Text(literal) is { } text && literal is not BinaryExpressionSyntax && TextTable.IsKorean(text) && IsShown(literal) && !IsLaterPart(literal)
        let line = literal.GetLocation().GetLineSpan().StartLinePosition.Line + 1
        select new FoundText(Whole(literal).Replace("\n", "\\n").Replace("\r", ""), $"{Path.GetRelativePath(Repository.Root, file)}:{line}");

    static bool IsShown(ExpressionSyntax literal)
    {
        if (Text(literal)!.StartsWith("Tables/", StringComparison.Ordinal))
            return false;
        // Tested before the walk, so a literal with .LC counts as shown even inside a log call or
        // a throw.
        if (literal.Parent is MemberAccessExpressionSyntax { Name.Identifier.ValueText: "LC" })
            return true;
        // Goes from the inside out, and the nearest deciding node wins: a literal passed to Note
        // meets the call before the statement and is not shown, but one in a statement of a lambda
        // passed to Note is shown.
        foreach (var node in literal.Ancestors())
        {
            switch (node)
            {
                // A throw statement is a statement too, so these cases must stand above the one
                // that answers true.
                case InvocationExpressionSyntax call when LogCalls.Contains(NameOf(call)):
                case ThrowExpressionSyntax or ThrowStatementSyntax or PatternSyntax or CaseSwitchLabelSyntax or AttributeSyntax:
                    return false;
                case StatementSyntax or MemberDeclarationSyntax:
                    return true;
            }
        }
        return true;
    }

    /// <summary>
    /// Covers a.Note(), a?.Note() and Note(); other forms give a name that LogCalls does not hold.
    /// </summary>
    static string NameOf(InvocationExpressionSyntax call) => call.Expression switch
    {
        MemberAccessExpressionSyntax member => member.Name.Identifier.ValueText,
        MemberBindingExpressionSyntax member => member.Name.Identifier.ValueText,
        IdentifierNameSyntax name => name.Identifier.ValueText,
        _ => "",
    };

    // A long text may be written as "…" + "…": the sum is the text.
    static bool IsLaterPart(ExpressionSyntax literal) =>
        literal.Parent is BinaryExpressionSyntax { RawKind: (int)SyntaxKind.AddExpression } sum && sum.Right == literal && Text(sum.Left) is not null;

    /// <summary>
    /// Climbs while the sum around it is still plain text: from "가" in "가" + "나" + count it gets
    /// "가나". The start must be an expression for which Text is not null, as InCode has checked.
    /// </summary>
    static string Whole(ExpressionSyntax text)
    {
        while (text.Parent is BinaryExpressionSyntax sum && Text(sum) is not null)
            text = sum;
        return Text(text)!;
    }

    /// <summary>What is put into a text stands as {}: no row can have it, so such a text is for logs or asks for a format.</summary>
    static string? Text(ExpressionSyntax expression) => expression switch
    {
        InterpolatedStringExpressionSyntax text =>
            string.Concat(text.Contents.Select(part => part is InterpolatedStringTextSyntax plain ? plain.TextToken.ValueText : "{}")),
        LiteralExpressionSyntax literal when literal.IsKind(SyntaxKind.StringLiteralExpression) => literal.Token.ValueText,
        BinaryExpressionSyntax sum when sum.IsKind(SyntaxKind.AddExpression) && Text(sum.Left) is { } left && Text(sum.Right) is { } right => left + right,
        _ => null,
    };
}
