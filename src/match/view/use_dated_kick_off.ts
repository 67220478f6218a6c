import { useClock } from '#/ui/view_kit/text/use_clock.ts'

const twoDigits = (value: number) => String(value).padStart(2, '0')
const dateOf = (time: Date) => `${twoDigits(time.getMonth() + 1)}-${twoDigits(time.getDate())}`

export const timeOf = (time: Date): string => `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`

/** The kick-off time, with the date if the match is not today. */
export function useDatedKickOff({ matchTime }: { readonly matchTime: Date }): string {
  return useClock((now) => {
    const time = timeOf(matchTime)
    return matchTime.toDateString() === now.toDateString() ? time : `${dateOf(matchTime)} ${time}`
  })
}
