import { beforeAll, beforeEach, vi } from 'vitest'
import { IAppService } from '#/core/contract/app_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { HttpService } from '#/core/http/http_service.ts'
import { TestServer } from '#/core/http/test_server.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { ValueSubject } from '#/framework/vq/subject.ts'
import type { LeagueTab } from '#/match_database/league/league_page_sport.ts'
import { getMatchDatabaseTheme } from '#/match_database/theme.ts'
import { installThemes } from '#/ui/theme/theme.ts'

/** The server that answers the tab's requests. */
export let server: TestServer
/** The season in the page's title. */
export const season = new ValueSubject<string | undefined>('2026-2027')

beforeAll(() => installThemes([{ theme: { matchDatabase: getMatchDatabaseTheme } }]))
beforeEach(() => {
  server = new TestServer()
  season.next('2026-2027')
})

/** Shows a tab as the page of league 8 does. */
export function openLeagueTab(View: LeagueTab['View']) {
  vi.spyOn(HttpService, 'createHttpClient').mockReturnValue(server.client)
  mount(
    <div
      style={{ position: 'fixed', inset: '0 auto auto 0', width: 390, height: 600, overflow: 'hidden auto' }}
    >
      <View leagueId={8} season={season} />
    </div>,
    {
      services: servicesOf(
        [IAppService, { languageType: new ValueSubject<LanguageType | undefined>(LanguageType.mandarin) }],
        [IToastService, { show: () => () => {} }],
        [ITimeService, { now: () => new Date('2026-12-15T04:00:00Z') }],
      ),
    },
  )
}

/** The text of every table row, with a blank between two cells. Titles are left out. */
export const shownRows = (): string[] =>
  Array.from(document.querySelectorAll('tbody tr'), ({ children }) =>
    Array.from(children, ({ textContent }) => textContent).join(' '),
  )
