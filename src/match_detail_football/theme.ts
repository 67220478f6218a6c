export function getMatchDetailFootballTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** In the tables of statistics. */
    cellBackground: choose(0xfff5f5f4, 0xff262625),
    /** Behind the thumb of a choice among a few. */
    segmentBackground: choose(0xfff5f5f4, 0xff262625),
    /** Odds that have just risen or fallen. */
    oddsUpBackground: 0xffffb2c8,
    oddsDownBackground: 0xffddffb8,
    oddsCellBackground: choose(0xfffffaed, 0xff281d01),
    /** Says that no more bets are taken. */
    oddsClosedText: 0xff0fad46,
  }
}
