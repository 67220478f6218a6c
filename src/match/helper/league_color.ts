/** A league's colour as CSS reads it. The feeds write it with "#" and six digits, or eight that begin with the opacity. */
export function leagueColorOf(leagueColor = ''): string | undefined {
  const [, opacity = '', color] = /^#*([\da-f]{2})?([\da-f]{6})$/i.exec(leagueColor) ?? []
  return color && `#${color}${opacity}`
}

/** The same for its name. It is made for white paper, and too dark for a dark page. */
export function leagueTextColorOf(leagueColor?: string): string | undefined {
  const color = leagueColorOf(leagueColor)
  return color && `light-dark(${color}, color-mix(in oklab, ${color}, white 35%))`
}
