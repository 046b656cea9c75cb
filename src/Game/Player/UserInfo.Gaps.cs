using System.Reflection;

namespace Orvantis.Game;

public sealed partial class UserInfo
{
    static readonly FieldInfo[] Collections = [.. typeof(UserInfo).GetFields()
        .Where(field => field.FieldType.IsArray || field.FieldType.IsGenericType && field.FieldType.IsClass)];

    /// <summary>A map or list that the server left out is an empty one, so that nobody has to ask.</summary>
    public void FillGaps()
    {
        foreach (var field in Collections)
        {
            if (field.GetValue(this) is null)
                field.SetValue(this, field.FieldType.IsArray
                    ? Array.CreateInstance(field.FieldType.GetElementType()!, 0) : Activator.CreateInstance(field.FieldType));
        }
        passSeason ??= new();
        serverEvent ??= new();
    }
}
