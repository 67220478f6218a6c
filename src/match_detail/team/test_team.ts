import { vi } from 'vitest'
import { page } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import type { LanguageType } from '#/core/type/language_type.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import type { ObjectContainer } from '#/framework/vq/object_container.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

/** The services that the page of a team needs. Its requests go nowhere, since the test replaces the answers. */
export function teamServices(language?: LanguageType): ObjectContainer {
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue({ close() {} } as never)
  return servicesOf(
    [IAppService, { languageType: new ValueSubject(language) }],
    [IToastService, { show: () => () => {} }],
  )
}

/** The rows of all tables as texts, with a blank between the cells. */
export const shownRows = (): string[] =>
  page
    .getByRole('row')
    .elements()
    .map((row) => Array.from(row.children, ({ textContent }) => textContent).join(' '))

export const openTab = (name: string): Promise<void> => page.getByRole('tab', { name }).click()
