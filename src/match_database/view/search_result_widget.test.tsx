/*
 * Mounts the search result view in a real browser with a small bloc whose answer each case sets.
 * Each case checks which headings or messages are visible and that the others are absent, then
 * clicks the rows that should exist. A single mock receives the taps on leagues and teams, told
 * apart by its first argument.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IToastService } from '#/core/contract/toast_service.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Failure } from '#/framework/vq/result.ts'
import { RxContentBloc } from '#/framework/vq_rx_bloc/rx_content_bloc.ts'
import type { SearchResultModel } from '#/match_database/bloc/search_result_bloc.ts'
import { LeagueType } from '#/match_database/type/league_type.ts'
import { SearchResultWidget } from '#/match_database/view/search_result_widget.tsx'

const league = { type: LeagueType.league, seasonList: [] }
const leagueList = [
  { ...league, id: 7, name: 'Star', fullName: 'English Star League' },
  { ...league, id: 8, name: 'Sun' },
]
/**
 * Shares id 7 with a league on purpose, so a tap that reaches the wrong callback is noticed.
 */
const teamList = [{ id: 7, name: 'Sun City' }]
const offline = new Failure({ message: 'offline' })

/** Shows its results before the load ends. */
class Search extends RxContentBloc<SearchResultModel> {
  private readonly hits: SearchResultModel
  private readonly failure: Failure | undefined

  constructor(hits: SearchResultModel, failure?: Failure) {
    super()
    this.hits = hits
    this.failure = failure
  }

  protected async getContentData() {
    // Puts the leagues into the content before the failure is returned, so the view has rows to
    // keep although the load fails. Without hits only the failure arrives.
    if (this.failure && this.hits.leagueList.length > 0) this.content.next(this.hits)
    return this.failure ?? this.hits
  }
}

const nothing = '未能搜索到相关信息'

test.each([
  ['leagues and teams', { leagueList, teamList }, undefined, ['赛事', '球队']],
  ['leagues alone', { leagueList, teamList: [] }, undefined, ['赛事']],
  ['teams alone', { leagueList: [], teamList }, undefined, ['球队']],
  ['leagues, when the teams can’t be had', { leagueList, teamList: [] }, offline, ['赛事']],
  ['nothing', { leagueList: [], teamList: [] }, undefined, [nothing]],
  ['a failure, which is not nothing', { leagueList: [], teamList: [] }, offline, ['offline']],
])('A search shows %s', async (_, hits, failure, expected) => {
  const open = vi.fn()
  mount(
    <div style={{ height: 600 }}>
      <SearchResultWidget
        bloc={new Search(hits, failure)}
        onLeagueTap={(id) => open('league', id)}
        onTeamTap={(id) => open('team', id)}
      />
    </div>,
    { services: servicesOf([IToastService, { show: vi.fn() }]) },
  )
  for (const text of expected) await expect.element(page.getByText(text, { exact: true })).toBeVisible()
  // Checks the rest of the four possible texts, so a failure must not also claim that nothing was
  // found.
  for (const text of ['赛事', '球队', nothing, 'offline'].filter((text) => !expected.includes(text))) {
    expect(page.getByText(text, { exact: true }).elements(), text).toHaveLength(0)
  }

  const taps: [string, unknown[], boolean][] = [
    ['English Star League', ['league', 7], hits.leagueList.length > 0],
    ['Sun', ['league', 8], hits.leagueList.length > 0],
    ['Sun City', ['team', 7], hits.teamList.length > 0],
  ]
  // The titles must match exactly, or 'Sun' would also match 'Sun City'. The first league is found
  // by its full name, the second by its short one.
  for (const [title, opened, isThere] of taps) {
    if (!isThere) continue
    await userEvent.click(page.getByRole('button', { name: title, exact: true }))
    expect(open).toHaveBeenLastCalledWith(...opened)
  }
})
