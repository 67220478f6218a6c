/**
 * Converts the colour of a league to CSS. The feeds write "#" and six digits, or eight digits that begin with the
 * opacity.
 */
export function leagueColorOf(leagueColor = ''): string | undefined {
  const [, opacity = '', color] = /^#*([\da-f]{2})?([\da-f]{6})$/i.exec(leagueColor) ?? []
  return color && `#${color}${opacity}`
}

/**
 * The colour for the name of a league. The colours of the feeds are made for a white page, so a dark page gets a
 * lighter one.
 */
export function leagueTextColorOf(leagueColor?: string): string | undefined {
  const color = leagueColorOf(leagueColor)
  return color && `light-dark(${color}, color-mix(in oklab, ${color}, white 35%))`
}
