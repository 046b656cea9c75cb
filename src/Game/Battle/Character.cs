namespace Orvantis.Game;

/// <summary>Whoever fights: heroes, monsters, drones.</summary>
public partial class Character : Component
{
    /// <summary>A drone can be changed only while its skill is ready.</summary>
    public bool IsSkillReady => true;

    public void InitDrone(EquipmentCsvData? row) { }
}
