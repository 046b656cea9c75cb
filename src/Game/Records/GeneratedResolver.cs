using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>The records that have a JSON form: all keys in the order of their fields, nulls included, without white space.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, GenerationMode = JsonSourceGenerationMode.Metadata,
    Converters = [typeof(MyDateTimeFormatter), typeof(MyDateTimeOffsetFormatter), typeof(NumbersFormatter), typeof(KindFormatter), typeof(MapFormatter)])]
[JsonSerializable(typeof(UserInfo))]
[JsonSerializable(typeof(OtherUserInfo))]
[JsonSerializable(typeof(BattleUserInfo))]
[JsonSerializable(typeof(List<BattleUserInfo>))]
[JsonSerializable(typeof(BattleCharacterInfo))]
[JsonSerializable(typeof(BattleCharacterSimpleInfo))]
[JsonSerializable(typeof(DefenseInfo))]
[JsonSerializable(typeof(SummonHistoryInfos))]
[JsonSerializable(typeof(QELReward))]
[JsonSerializable(typeof(QELReward.Type), TypeInfoPropertyName = "RewardType")]
[JsonSerializable(typeof(HotTimeInfo.Type), TypeInfoPropertyName = "HotTimeType")]
[JsonSerializable(typeof(ServerEvent.Type), TypeInfoPropertyName = "ServerEventType")]
[JsonSerializable(typeof(List<MailInfo>))]
[JsonSerializable(typeof(List<NoticeInfo>))]
[JsonSerializable(typeof(List<GuildInfo>))]
[JsonSerializable(typeof(List<GuildMemberInfo>))]
[JsonSerializable(typeof(List<GuildRankingInfo>))]
[JsonSerializable(typeof(List<BossRankingInfo>))]
[JsonSerializable(typeof(List<DefenseRankingInfo>))]
[JsonSerializable(typeof(List<ChapterRankingInfo>))]
[JsonSerializable(typeof(List<GuildBattleRankingInfo>))]
[JsonSerializable(typeof(List<BattleRankingInfo>))]
[JsonSerializable(typeof(List<BattlePVPHistoryInfo>))]
[JsonSerializable(typeof(List<EquipmentInfoDep>))]
[JsonSerializable(typeof(EquipmentCsvDataDep))]
[JsonSerializable(typeof(Dictionary<string, SkillInfoDep>))]
[JsonSerializable(typeof(AttributeItem))]
[JsonSerializable(typeof(Dictionary<string, Chat>))]
[JsonSerializable(typeof(List<long>))]
[JsonSerializable(typeof(List<float>))]
[JsonSerializable(typeof(float[][][]))]
[JsonSerializable(typeof(int[][][]))]
public sealed partial class GeneratedResolver : JsonSerializerContext
{
    public static GeneratedResolver Instance => Default;
}

public static class GeneratedResolverGetFormatterHelper
{
    /// <summary>What writes and reads the type; none for one without a JSON form.</summary>
    public static JsonConverter? GetFormatter(Type type) => GeneratedResolver.Instance.GetTypeInfo(type)?.Converter;
}

/// <summary>The compiler makes the forms of all records, so a start has nothing to register.</summary>
public static class JsonStaticInit
{
    public static void StaticInit() { }
}
