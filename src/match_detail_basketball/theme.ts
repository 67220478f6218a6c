export function getMatchDetailBasketballTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** Around the points of the quarters. */
    scoreTableBorderColor: choose(0xffebebea, 0xff434342),
    /** Behind what happened in the match, and the choice of what to show of it. */
    eventTagBackgroundColor: choose(0xfff5f5f4, 0xff262625),
  }
}
