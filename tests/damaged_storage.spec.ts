import { expect, type Page } from '@playwright/test'
import { test } from './journey.ts'
import { openLoggedIn } from './log_in.ts'

type Texts = readonly (readonly [key: string, text: string])[]

const readTexts = (page: Page): Promise<Texts> =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        indexedDB.open('kairon').onsuccess = ({ target }) => {
          const texts = (target as IDBOpenDBRequest).result.transaction('texts').objectStore('texts')
          const keys = texts.getAllKeys()
          texts.getAll().onsuccess = ({ target: all }) =>
            resolve(
              (all as IDBRequest<string[]>).result.map((text, index) => [String(keys.result[index]), text]),
            )
        }
      }),
  )

const writeTexts = (page: Page, texts: Texts) =>
  page.evaluate(
    (texts) =>
      new Promise<void>((resolve) => {
        indexedDB.open('kairon').onsuccess = ({ target }) => {
          const writing = (target as IDBOpenDBRequest).result.transaction('texts', 'readwrite')
          for (const [key, text] of texts) writing.objectStore('texts').put(text, key)
          writing.oncomplete = () => resolve()
        }
      }),
    texts,
  )

const damages: Record<string, (text: string) => string> = {
  'is cut off': (text) => text.slice(0, -2),
  'is of another kind': () => 'int:7',
  'is an empty object': () => 'text:{}',
  'is an empty list': () => 'text:[]',
  'is null': () => 'text:null',
}

const kinds = Object.keys(damages)
for (const [index, kind] of kinds.entries()) {
  test(`the app starts although what it has stored ${kind}`, async ({ page }) => {
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await openLoggedIn(page, '/')
    const tab = (name: string) => page.getByRole('tab', { name, exact: true })
    const star = page
      .getByRole('tabpanel', { name: '全部' })
      .getByRole('button', { name: '关注赛事' })
      .first()
    await tab('比分').click()
    await star.click()
    for (const name of ['篮球', '足球', '广场', '我的']) await tab(name).click()
    // Without these, the app asks for consent again.
    const needed = ['AppBase.isAgreePrivacy', 'Storage.isMoved']
    const stored = (await readTexts(page)).filter(([key]) => !needed.includes(key))
    expect(stored.length).toBeGreaterThan(15)

    const damage = (damaged: Texts) =>
      stored.map((entry) =>
        damaged.includes(entry) ? ([entry[0], damages[kind]!(entry[1])] as const) : entry,
      )
    // First all values are damaged together, then some of them alone. When all are missing, one may hide the fault of
    // another. Each journey tries its share.
    const share = stored.filter((_, place) => place % kinds.length === index)
    for (const damaged of [stored, ...share.map((entry) => [entry])]) {
      await writeTexts(page, damage(damaged))
      await page.reload()
      await tab('比分').click()
      await expect(star).toBeVisible()
    }
    expect(errors).toEqual([])
  })
}
