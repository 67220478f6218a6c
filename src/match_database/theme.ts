export function getMatchDatabaseTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** A cell with a league or a country in a grid. */
    optionBackgroundColor: choose(0xfff5f5f4, 0xff262625),
    optionBorderColor: choose(0xffebebea, 0xff434342),
    searchBackgroundColor: choose(0xffebebea, 0xff262625),
    /** The strip between two sections of the database's home. */
    separatorColor: choose(0xfff5f5f4, 0xff262625),
    /** The hint above the leagues that the user can choose. */
    tipsBackgroundColor: choose(0xfffffaed, 0xff281d01),
    /** Rows of leagues, headers of sections, and every second row of a table. */
    itemBackgroundColor: choose(0xfff5f5f4, 0xff1b1b1a),
  }
}
