/*
 * Checks in a real browser what an article shows and opens, both as a list row and as a card. Each
 * test hands its changes to show, which mounts one article with stub services, and then reads the
 * text through textOf or inspects the spied router. The mounted view is shared between calls and
 * tests, so show has to remove the former one first. Navigation is replaced before each test, so
 * taps are recorded without leaving the page.
 */
import type { ComponentProps } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { ITimeService } from '#/core/contract/time_service.ts'
import { SportsType } from '#/core/type/sports_type.ts'
import { mount, servicesOf } from '#/framework/vq/mount.tsx'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import type { ArticleSimpleContentModel, MatchModel } from '#/prospect/model/article_models.ts'
import { ArticlePayType } from '#/prospect/type/article_pay_type.ts'
import { AuthorRecordType } from '#/prospect/type/author_record_type.ts'
import { ArticleListItemProWidget } from '#/prospect/view/article_list_item_pro_widget.tsx'
import { ArticleListItemWidget } from '#/prospect/view/article_list_item_widget.tsx'
import '#/ui/theme/theme.ts'

const { football, basketball } = SportsType
const { free, award, fee, fans } = ArticlePayType

const author = { id: 12, name: '老王', isPush: false, isFocus: false }
/**
 * The base article costs 38 and has no discount, reader or author. The cases override single
 * fields of it, so a change here alters most expected texts below.
 */
const content = { id: 9, title: '前瞻', brief: '', payType: fee, queryNum: 0, browseNum: 0, yuanbao: 38 }
const match = {
  sportsType: football,
  scheduleId: 1,
  matchState: 0,
  homeName: '狼队',
  awayName: '伯恩利',
}
const services = servicesOf(
  [IAppearanceService, { getMonetaryUnit: () => '球币' }],
  [ITimeService, { now: () => new Date() }],
)
const navigate = vi.spyOn(router, 'navigate')
// Gives the spy a resolved promise again after the reset, so that callers can await it and no real
// navigation runs. The void matters: Vitest runs a function returned from beforeEach as a cleanup,
// and the mock that this chain returns is itself a function.
beforeEach(() => void navigate.mockReset().mockResolvedValue(undefined))

/**
 * Joins the text of all nested elements and shrinks each run of white space to one space, so the
 * expected strings don't depend on line breaks or on how the markup is split.
 */
const textOf = () => page.getByRole('article').element().textContent!.replace(/\s+/g, ' ')
let shown: ReturnType<typeof mount> | undefined
/** Replaces the row of the call before. */
async function show(row: Partial<ComponentProps<typeof ArticleListItemWidget>> & { isCard?: boolean }) {
  const { isCard, model = { content }, ...props } = row
  // The card takes nothing but the model, so flags such as isOwn or isHistory have an effect only
  // without isCard.
  const view = isCard ? (
    <ArticleListItemProWidget model={model} />
  ) : (
    <ArticleListItemWidget model={model} {...props} />
  )
  // With two articles in the page, getByRole('article') would be ambiguous and the locator would
  // throw.
  shown?.unmount()
  shown = mount(view, { services })
  // Retries until the article is drawn. Callers need this wait because textOf reads the element at
  // once, without retrying.
  await expect.element(page.getByRole('article')).toBeInTheDocument()
}

// A state that is not known, here -77, falls back to the same dash as a match being played. Scores
// appear only in the case that has ended.
test.each<[string, Partial<MatchModel>, string]>([
  ['has yet to begin', {}, '狼队 VS 伯恩利'],
  ['is being played', { matchState: 1 }, '狼队 – 伯恩利'],
  ['has ended', { matchState: -1, homeScore: 2, awayScore: 1 }, '狼队 2:1 伯恩利'],
  ['is postponed', { matchState: -14 }, '狼队 推迟 伯恩利'],
  ['is in an unknown state', { matchState: -77 }, '狼队 – 伯恩利'],
  ['of basketball is broken off', { sportsType: basketball, matchState: -3 }, '狼队 中断 伯恩利'],
])('a match that %s', async (_, state, line) => {
  await show({ model: { content, schedule: { match: { ...match, ...state } } } })
  expect(textOf()).toContain(line)
})

// The last two strings are the expected texts of the row and of the card. In the discount case the
// row runs together the title, the label 限时, the old price 38 and the new price 8.1. The card has
// the reader count 0, then the reduced price, then 38 with its unit. The bar only separates count
// from price for the reader and is removed before comparing.
test.each<[string, Partial<ArticleSimpleContentModel>, string, string]>([
  ['for coins', {}, '前瞻38', '前瞻0|38球币'],
  ['with a discount', { discountYuanbao: 8.1, discountText: '限时' }, '前瞻限时388.1', '前瞻0|券后8.138球币'],
  ['that is free for now', { discountYuanbao: 0 }, '前瞻380', '前瞻0|券后038球币'],
  ['for no coins', { yuanbao: 0 }, '前瞻', '前瞻0'],
  ['that others have paid', { queryNum: 14 }, '前瞻38', '前瞻14|38球币'],
  ['to reward', { payType: award, queryNum: 14, yuanbao: 0 }, '前瞻', '前瞻已有 14 人打赏'],
  ['for fans', { payType: fans, yuanbao: 0, queryNum: 3 }, '前瞻粉丝', '前瞻'],
])('an article %s, in a row and on a card', async (_, changes, row, card) => {
  const model = { content: { ...content, ...changes } }
  await show({ model })
  expect(textOf()).toBe(row)
  await show({ model, isCard: true })
  expect(textOf()).toBe(card.replace('|', ''))
})

test.each([false, true])('a long name pushes nothing out of the row (on a card: %s)', async (isCard) => {
  const records = [{ text: '近10中8', type: AuthorRecordType.recentRecord }]
  const name = 'Maximilian_Oberhausener_von_der_Suedkurve_1904'
  await show({ model: { author: { ...author, name, articleNum: 16, records }, content }, isCard })
  const row = page.getByRole('article').element() as HTMLElement
  // Narrows the parent, not the row, so the row must fit itself to the space. Its scrollWidth
  // would exceed 320 if the unbroken name, the count or the record stuck out.
  row.parentElement!.style.width = '320px'
  expect(row.scrollWidth).toBe(320)
})

test('an article that is no longer on sale has no price; the user’s own article also shows zeros', async () => {
  await show({ isHistory: true })
  expect(textOf()).toBe('前瞻')
  // Being free is still said of an article in the history; only a price in coins disappears.
  await show({ isHistory: true, model: { content: { ...content, payType: free } } })
  expect(textOf()).toBe('前瞻免费')
  await show({ isOwn: true, model: { content: { ...content, yuanbao: 0 } } })
  expect(textOf()).toBe('前瞻0人看过0')
})

test('a tap opens the article or its own address, and a tap on the author the author’s page', async () => {
  await show({ model: { author, content }, isFromChatRoom: true })
  await userEvent.click(page.getByRole('button', { name: '老王' }))
  // Looks at the last call, so the test would fail if the tap on the name also went on to open the
  // article around it.
  expect(navigate).toHaveBeenLastCalledWith(expect.objectContaining({ authorTagId: 12 }))
  await userEvent.click(page.getByRole('article'))
  expect(navigate).toHaveBeenLastCalledWith(expect.objectContaining({ url: '/news/9.html?fromPage=1' }))
  // An article with a route opens that address as it stands, in place of the one built from its
  // id.
  await show({ model: { content: { ...content, route: 'https://a.example/' } } })
  await userEvent.click(page.getByRole('article'))
  expect(navigate).toHaveBeenLastCalledWith(expect.objectContaining({ url: 'https://a.example/' }))
})
