/*
 * Mounts the dialog in a browser and plays the installer by pushing events into the subject it
 * reads. The steps build on each other: click, progress, unreadable progress, failure.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { NewVersionDialog } from '#/app/app_update/view/new_version_dialog.tsx'
import { mount } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { InstallEvent } from '#/platform/update_installer.ts'

test('The dialog shows how far the download is, and offers it again after a failure', async () => {
  const installEvent = new ValueSubject<InstallEvent | undefined>(undefined)
  const onUpdate = vi.fn()
  mount(<NewVersionDialog notes="比分更快" installEvent={installEvent} onUpdate={onUpdate} />)
  const update = page.getByRole('button', { name: '马上更新' })
  await update.click()
  expect(onUpdate).toHaveBeenCalled()
  // The value arrives as text. The whole number 45 is shown with one decimal, as 45.0%.
  installEvent.next({ status: 'downloading', value: '45' })
  await expect.element(page.getByText('正在下载中: 45.0%')).toBeVisible()
  await expect.element(page.getByRole('progressbar')).toHaveAttribute('value', '45')
  await expect.element(update).not.toBeInTheDocument()
  // A value that is no number falls back to 0 and doesn't show up as NaN.
  installEvent.next({ status: 'downloading', value: 'unknown' })
  await expect.element(page.getByText('正在下载中: 0.0%')).toBeVisible()
  // A failure removes the progress and brings the same button back for another try.
  installEvent.next({ status: 'downloadFailed' })
  await expect.element(update).toBeVisible()
})
