namespace Orvantis.Game;

/// <summary>What a skill can aim at.</summary>
[Flags]
public enum GroundAirType { Ground = 1, Air = 2, Any = 65535 }

/// <summary>The stats of one character in battle: hero, monster, drone or a stranger's hero.</summary>
public partial class AttributeContainer : Component
{
    public Element currentElement;

    /// <summary>Place in the player's list of heroes; 0 is his own hero.</summary>
    public int myCharacterIdx = -1;

    /// <summary>0 heroes, 1 monsters.</summary>
    public int teamIdx;
    public int posIdx;
    public Vector3 diffPosFromAverageTeamPos;
    public float diffXFromMaxX;
    public float monsterGrade;

    /// <summary>Owned skills by row id.</summary>
    public Dictionary<string, int> skillLevels = [];
    public int equippedSatellite = -1;
    public CharacterCsvData? csvData;
    public bool isMonster;
    public GroundAirType groundAirType = GroundAirType.Ground;

    /// <summary>Final values that every hit reads.</summary>
    public double attack, armor;
    public int level;
    public Dictionary<AttributeType, AttributeItem>? attributes = [];
    public Equipment?[] equippedEquipments = new Equipment?[GameConst.CharacterMaxEquipmentSlot];

    public Health? health;
    public TopDownController? topDownController;
    public CharacterHandleWeapon? characterHandleWeapon;
    public Character? character;
    public Collider? attrCollider;

    /// <summary>Who called this clone, and where it stands beside him.</summary>
    public SceneObject? summoner;
    public Vector3 offsetBySummoner;

    public SceneObject? shadow, fxFever;
    public double basicBonus;

    CharacterInfo? info;

    public CharacterInfo characterInfo
    {
        get => info!;
        set
        {
            info = value;
            eventChangeCharacterInfo?.Invoke();
        }
    }

    public override void OnCreate()
    {
        character = Get<Character>();
        attrCollider = Get<Collider>();
        health = Get<Health>();
        topDownController = Get<TopDownController>();
        characterHandleWeapon = Get<CharacterHandleWeapon>();
        FindSideView();
        CreateSheet();
        if (shadow != null)
        {
            ShadowManager.EventChangeShadows += OnChangeShadows;
            OnChangeShadows(false);
        }
    }

    public override void OnFrame() => LevelUpInTime();

    public override void OnFixedStep() => Regenerate();

    public override void OnDestroy()
    {
        Unbind();
        if (shadow is not null)
            ShadowManager.EventChangeShadows -= OnChangeShadows;

        (shadow, attrCollider, summoner) = (null, null, null);
        ForgetSideView();
        attributes?.Clear();
        attributes = null;
    }
}
