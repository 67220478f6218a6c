/*
 * Runs the season title, a round drop-down and the rows together in a real browser page, against a
 * bloc that makes up its replies. A choice in a sheet goes to the bloc or the season subject,
 * which blanks the rows and asks again; the reply then fills both the drop-down and the rows. The
 * tests hold replies back through `isReady` to see what the page shows in between.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { RoutePageStack } from '#/framework/vq_router2/route_page_stack.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { RouterHost } from '#/framework/vq_router2/router_host.tsx'
import { route } from '#/framework/vq_router2/router_page.ts'
import { ChoiceBar } from '#/match_database/league/choice_bar.tsx'
import { DropDownButton } from '#/match_database/league/drop_down_button.tsx'
import { SeasonTabBloc } from '#/match_database/league/season_tab_bloc.ts'
import { SeasonTitle } from '#/match_database/league/season_title.tsx'
import { installThemes } from '#/ui/theme/theme.ts'
import { ContentView } from '#/ui/view_kit/refresh/content_view.tsx'

/** The server answers when this promise has ended. */
let isReady: Promise<void>

/** The server answers with round 2 unless the request names a round. The season 2024 has no rounds. */
class RoundBloc extends SeasonTabBloc<{ rounds: { number: number; isSelected: boolean }[]; rows: string }> {
  readonly round = this.choice(
    ({ rounds }) => rounds,
    ({ number }) => number,
  )

  protected async getSeasonData(season: string) {
    // The round is read before the wait, so a reply belongs to the choice that stood when the
    // request began. After a change of season the choice has been cleared, and the request falls
    // back to round 2.
    const round = this.round.selected?.number ?? 2
    await isReady
    const rounds = [1, 2, 3].map((number) => ({ number, isSelected: number === round }))
    // An empty list leaves the choice with no selected option, which hides the drop-down, while
    // the rows still name the round.
    return { rounds: season === '2024' ? [] : rounds, rows: `matches of ${season}, ${round}` }
  }
}

let season: SeededSubject<string | undefined>

function LeaguePage() {
  const bloc = useBloc(() => new RoundBloc(season))
  return (
    <>
      <SeasonTitle
        leagueName="Star"
        seasons={['2026', '2025', '2024']}
        season={useSubject(season)}
        onChosen={(chosen) => season.next(chosen)}
      />
      <ChoiceBar>
        <DropDownButton
          {...useSubject(bloc.round.offer)}
          titleOf={({ number }) => `Round ${number}`}
          onChosen={bloc.round.choose}
          isMarked={({ number }) => number === 3}
        />
      </ChoiceBar>
      <ContentView bloc={bloc} isFixed>
        {({ rows }) => <p>{rows}</p>}
      </ContentView>
    </>
  )
}

const League = declarePage()('League')
beforeAll(() => {
  installThemes()
  PageRouter.register(route(League, () => <LeaguePage />))
})

// The promise and the season must be in place before the page is mounted, because its bloc reads
// both. Waiting for the first rows lets each test start from round 2 of 2026.
beforeEach(async () => {
  isReady = Promise.resolve()
  season = new ValueSubject<string | undefined>('2026')
  router.setNewRoutePath(new RoutePageStack('/league'))
  mount(<RouterHost isLoggedIn loginPage={() => null} homeLocation="/" failure={() => null} />, {
    services: servicesOf([IToastService, { show: vi.fn() }]),
  })
  await expect.element(page.getByText('matches of 2026, 2')).toBeVisible()
})

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Reads the options that are in the document right now, and gives an empty list when no sheet is
 * open. The selected state is the text 'true' or 'false', not a boolean.
 */
const options = () =>
  [...document.querySelectorAll('[role=option]')].map((option) => [option.textContent, option.ariaSelected])

async function choose(from: string, to: string) {
  await userEvent.click(button(from))
  await userEvent.click(page.getByRole('option', { name: to }))
}

test('A round is chosen from a sheet that marks the one being played; the bar shows it before its matches come', async () => {
  await userEvent.click(button('Round 2'))
  await expect.poll(options).toEqual([
    ['Round 1', 'false'],
    ['Round 2', 'false'],
    ['Round 3', 'true'],
  ])
  // Going back closes the sheet without a choice, so the rows of round 2 must stay.
  router.back()
  await expect.poll(options).toEqual([])
  await expect.element(page.getByText('matches of 2026, 2')).toBeVisible()

  let answer = () => {}
  // The promise runs its callback at once, so `answer` is already the real resolver when the round
  // is chosen. The swap must come before that choice, since the bloc picks up `isReady` while it
  // handles the request.
  isReady = new Promise((resolve) => {
    answer = resolve
  })
  await choose('Round 2', 'Round 1')
  await expect.element(button('Round 1')).toBeVisible()
  // This check doesn't retry. It can follow the button directly because choosing a round publishes
  // the round and blanks the old rows in the same call.
  expect(page.getByText(/^matches/).elements()).toHaveLength(0)
  answer()
  await expect.element(page.getByText('matches of 2026, 1')).toBeVisible()
})

test('The title changes the season; without rounds there is no bar', async () => {
  await choose('Star 2026赛季', '2025')
  await expect.element(button('Star 2025赛季')).toBeVisible()
  await expect.element(page.getByText('matches of 2025, 2')).toBeVisible()
  await choose('Star 2025赛季', '2024')
  await expect.element(page.getByText('matches of 2024, 2')).toBeVisible()
  expect(page.getByText(/^Round/).elements()).toHaveLength(0)
  // The choice bar stands between the title and the rows. Equal edges prove that it takes up no
  // height once its only button is gone; even one pixel of padding would fail here.
  const [title, rows] = [button('Star 2024赛季'), page.getByText(/^matches/)].map((part) =>
    part.element().getBoundingClientRect(),
  )
  expect(rows!.top).toBe(title!.bottom)
})
