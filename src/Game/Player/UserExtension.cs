/*
 * Lets code that holds a User call static methods of that class as if they belonged to the
 * instance, by handing the arguments on to the static method of the same name.
 */
namespace Orvantis.Game;

/// <summary>Answers that are the same for every player, asked of one.</summary>
public static class UserExtension
{
    /// <summary>
    /// The player is never read, so the answers do not depend on his state, and even a null
    /// reference gets them.
    /// </summary>
    extension(User player)
    {
        public string? GetQuestTypeKoStr(QuestCsvData.Type type, QuestCsvData.SubType subType, ServerEvent.Type needEvent) =>
            User.GetQuestTypeKoStr(type, subType, needEvent);

        public string? GetLogTypeKoStr(QuestCsvData.Type type) => User.GetLogTypeKoStr(type);
        public string GetSkillTypeKoStr(SkillCsvData.Type type) => User.GetSkillTypeKoStr(type);
        public string? GetTypeKoStr(EquipmentCsvData.Type type) => User.GetTypeKoStr(type);
        public string? GetCostumeTypeKoStr(CostumeCsvData.Type type) => User.GetCostumeTypeKoStr(type);
        public string? GetCostumeTypeKoStr(int type) => User.GetCostumeTypeKoStr(type);
        public bool CanRecoverFromDisconnect(DisconnectCause cause) => User.CanRecoverFromDisconnect(cause);
    }
}
