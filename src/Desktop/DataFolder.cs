/*
 * Makes the data folder and keeps a file in it open without sharing, so that a second Take on the
 * same path fails while the first holder lives. The open stream is the lock, not the file's
 * existence: an "in-use" file left by an ended program is simply opened again. Expected failures
 * come out as a Complaint with a text for the player. Dispose closes the stream and leaves the
 * file in place.
 */
namespace Orvantis.Desktop;

/// <summary>The player's data folder, held by one running game at a time.</summary>
sealed class DataFolder : IDisposable
{
    /// <summary>What each system calls a file that another program holds.</summary>
    const int InUseOnWindows = unchecked((int)0x80070020), InUseOnLinux = 11, InUseOnMac = 35;

    readonly FileStream hold;

    DataFolder(string path, FileStream hold) => (Path, this.hold) = (path, hold);

    public string Path { get; }

    public static DataFolder Take(string path)
    {
        try
        {
            // A folder that already exists is no error here.
            Directory.CreateDirectory(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new Complaint($"The folder \"{path}\" cannot be made: {error.Message}");
        }

        try
        {
            // Path alone would mean the property of this class, so the system's class needs its
            // full name.
            return new(path, new(System.IO.Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (error.HResult is InUseOnWindows or InUseOnLinux or InUseOnMac)
        {
            // This case has to come before the general one below, which would catch the same
            // IOException and tell the player to choose another folder.
            throw new Complaint(Telling.InPlayersLanguage(
                en: $"The game already runs with the folder \"{path}\".",
                ko: $"이 폴더로 게임이 이미 실행 중입니다: \"{path}\"",
                ja: $"このフォルダーでゲームはすでに起動しています: \"{path}\"",
                de: $"Das Spiel läuft schon mit dem Ordner \"{path}\".",
                fr: $"Le jeu est déjà lancé avec le dossier \"{path}\".",
                es: $"El juego ya está abierto con la carpeta \"{path}\".",
                zh: $"游戏已在使用此文件夹运行：\"{path}\""));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new Complaint(Telling.InPlayersLanguage(
                en: $"The folder \"{path}\" cannot be written to. Choose another one with --data.",
                ko: $"이 폴더에 쓸 수 없습니다: \"{path}\". --data로 다른 폴더를 선택해 주세요.",
                ja: $"このフォルダーには書き込めません: \"{path}\"。--dataで別のフォルダーを選んでください。",
                de: $"Der Ordner \"{path}\" lässt sich nicht beschreiben. Wähle mit --data einen anderen.",
                fr: $"Impossible d'écrire dans le dossier \"{path}\". Choisis-en un autre avec --data.",
                es: $"No se puede escribir en la carpeta \"{path}\". Elige otra con --data.",
                zh: $"无法写入此文件夹：\"{path}\"。请用 --data 选择其他文件夹。") + $" ({error.Message})");
        }
    }

    public void Dispose() => hold.Dispose();
}
