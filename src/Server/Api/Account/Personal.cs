/*
 * Changes a player's name, e-mail address, language and push consents. Checks come before the
 * first write, so a refusal leaves nothing half done. The name and the language are columns of
 * player and account, while the address, the consents and the count of name changes are fields of
 * the record. Only removeFCMToken works without a signed-in player, as it finds the row by the
 * token itself.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Orvantis.Server;

/// <summary>Name, address, language and consents of a player.</summary>
public static partial class Personal
{
    const int ShortestName = 2, LongestName = 12, PriceOfName = 200;

    /// <summary>The first change is free and brings a present; later ones the client pays.</summary>
    [Action("/changeNick", Who.Player, Changes = true)]
    static Reply ChangeNick(Call call)
    {
        var name = call.Body.Text("newNickName");
        if (!Words.IsName(name, ShortestName, LongestName))
            return Reply.Refuse(Refusal.Name);
        // His own row is left out, so sending the present name again passes, and still counts as a
        // change.
        if (call.Data.Any($"select 1 from player where nickname = {name} and user_idx <> {call.UserIdx}"))
            return Reply.Refuse(Refusal.Taken);
        // The count before this change decides: at 0 there is no price and a present follows, from
        // 1 on he must have the gems. 199 are refused, 200 are enough.
        var changes = call.Record.Int("nickChangeCount");
        if (changes > 0 && call.Record.Gems() < PriceOfName)
            return Reply.Refuse(Refusal.Gems);

        call.Data.Run($"update player set nickname = {name} where user_idx = {call.UserIdx}");
        call.Record.Set("nickChangeCount", changes + 1);
        var reply = Reply.Ok().With("newNickName", name);
        if (changes > 0)
            return reply;

        var present = new JsonArray(Rewards.Parse("dia 300", call.Server.Tables));
        // The mail travels in the answer as well, so the client can show it without asking for its
        // mails.
        return reply.With("mails", new JsonArray(call.Mail("이름 등록 보상", "모험을 시작하신 것을 환영합니다!", present)));
    }

    [Action("/registEmail", Who.Player, Changes = true)]
    static Reply RegistEmail(Call call)
    {
        var address = call.Body.Text("mailAddress");
        // The length is tested first, so the pattern only runs on addresses of up to 200
        // characters.
        if (address.Length > 200 || !EmailForm().IsMatch(address))
            return Reply.Refuse(Refusal.Email);
        call.Record.Set("email", address);
        return Reply.Ok();
    }

    [Action("/changeLanguage", Who.Player, Changes = true)]
    static Reply ChangeLanguage(Call call)
    {
        var language = call.Body.Text("language");
        // An unknown code is refused here and the old language stays, whereas a sign-in turns it
        // into "KO".
        if (!Languages.IsKnown(language))
            return Reply.Refuse(Refusal.Later);
        call.Data.Run($"update account set language = {language} where user_idx = {call.UserIdx}");
        return Reply.Ok();
    }

    /// <summary>Without advertising there is none at night either.</summary>
    [Action("/adPushAgree", Who.Player, Changes = true)]
    static Reply AdPushAgree(Call call)
    {
        var agrees = call.Body.Int("adPushAgree") > 0;
        call.Record.Set("adPushAgree", agrees ? 1 : 0);
        // Three cases: without advertising the night consent becomes 0, with it and a night value
        // in the body that value is stored, and with it but no such value the stored consent stays
        // as it was.
        if (!agrees || call.Body.ContainsKey("nightPushAgree"))
            call.Record.Set("nightPushAgree", agrees && call.Body.Int("nightPushAgree") > 0 ? 1 : 0);
        return Reply.Ok();
    }

    [Action("/nightPushAgree", Who.Player, Changes = true)]
    static Reply NightPushAgree(Call call)
    {
        call.Record.Set("nightPushAgree", call.Body.Int("nightPushAgree") > 0 ? 1 : 0);
        return Reply.Ok();
    }

    [Action("/removeFCMToken", Who.All, Changes = true)]
    static Reply RemoveFCMToken(Call call)
    {
        // A token that is not stored deletes nothing and is answered with Ok too, so the call can
        // be repeated.
        call.Data.Run($"delete from push_token where token = {call.Body.Text("fcm_token")}");
        return Reply.Ok();
    }

    [GeneratedRegex(@"^[^\s@]+@[^\s@]+\.[^\s@.]+$")]
    private static partial Regex EmailForm();
}
