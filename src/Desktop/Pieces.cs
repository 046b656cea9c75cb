using System.Security.Cryptography;
using Orvantis.Engine;

namespace Orvantis.Desktop;

/// <summary>
/// The files that belong to the program. A folder that is handed out has a list of them, written as "sha256sum" does;
/// while developing there is none, since they change all the time.
/// </summary>
static class Pieces
{
    const string List = "files.sha256";

    /// <summary>Ends the start if one is missing or damaged: the game would only break later, and in odd ways.</summary>
    public static void Check()
    {
        var content = App.FindContent();
        if (!Directory.Exists(content))
            throw Missing("content");

        var list = Path.Combine(content, List);
        var lost = !File.Exists(list) ? null : File.ReadLines(list).AsParallel().AsOrdered()
            .FirstOrDefault(line => !IsWhole(Path.Combine(content, "..", NameIn(line)), line));
        if (lost is not null)
            throw Missing(NameIn(lost));
    }

    public static Complaint Missing(string piece) => new(string.Format(Telling.InPlayersLanguage(
        en: "A part of the game is missing or damaged: {0}. Please get its whole folder anew.",
        ko: "게임 파일이 없거나 손상되었습니다: {0}. 게임 폴더 전체를 다시 받아 주세요.",
        ja: "ゲームのファイルがないか、壊れています: {0}。ゲームのフォルダーをもう一度入手してください。",
        de: "Ein Teil des Spiels fehlt oder ist beschädigt: {0}. Bitte hol dir den ganzen Ordner neu.",
        fr: "Une partie du jeu manque ou est endommagée : {0}. Récupère à nouveau le dossier entier.",
        es: "Falta una parte del juego o está dañada: {0}. Vuelve a obtener la carpeta completa.",
        zh: "游戏文件缺失或已损坏：{0}。请重新获取整个游戏文件夹。"), piece));

    /// <summary>Behind the hash and two blanks.</summary>
    static string NameIn(string line) => line[Math.Min(line.Length, SHA256.HashSizeInBytes * 2 + 2)..].Replace('\\', '/');

    static bool IsWhole(string file, string line)
    {
        try
        {
            using var content = File.OpenRead(file);
            return line.StartsWith(Convert.ToHexString(SHA256.HashData(content)), StringComparison.OrdinalIgnoreCase);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
