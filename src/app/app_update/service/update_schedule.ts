/*
 * Decides from the setting, the last showing and the current time whether the update dialog may
 * open unasked.
 */
import { differenceInMinutes } from 'date-fns'
import { UpdateMode, type UpdateSettingModel } from '#/core/contract/app_version_model.ts'

/** Whether the dialog about a new version may open by itself now. */
export function canShowDialog(setting: UpdateSettingModel, lastShown: Date, now: Date): boolean {
  const { mode, intervalMinutes } = setting
  // A last showing in the future, as after the clock is set back, blocks the dialog. A missing
  // interval does too.
  return (
    mode === UpdateMode.date &&
    isInUpdateDate(setting, now) &&
    isInUpdateTime(setting, now.getHours()) &&
    now > lastShown &&
    intervalMinutes !== undefined &&
    differenceInMinutes(now, lastShown) >= intervalMinutes
  )
}

function isInUpdateDate({ startDate, endDate }: UpdateSettingModel, now: Date): boolean {
  if (!startDate && !endDate) return true
  // Both ends are included, and a single date without the other allows nothing.
  return startDate !== undefined && endDate !== undefined && startDate <= now && now <= endDate
}

/** The time window may include midnight. */
function isInUpdateTime({ startHour, endHour }: UpdateSettingModel, hour: number): boolean {
  if (startHour === undefined && endHour === undefined) return true
  const [start, end] = [startHour ?? 0, endHour ?? 0]
  // For 22 to 6, hour 23 passes as late enough and hour 5 as early enough. Equal hours make an
  // empty window.
  return end < start ? hour < end || hour >= start : start <= hour && hour < end
}
