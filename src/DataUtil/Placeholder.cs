namespace Orvantis.DataUtil;

internal static class Placeholder;
