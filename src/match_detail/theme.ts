export function getMatchDetailTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    backgroundColor: choose(0xfff5f5f4, 0xff262625),
    /** The background behind the selected segment of a control. */
    segmentBackgroundColor: choose(0xfff5f5f4, 0xff262625),
    /** The backgrounds of odds that have just risen or fallen. */
    oddsUpBackgroundColor: 0xffffb2c8,
    oddsDownBackgroundColor: 0xffddffb8,
    highlightBackgroundColor: choose(0xfffffaed, 0xff281d01),
    accentColor: 0xff0fad46,
    dividerColor: choose(0xffebebea, 0xff434342),
    /** The background of unselected choices, and of the field for a note. */
    chipBackgroundColor: choose(0xfff5f5f4, 0xff262625),
    /** The background of dialogs, rows of options and the sheet with the note. */
    cardColor: choose(0xffffffff, 0xff1b1b1a),
  }
}
