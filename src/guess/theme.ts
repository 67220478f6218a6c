/** Colours that only the game uses. */
export const getGuessTheme = (isDarkMode = false) => ({
  /** For the bands between the parts of a panel, and for the buttons of a filter. */
  panelColor: isDarkMode ? 0xff1b1b1a : 0xfff5f5f4,
})
