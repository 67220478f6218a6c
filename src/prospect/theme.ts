/** Colours that only the articles use. */
export const getProspectTheme = (isDarkMode = false) => ({
  /** For chips that aren't chosen, and for the bands between the parts of a filter. */
  fillColor: isDarkMode ? 0xff1b1b1a : 0xfff5f5f4,
  listBackgroundColor: isDarkMode ? 0xff1b1b1a : 0xfffafaf9,
  badgeColor: 0xffffe3e9,
})
