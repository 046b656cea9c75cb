using System.Reflection;

namespace Orvantis.DataUtil;

/// <summary>Services of zv that need the tools of this library.</summary>
public static class ZvDataExtension
{
    static readonly MethodInfo memberwiseClone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;

    extension(zv)
    {
        public static string serialize(object? obj) => Formatter.Serialize(obj);
        public static T? deserialize<T>(string? obj) => Formatter.Deserialize<T>(obj);

        /// <summary>A new object from the JSON text of this one.</summary>
        public static T? deepCopy<T>(T? obj) => Formatter.Copy(obj);

        /// <summary>A new object that shares everything inside.</summary>
        public static T shallowCopy<T>(T obj) where T : notnull => (T)memberwiseClone.Invoke(obj, null)!;

        public static string escape(string str) => StringUtil.Escape(str);
        public static string unescape(string str) => StringUtil.Unescape(str);

        /// <summary>The id itself where there is no text.</summary>
        public static string GetLocaleString(string idStr) => ZvLocaleManager.Instance.Alive()?.GetLocaleString(idStr) ?? idStr;
    }
}
