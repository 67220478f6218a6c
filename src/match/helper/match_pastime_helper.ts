const halfMinutes = 45
const minuteMs = 60_000

/** The current minute of the match. It starts at 1. In added time it reads "45+2". */
function pastimeText(now: Date, halfStart: Date, minutesBefore: number): string {
  const minutes = Math.trunc((now.getTime() - halfStart.getTime()) / minuteMs)
  if (minutes > halfMinutes) return `${minutesBefore + halfMinutes}+${minutes - halfMinutes}`
  return String(minutesBefore + Math.max(minutes, 1))
}

export const MatchPastimeHelper = {
  firstHalfPasTimeText: (now: Date, halfStart: Date): string => pastimeText(now, halfStart, 0),
  secondHalfPasTimeText: (now: Date, halfStart: Date): string => pastimeText(now, halfStart, halfMinutes),
}
