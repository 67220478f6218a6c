/*
 * Mounts the briefing page in a browser with a fake remote service and checks which blocks appear,
 * how their panels fold, and that another language loads them again. `about` and `block` build the
 * data, and `open` makes it the service's answer and mounts the page. The language subject is
 * shared by the tests and set back before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { CatDetailPage } from '#/cat/detail/cat_detail_page.tsx'
import { type CatBlockModel, CatTeamType } from '#/cat/model/cat_models.ts'
import { ICatRemoteService } from '#/cat/service/cat_remote_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { IShare } from '#/core/contract/share.ts'
import { LanguageType } from '#/core/type/language_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

const { home, away, middle } = CatTeamType
const match = { scheduleId: 7, homeTeam: 'Reds', awayTeam: 'Blues' }
/**
 * Numbers the entries by their place in the block: home, home, away gives entry 0, entry 1 and
 * entry 2. The empty titles leave out the headings and share buttons of the entries.
 */
const about = (...sides: CatTeamType[]) =>
  sides.map((teamType, index) => ({ teamType, title: '', content: `entry ${index}` }))
/**
 * `more` is spread last, so even an explicit `displayType: undefined` replaces the 2.
 */
const block = (blockName: string, more: Partial<CatBlockModel>): CatBlockModel => ({
  blockId: 2,
  blockName,
  contents: [],
  injuries: [],
  displayType: 2,
  ...more,
})

const languageType = new ValueSubject<LanguageType | undefined>(undefined)
const getCatDetail = vi.fn()
beforeEach(() => {
  // Forgets the calls of the test before. Otherwise its requests could satisfy the check of the
  // last call.
  getCatDetail.mockClear()
  languageType.next(undefined)
})

function open(...blocks: CatBlockModel[]) {
  // The answer must be in place before mounting, because the page asks for it without further
  // action.
  getCatDetail.mockResolvedValue(new Success({ match, blocks }))
  const services = servicesOf(
    [ICatRemoteService, { getCatDetail, dispose() {} }],
    [IAppService, { languageType }],
    [IShare, {}],
  )
  mount(
    <div style={{ position: 'fixed', inset: 0 }}>
      <CatDetailPage scheduleId={7} />
    </div>,
    { services },
  )
}

const panel = (name: string) => page.getByRole('button', { name })

test('a panel folds alone: what was opened in another stays open', async () => {
  open(
    block('later', { displayType: undefined, contents: about(home) }),
    block('form', { contents: about(home, home, away) }),
    block('coach', { blockId: 6, contents: about(middle) }),
  )
  // The button says that one more entry is left. Only "form" has an entry 1, so that text tells
  // whether this panel is still unfolded.
  await page.getByText('查看余下1条内参').click()
  await expect.element(page.getByText('entry 1')).toBeVisible()
  await page.getByRole('heading', { name: 'coach' }).click()
  await expect.element(panel('coach')).toHaveAttribute('aria-expanded', 'false')
  await expect.element(panel('form')).toHaveAttribute('aria-expanded', 'true')
  await expect.element(page.getByText('entry 1')).toBeVisible()
  // Without a display type a block gets no panel, even though it has an entry.
  expect(panel('later').elements()).toEqual([])
})

test('a block whose teams stand side by side also shows entries if all are about neither team', async () => {
  open(block('odds', { displayType: 1, contents: about(middle) }))
  await expect.element(page.getByText('entry 0')).toBeVisible()
  await expect.element(page.getByText('中立')).toBeVisible()
  // The side-by-side layout would show both team names above its columns. Their absence proves
  // that the other layout was used. The exact match ignores longer texts that contain the name.
  expect(page.getByText('Reds', { exact: true }).elements()).toEqual([])
})

// The first block has a display type but no entries, the second an entry but no display type.
// Either lack is enough to leave a block out.
test.each([
  ['an empty block', block('referee', { blockId: 5 })],
  ['a block for a later version', block('later', { displayType: undefined, contents: about(home) })],
])('with nothing but %s there is no briefing', async (_, only) => {
  open(only)
  await expect.element(page.getByText('暂无数据')).toBeVisible()
})

test('in another language the open briefing loads again', async () => {
  open(block('form', { contents: about(home) }))
  // Waits until the first load is shown. If the language changed earlier, English could be the
  // language of the first load, and no second one would be tested.
  await expect.element(page.getByText('entry 0')).toBeVisible()
  languageType.next(LanguageType.english)
  await vi.waitFor(() => expect(getCatDetail).toHaveBeenLastCalledWith(7, LanguageType.english))
})
