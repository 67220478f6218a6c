import { tellUnlessKept } from '#/core/storage/tell_unless_kept.ts'
import { dataProtection } from '#/platform/data_protection.ts'
import { database } from '#/platform/database.ts'

let isChecked = false

/**
 * Call this when the database has stored what the user wants to keep, such as a note. In a window that can keep no
 * data, the user is told so the first time.
 */
export function protectData(): void {
  dataProtection.request().catch(() => {})
  if (isChecked) return
  isChecked = true
  tellUnlessKept(database.isKept()).catch(() => {
    isChecked = false
  })
}
