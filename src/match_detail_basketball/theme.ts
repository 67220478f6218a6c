export function getMatchDetailBasketballTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** The border around the points of the quarters. */
    scoreTableBorderColor: choose(0xffebebea, 0xff434342),
    /** The background of the events and of the menu above them. */
    eventTagBackgroundColor: choose(0xfff5f5f4, 0xff262625),
  }
}
