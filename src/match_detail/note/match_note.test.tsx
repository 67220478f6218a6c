import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type CurrentUser, ICurrentUserService } from '#/core/contract/current_user_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { EventSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { wait } from '#/framework/vq/wait.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { page as declarePage } from '#/framework/vq_router2/page.ts'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { FootballMatchNotes } from '#/match/note/match_notes.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import { MatchNote } from '#/match_detail/note/match_note.tsx'

const Match = declarePage()('Match')
PageRouter.register(route(Match, () => <MatchNote matchId={5} notes={FootballMatchNotes} />))

const user = new ValueSubject<CurrentUser | undefined>(undefined)
const logIn = (userId: number) => user.next({ userId } as CurrentUser)
const changed = new EventSubject<NoteModel>()
const store = vi.fn(async (note: NoteModel) => changed.next(note))
const remove = vi.fn(async (scheduleId: number) => changed.next({ scheduleId, text: '' }))

beforeEach(() => {
  vi.clearAllMocks()
  user.next(undefined)
  const notes = {
    changed,
    replaced: new EventSubject<{ isOtherUser: boolean }>(),
    read: async () => [{ scheduleId: 5, text: 'old' }],
    store,
    delete: remove,
  }
  mountAt('/match', {
    services: servicesOf([FootballMatchNotes, notes], [ICurrentUserService, { user }]),
  })
})

const tab = page.getByRole('button', { name: '笔记' })
const mark = page.getByRole('button', { name: '关闭' })
const field = page.getByRole('textbox')
const press = (name: string) => page.getByRole('button', { name }).last().click()
async function open() {
  await tab.click()
  await tab.click()
  await expect.element(field).toBeVisible()
}

test('the first tap names the tab, the second opens the note; unsaved text is there again', async () => {
  await tab.click()
  await expect.element(tab).toHaveAttribute('aria-expanded', 'true')
  expect(field.elements()).toEqual([])
  await tab.click()
  await expect.element(field).toHaveValue('old')
  await field.fill('⚽'.repeat(101))
  await expect.element(page.getByText('0字')).toBeVisible()

  router.back()
  await expect.element(field).not.toBeInTheDocument()
  expect(store).not.toHaveBeenCalled()
  await open()
  await expect.element(field).toHaveValue('⚽'.repeat(100))
  await field.fill('new')
  await press('确认')
  expect(store.mock.calls).toEqual([[{ scheduleId: 5, text: 'new' }]])
  await expect.element(field).not.toBeInTheDocument()
  await open()
  await expect.element(field).toHaveValue('new')
})

test('a guest’s text belongs to the user after the login, and no other user sees it', async () => {
  await open()
  await field.fill('mine')
  for (const [userId, text] of [
    [7, 'mine'],
    [8, 'old'],
  ] as const) {
    router.back()
    await expect.element(field).not.toBeInTheDocument()
    logIn(userId)
    await open()
    await expect.element(field).toHaveValue(text)
    await field.fill(`${text}!`)
  }
})

test('an empty note is none, and only a confirmed question deletes one', async () => {
  await open()
  await press('清空')
  await press('确认')
  expect(remove.mock.calls).toEqual([[5]])
  expect(store).not.toHaveBeenCalled()

  await expect.element(field).not.toBeInTheDocument()
  await open()
  await press('删除')
  await press('取消')
  await expect.element(field).toBeVisible()
  expect(remove).toHaveBeenCalledTimes(1)
  await press('删除')
  await press('确认')
  await expect.element(field).not.toBeInTheDocument()
  expect(remove).toHaveBeenCalledTimes(2)
})

test('a double tap opens the note, though the close mark comes in under the finger', async () => {
  await expect.element(tab).toBeVisible()
  ;(tab.element() as HTMLElement).click()
  await wait(0)
  // Freezes the moment between the two taps, so that a slow machine can't miss it.
  for (const move of document.getAnimations()) {
    if (move instanceof CSSTransition) move.finish()
    else move.pause()
  }
  await userEvent.click(mark, { force: true })
  await expect.element(field).toBeVisible()
})

test('beside its close mark the tab folds, on the mark it goes', async () => {
  await tab.click()
  await userEvent.click(mark.element().parentElement!, { position: { x: 1, y: 1 } })
  await expect.element(tab).toHaveAttribute('aria-expanded', 'false')
  await tab.click()
  await mark.click()
  await expect.element(tab).not.toBeInTheDocument()
  expect(field.elements()).toEqual([])
})
