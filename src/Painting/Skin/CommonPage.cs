namespace Brightwin.Painting;

/// <summary>
/// The sprites on the one page that each start waits for and that stays in memory: what the lobby shows to everyone, and what
/// most windows are made from. All others come when a screen first shows them, each with its neighbours.
/// </summary>
static class CommonPage
{
    public static readonly HashSet<string> Names = [.. """
        white blank soft_shadow glow light_frame win_frame spark spinner gradient_down confetti plate_glow plate_shade
        window_plate window_plate_blue window_inner window_ribbon window_ribbon_blue tooltip_plate toast_plate
        bar_plate bar_top box_trough bar_fill bar_fill_blue bar_fill_gold list_row list_row_gold plate_dark rank_frame banner_yellow banner_red
        scroll_bar scroll_knob separator dot_full dot_empty badge_red badge_level tab_on tab_off toggle_on toggle_off checkbox_on checkbox_off
        button_green button_blue button_red button_purple button_orange round_purple arrow_left arrow_right
        button_close button_info button_help button_home button_settings button_plus button_minus button_next button_previous
        glyph_cart-shopping glyph_video glyph_plus glyph_clock glyph_play
        coin star gift lock heart_empty heart_full icon_envelope icon_users favorites graphic_Vault_state1
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];

    public static bool Has(SkinSprite sprite) => Names.Contains(sprite.Name);
}
