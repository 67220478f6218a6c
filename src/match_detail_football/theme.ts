export function getMatchDetailFootballTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** In the tables of statistics. */
    cellBackground: choose(0xfff5f5f4, 0xff262625),
    /** Behind the prices of a match as it goes on. */
    oddsCellBackground: choose(0xfffffaed, 0xff281d01),
  }
}
