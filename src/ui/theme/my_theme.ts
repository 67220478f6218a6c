/** The colours of backgrounds and surfaces on the pages. */
export function getMyTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    backgroundColor: choose(0xffffffff, 0xff000000),
    regionColor: choose(0xffffffff, 0xff000000),
    greyBackgroundColor: choose(0xfff5f5f4, 0xff262625),
    accentColor: 0xffd03418,
    surfaceColor: choose(0xffffffff, 0xff000000),
  }
}
