export function getMatchScoreTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    pinnedRowColor: choose(0xfffafaf9, 0xff262625),
    /** Behind the choice of a part of the day's matches. */
    segmentBarColor: choose(0xfffafaf9, 0xff262625),
    /** A football match in which somebody has just scored, in the list and where it pops up. */
    goalRowColor: choose(0xffffd9a0, 0xff403415),
    /** Points that a basketball team has just made. */
    scoreChangedColor: choose(0xfffbdd6a, 0xff805626),
  }
}
