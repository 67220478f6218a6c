/** Colours that only the game has. */
export const getGuessTheme = (isDarkMode = false) => ({
  /** Bands between the parts of a panel, and the buttons of a filter. */
  panelColor: isDarkMode ? 0xff1b1b1a : 0xfff5f5f4,
})
