/*
 * Fills a bare character with a hero's data in one of three ways. The player's own hero reads the
 * user's record, another member's hero starts from a common row and gets his skills by message,
 * and a hero of the game is built from a serialized record. The three meet in BecomeHuman, which
 * sets ring, name colour, gauge and list entry. The later steps rely on the earlier ones, because
 * stats are filled before weapons are set up or skills are told.
 */
namespace Orvantis.Game;

// What makes a bare figure a hero.
public partial class Character
{
    /// <summary>
    /// A move is three floats of four bytes. Together the two numbers limit the unpacked data to
    /// 1,200,000 bytes.
    /// </summary>
    const int BytesOfMove = 12, MostMoves = 100_000;

    /// <summary>Recorded way of a stranger's hero: seconds, x, y.</summary>
    public List<Vector3>? moveInfos;

    void JoinLevel(string? name = null)
    {
        // Attached again just when the parent differs; without a level he stays where he is.
        if (LevelManager.Instance?.levelItemsParent is { } level && SceneObject.Parent != level)
            SceneObject.AttachTo(level);
        if (name is not null)
            SceneObject.Name = name;
        // Signs may have been switched off before he came, so he is made to match.
        if (!UIToggleButton.AreSignsShown)
            UIToggleButton.ShowSigns(this, false);
    }

    /// <summary>The player's own hero.</summary>
    public void InitPlayerAttr()
    {
        // The others run InitPlayer_, while this side goes on with the user's real record.
        if (User.IsMulti)
            SendToOthers(nameof(InitPlayer_), false);
        _InitPlayerAttr();
        // Stands last, because the others need his basic stats first and the skills sent must
        // already be filled here.
        TellSkills();
    }

    /// <summary>His blows are counted on another side, which must know how good he is.</summary>
    public void TellSkills()
    {
        // Copies on other sides stay silent, so the skills come from the owner's numbers.
        if (User.IsMulti && IsMine)
            SendToOthers(nameof(PlayerSkills_), attributeContainer!.skillLevels, attributeContainer.equippedSatellite);
    }

    void _InitPlayerAttr()
    {
        var record = User.instance.userInfo;
        // The record must hold at least one character, and the first is the one that fights.
        var hero = record.myCharacters[0];
        var row = CharacterCsvData.dict[hero.uniqueId];
        BecomeHuman(isOwn: true);
        var stats = attributeContainer!;
        (stats.csvData, stats.teamIdx, stats.myCharacterIdx) = (row, 0, 0);
        stats.SetUserInfo(record);
        stats.characterInfo = hero;
        stats.SetCsvData(row, applyMonster: false);
        _characterHandleWeapon?.Setup();
    }

    void BecomeHuman(bool isOwn)
    {
        _initedHuman = true;
        if (SceneObject.Find("Ring") is { } ring)
            ring.Active = isOwn;

        nickNameText?.Color = isOwn ? Palette.Value : Color.White;

        // The player reads his own life and energy in the corner of the screen.
        if (SceneObject.Find("Gauge") is { } gauge)
            gauge.Active = !isOwn;
        JoinLevel("Human");
        // OnEnable has already added him if his name contained "Human" by then; the check prevents
        // a second entry, which Remove in OnDisable would leave behind.
        if (!allHumans.Contains(this))
            allHumans.Add(this);
    }

    /// <summary>A stranger's hero: his real numbers follow by themselves.</summary>
    [RoomMessage]
    public void InitPlayer_(bool isAi)
    {
        BecomeHuman(isOwn: false);
        this.isAi = isAi;
        var row = CharacterCsvData.dict[AttributeContainer.HeroRow];
        var stats = attributeContainer!;
        (stats.csvData, stats.teamIdx, stats.myCharacterIdx) = (row, 0, 0);
        // Level 1 is where he starts on this side; InitAIPlayer_ puts the record over it.
        stats.characterInfo = new(row, 1);
        stats.SetCsvData(row, applyMonster: false);
    }

    [RoomMessage]
    public void PlayerSkills_(Dictionary<string, int> skillLevels, int equippedSatellite)
    {
        var stats = attributeContainer!;
        // Clearing first drops skills that the message no longer names.
        stats.skillLevels.Clear();
        foreach (var (id, level) in skillLevels)
            stats.skillLevels[id] = level;
        stats.equippedSatellite = equippedSatellite;
    }

    /// <summary>Another player's hero, fought by the game.</summary>
    public void InitAIPlayer(BattleUserInfo record, int autoType, string moves)
    {
        var json = FJson.Serialize(record);
        // In a room the owner alone sends; the call does nothing on the other sides, which get the
        // message.
        if (!User.IsMulti)
            InitAIPlayer_(json, autoType, moves);
        else if (IsMine)
            SendToAll(nameof(InitAIPlayer_), json, autoType, moves);
    }

    [RoomMessage]
    public void InitAIPlayer_(string battleUserInfoJson, int autoType, string moveInfoStrs)
    {
        // Returns before anything has changed, so a broken record leaves the character as he was.
        if (Read<BattleUserInfo>(battleUserInfoJson) is not { } record)
            return;

        (isAi, PlayerID) = (true, "AI");
        SetInputManager(null);
        // Mode 1 holds for this frame and the asked mode takes over in the next. The field is set
        // at once, and a newcomer is sent its value.
        SetAuto(1);
        this.autoType = autoType;
        this.DONextFrame(() => SetAuto(autoType));
        moveInfos = ReadMoves(moveInfoStrs);
        HideLabels();
        // Must come before the SetupForAI calls, since it writes the common row and level 1, which
        // would otherwise replace what the record gave.
        InitPlayer_(true);
        attributeContainer!.SetupForAI(record);
        SceneObject.GetBelow<CostumeComponent>()?.SetupForAI(record);
        // Missing names become empty and a missing guild mark becomes -1, so the setters get no
        // null.
        ChangeName_(record.userNickName ?? "");
        ChangeCalledTitleKey_(record.calledTitleKey ?? "");
        ChangeGuildName_(record.guildName ?? "", record.guildMarkIdx ?? -1);
        _characterHandleWeapon?.SetupForAI(record);
    }

    /// <summary>What other members send may be broken; then nothing happens.</summary>
    static T? Read<T>(string json) where T : class
    {
        try
        {
            return FJson.Deserialize<T>(json);
        }
        catch (Exception error)
        {
            RoomService.TellOnce(error);
            return null;
        }
    }

    /// <summary>Twelve bytes a move: seconds, x, y.</summary>
    static List<Vector3>? ReadMoves(string? packed)
    {
        if (string.IsNullOrEmpty(packed))
            return null;

        try
        {
            // The limit is passed to the unpacking itself, so a small text cannot grow into a huge
            // array.
            var bytes = CompressionUtil.DecompressBase64ToBytes(packed, atMost: MostMoves * BytesOfMove);
            var moves = new List<Vector3>();
            // Bytes at the end that make no full move are ignored: 30 bytes give two moves.
            for (var i = 0; i + BytesOfMove <= bytes.Length; i += BytesOfMove)
                moves.Add(new(BitConverter.ToSingle(bytes, i), BitConverter.ToSingle(bytes, i + 4), BitConverter.ToSingle(bytes, i + 8)));
            return moves;
        }
        catch (Exception error)
        {
            // An error gives null, not the moves read so far.
            RoomService.TellOnce(error);
            return null;
        }
    }
}
