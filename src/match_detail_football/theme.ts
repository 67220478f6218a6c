export function getMatchDetailFootballTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** The background of some cells in the tables of statistics. */
    cellBackground: choose(0xfff5f5f4, 0xff262625),
    /** The background of the present prices during a match. */
    oddsCellBackground: choose(0xfffffaed, 0xff281d01),
  }
}
