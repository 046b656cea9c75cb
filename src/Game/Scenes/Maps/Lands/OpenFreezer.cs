namespace Orvantis.Game;

public sealed partial record MapLook
{
    static MapLook[] OpenFreezer()
    {
        var land = new MapLook("snow:DCE9F6 E8F2FB CFDFF0 AFC6E0 FFFFFF", ["AFC6E0", "8FA8CC", "C3D4E8", "D3E0F0"], "EAF6FF", [Snowy], [Ice, Snowman, Ice], [Lamp, Vending, Mailbox], ["decal-tuft:AFC6E0", "decal-crack:B8F0FF 8FA8CC"]);
        return [land, land, land, land, land, land];
    }
}
