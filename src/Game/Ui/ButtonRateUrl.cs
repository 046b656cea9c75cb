namespace Orvantis.Game;

/// <summary>Opens the page with the game's chances; the law asks for it in Korea.</summary>
public sealed class ButtonRateUrl : Component, IExplained
{
    public Button buttonRateUrl;
    public string url = "";

    public override void OnCreate()
    {
        buttonRateUrl = Need<Button>();
        if (LocalizeManager.instance?.IsKorean() == true)
            buttonRateUrl.Clicked.Add(OpenRateUrl);
        else
            SceneObject.Active = false;
    }

    public string Explanation => "확률 정보 페이지 열기";

    public void OpenRateUrl() => HttpNetworkManager.OpenURL(url);
}

/// <summary>An owned crafting item.</summary>
public sealed class ItemInfoFrame : Component
{
    public Button buttonUpgrade;
    public Image imageIcon;
    public Label textCount;

    public void SetItem(CraftInfo craftInfo)
    {
        imageIcon.Sprite = CharacterIconSystem.GetCraftIcon(CraftCsvData.dict[craftInfo.uniqueId].icon);
        textCount.Text = $"X{craftInfo.count}";
    }
}

/// <summary>The labels of a stat sheet.</summary>
public sealed class UserStatFrame : Component
{
    public Label[] stats = [];

    public override void OnCreate() => stats = [.. SceneObject.GetAllBelow<Label>(activeOnly: true)];
    public override void OnDestroy() => stats = [];
}
