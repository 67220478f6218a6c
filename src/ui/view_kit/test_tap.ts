import { expect } from 'vitest'
import { page } from 'vitest/browser'

/**
 * For tests: taps the newest element with this text as soon as it takes taps. Clicks by script, because a real tap would
 * also have to wait until its sheet or dialog has slid in.
 */
export async function tap(text: string | RegExp): Promise<void> {
  const element = page.getByText(text, { exact: true }).last()
  await expect.element(element).toBeEnabled()
  ;(element.element() as HTMLElement).click()
}
