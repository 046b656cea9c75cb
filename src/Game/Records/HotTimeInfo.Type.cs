/*
 * Names the two kinds of hot time; JSON carries these names.
 */
namespace Orvantis.Game;

partial class HotTimeInfo
{
    public enum Type { reward, buff }
}
