namespace Orvantis.Game;

/// <summary>A removal can only be confirmed once the phrase in the empty field has been typed, character for character.</summary>
static class RemovalPhrase
{
    public static void Guard(this TextField field, Button confirm)
    {
        field.KeepPlain();
        field.Changed.Add(_ => field.AllowIfTyped(confirm));
    }

    public static void AllowIfTyped(this TextField field, Button confirm) => confirm.SetInteractableExt(field.Text == field.Hint!.Text);
}
