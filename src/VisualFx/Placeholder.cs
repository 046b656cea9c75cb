/*
 * Declares an empty static class without state or behaviour.
 */
namespace Orvantis.VisualFx;

internal static class Placeholder;
