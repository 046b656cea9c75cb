/*
 * Hands out the tabs of the main panel by fixed position, switches the speed and rest buttons
 * together, and floats a gold gain over a fighter in the battle view.
 */
namespace Orvantis.Game;

// Buttons, tabs and texts.
public sealed partial class StageSystem
{
    static readonly Color coinColor = Color.Hex("DFD286");

    public Button buttonSpeedUp, buttonRestOn, buttonRestOff, buttonGiveUpDungeon;
    public TabMenu mainTabPanel;

    /// <summary>
    /// The index is the tab's place in the panel, so reordering tabItems would make these getters
    /// return the wrong tab.
    /// </summary>
    public TabItem GetSoulTabItem() => mainTabPanel.tabItems[1];
    public TabItem GetGodBlessTabItem() => mainTabPanel.tabItems[2];
    public TabItem GetPetTabItem() => mainTabPanel.tabItems[3];
    public TabItem GetArtifactTabItem() => mainTabPanel.tabItems[4];
    public TabItem GetShopTabItem() => mainTabPanel.tabItems[5];

    /// <summary>
    /// buttonGiveUpDungeon stays as it is; _CreateWaveEnemies enables that one itself, together
    /// with buttonRestOn.
    /// </summary>
    public void SetButtonsInteractable(bool value) =>
        buttonSpeedUp.Interactable = buttonRestOff.Interactable = buttonRestOn.Interactable = value;

    public void onReincarnationAniStartStageEngine() => SetButtonsInteractable(true);

    /// <summary>The gold that he brought, over his head.</summary>
    public void CreateCoinText(double reward, AttributeContainer attr)
    {
        if (BattleFx.IsTextShown)
            TextMeshValue.Spawn(TextMeshValue.Type.Normal, attr.SceneObject, "+" + NumberHelper.GetNumString(reward), coinColor);
    }
}
