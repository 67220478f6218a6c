/** Colours for single components, besides the design tokens and the palette. */
export function getComponentTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    pageBg: choose(0xfff5f5f4, 0xff1b1b1a),
    /** The background of menus, sheets and the bottom bar. */
    raisedBg: choose(0xffffffff, 0xff121212),
    dialogBg: choose(0xffffffff, 0xff282827),
    error: choose(0xffb00020, 0xffcf6679),

    // Colours that lie over a button while it is pressed.
    primaryOverlay: 0x1ee23f23,
    outlinedButtonOverlay: choose(0x1effffff, 0x1e000000),
    checkViewOverlay: choose(0x1effffff, 0x1e434342),
    dropdownOverlay: choose(0x1ef6f6f5, 0xff2f2f2e),

    outlinedButtonBorder: choose(0xffc9c9c8, 0xff434342),
    checkViewBg: choose(0xffffffff, 0xff434342),
    checkViewBorder: choose(0xffc4c4c3, 0xff656463),
    checkViewSelectedText: choose(0xffffffff, 0xfff5f5f4),
    dropdownBg: choose(0xfff6f6f5, 0xff2f2f2e),
    dropdownBorder: choose(0xffe1e1e0, 0xff4c4c4b),
    dropdownArrow: choose(0xff262625, 0xff8c8c8b),

    inputHint: 0xff8c8c8b,
    sliderTrack: choose(0xffebebea, 0xff262625),
    snackBarBg: choose(0xb3000000, 0xb3ffffff),
    snackBarText: choose(0xffffffff, 0xff000000),
  }
}
