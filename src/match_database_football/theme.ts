/**
 * Gives the map's colours as ARGB numbers, light ones unless `isDarkMode` is true.
 */
export function getMatchDatabaseFootballTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    /** The continents' names on the map. */
    continentOptionBackgroundColor: choose(0xffffffff, 0xff262625),
    continentOptionBorderColor: choose(0xffc4c4c3, 0xff595958),
  }
}
