namespace Orvantis.Game;

/// <summary>The mail box.</summary>
public partial class MailFrame : BaseFrame;
