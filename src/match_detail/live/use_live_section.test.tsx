/*
 * Shows in a real browser how a tab and one of its sections share the news of failed requests.
 * `Bloc` adds two requests with mocked fetches, `useLiveRequests` repeats them and gives the state
 * of the whole tab, and `useLiveSection` replaces the players' section while its own request has
 * no content. The test changes what the mocks answer between taps.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppService } from '#/core/contract/app_service.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, type Result, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { LiveRequests } from '#/match_detail/live/live_requests.ts'
import { useLiveRequests } from '#/match_detail/live/use_live_requests.ts'
import { useLiveSection } from '#/match_detail/live/use_live_section.tsx'
import { installThemes } from '#/ui/theme/theme.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'

beforeAll(() => installThemes())

const fetchScore = vi.fn<() => Promise<Result<string>>>()
const fetchPlayers = vi.fn<() => Promise<Result<string>>>()
const offline = new Failure({ message: 'Offline' })

/**
 * These fields are set after the constructor of `LiveRequests` has run. `add` relies on that,
 * since it needs the context and the list made there.
 */
class Bloc extends LiveRequests {
  readonly names = new ValueSubject('')
  readonly score = this.add(fetchScore, () => {})
  readonly players = this.add(fetchPlayers, (names) => this.names.next(names))
}

function Tab() {
  const bloc = useBloc((it) => new Bloc(it, { phase: () => 'before', isFinal: () => true }))
  const state = useLiveRequests(bloc)
  const names = useSubject(bloc.names)
  // An empty string stands for no players. After a failure the hook gives `hasData` as true with a
  // body that tells of it, so 'No players' doesn't cover the message.
  const { hasData, body } = useLiveSection(bloc.players, { hasData: names !== '', body: names })
  return (
    <EasyRefresh state={state} onRefresh={() => bloc.refresh()}>
      <h2>Score</h2>
      {hasData ? body : 'No players'}
    </EasyRefresh>
  )
}

test('A tab without any answer says so, then only the section without one does, and each tap asks again', async () => {
  fetchScore.mockResolvedValue(offline)
  fetchPlayers.mockResolvedValue(offline)
  const languageType = new ValueSubject<LanguageType | undefined>(LanguageType.mandarin)
  const screen = (
    <div style={{ height: 500 }}>
      <Tab />
    </div>
  )
  mount(screen, { services: servicesOf([IAppService, { languageType }], [ILogger, console as never]) })
  await expect.element(page.getByText('Offline')).toBeVisible()
  // Both requests have failed, so the failure takes the place of the whole content, heading
  // included.
  expect(page.getByText('Score').elements()).toEqual([])

  fetchScore.mockResolvedValue(new Success('1:0'))
  // This tap goes through `refresh` and asks for both. The score is enough to bring the tab back,
  // and the message that remains belongs to the players' section.
  await userEvent.click(page.getByText('Offline'))
  await expect.element(page.getByText('Score')).toBeVisible()
  await expect.element(page.getByText('Offline')).toBeVisible()

  fetchPlayers.mockResolvedValue(new Success('Ann, Bea'))
  // This tap is on the section, whose retry renews the players' request alone.
  await userEvent.click(page.getByText('Offline'))
  await expect.element(page.getByText('Ann, Bea')).toBeVisible()
})
