export function getMatchScoreTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    pinnedRowColor: choose(0xfffafaf9, 0xff262625),
    /** The background of the bar in which the user chooses the list type. */
    segmentBarColor: choose(0xfffafaf9, 0xff262625),
    /** The background of a football match in which a team has just scored, in the list and in its popup. */
    goalRowColor: choose(0xffffd9a0, 0xff403415),
    /** The background of a basketball score that has just changed. */
    scoreChangedColor: choose(0xfffbdd6a, 0xff805626),
  }
}
