/*
 * Tests the requests by which users change their own account, against one started server.
 * `phoneOf` stands for a phone with a login, and most tests make a change and then read the
 * profile again to see it. The server keeps its state between the tests, so they use different
 * users where a change would get in the way, and the account of 1004 is closed only after its
 * phone number has been changed. Orders to the server move the clock, disturb a request or set
 * fields.
 */
import { expect, test } from 'vitest'
import { tokenOf } from './test_app.ts'
import { encrypt, startServers } from './test_servers.ts'

const base = await startServers(import.meta.env)

const order = (path: string) => fetch(`${base}/control/${path}`, { method: 'POST' })

/** The phone of a user. All its requests carry the user's token. */
function phoneOf(userId: number, password = '') {
  // The token is made once, from the password given here. A phone made before a change of password
  // therefore keeps the old login.
  const token = tokenOf(userId, password)
  const ask = async (path: string, query: Record<string, string> = {}, init?: RequestInit) => {
    // The token is added last, so no query can replace it.
    const parameters = new URLSearchParams({ ...query, app_token: token })
    return (await fetch(`${base}/api${path}?${parameters}`, init)).json()
  }
  return {
    page: async (path: string) =>
      (await fetch(`${base}/api${path}?app_token=${encodeURIComponent(token)}`)).text(),
    get: (path: string, query?: Record<string, string>) => ask(path, query),
    post: (path: string, query?: Record<string, string>, form?: FormData) =>
      ask(path, query, { method: 'POST', body: form }),
    // Undefined when the server no longer accepts the login, which tests use to see that it has
    // ended.
    user: async () => (await ask('/Account/GetUserBaseInfo')).data,
  }
}

const accepted = expect.objectContaining({ Result: true })
/**
 * A refusal must also carry a message.
 */
const refused = expect.objectContaining({ Result: false, Msg: expect.any(String) })

test('name, picture and introduction show in the next profile', async () => {
  const { get, post, user } = phoneOf(1003)
  const rename = (newUserName: string) => get('/account/DoModifyUserName', { newUserName })
  // This name already belongs to a writer. The next refusal comes from the order, which affects
  // one request. Neither uses up the single change that a user has, so the third attempt succeeds
  // and the fourth fails.
  expect(await rename('北岸观球')).toEqual(refused)
  await order('disturb?how=refuse&msg=不行')
  expect(await rename('被拒绝')).toEqual(refused)
  expect(await rename('新名字')).toEqual(accepted)
  expect(await rename('又一个')).toEqual(refused)

  const upload = async (text: string, type: string) => {
    const form = new FormData()
    form.append('file', new File([text], 'a.png', { type }))
    const reply = await post('/member/uploadheaderpic', {}, form)
    const { headerPic } = await user()
    // Fetches the picture at the address in the profile, so the test sees the stored content and
    // not only the path.
    return { reply, headerPic, shown: await (await fetch(`${base}/pic${headerPic}`)).text() }
  }
  const first = await upload('first', 'image/png')
  const second = await upload('second', 'image/png')
  expect([first.shown, second.shown]).toEqual(['first', 'second'])
  // Each upload gets its own path, so a picture that was kept under the old address can't be shown
  // for the new one.
  expect(first.headerPic).not.toBe(second.headerPic)
  // The file name still ends in .png, so it is the type that decides. The earlier picture stays in
  // place.
  expect(await upload('text', 'text/plain')).toEqual({ ...second, reply: refused })

  expect(await post('/member/savedescription', { desc: '看球' })).toEqual(accepted)
  expect(await user()).toMatchObject({ userName: '新名字', canModifyUserName: false, desc: '看球' })
})

test('a new password obeys the rule and ends the logins with the old one', async () => {
  const phone = phoneOf(1005, 'kairon123')
  const change = (oldpwd: string, newpwd: string) =>
    phone.post('/member/changepwd', { oldpwd: encrypt(oldpwd), newpwd: encrypt(newpwd) })
  expect(await change('wrong1', 'better456')).toEqual(refused)
  // A password of letters alone breaks the rule. The two refusals leave the login as it was, which
  // the next line checks.
  expect(await change('kairon123', 'letters')).toEqual(refused)
  expect(await phone.user()).toMatchObject({ userId: 1005 })
  expect(await change('kairon123', 'better456')).toEqual(accepted)
  // The old login ends at once, and a phone with the new password gets in.
  expect(await phone.user()).toBeUndefined()
  expect(await phoneOf(1005, 'better456').user()).toMatchObject({ userId: 1005 })
})

test('a phone changes with a code from each, and each code is good for its own purpose alone', async () => {
  const { post, user } = phoneOf(1004)
  const handset = encrypt('+85261234567')
  const sendToNew = (oldCode: string) => post('/member/sendverifynewphone', { handset, oldCode })
  const change = () =>
    post('/member/updatephone', { oldcode: '123456', newPhone: handset, newcode: '123456' })
  // This sends a code for another purpose. It has the same digits as the one for changing the
  // phone, yet the next request is refused.
  await post('/member/sendbindidnumbermsg', { handset: '' })
  expect(await sendToNew('123456')).toEqual(refused)
  expect(await post('/member/sendmodifyphonemsg')).toEqual(accepted)
  expect(await sendToNew('000000')).toEqual(refused)
  // The old phone has its code by now, but none has been sent to the new one. A refused attempt
  // doesn't use up the old code, which is still accepted below.
  expect(await change()).toEqual(refused)
  expect(await sendToNew('123456')).toEqual(accepted)
  expect(await change()).toEqual(accepted)
  expect((await user()).handset).toBe('+852****4567')
  // The successful change has spent both codes, so the same request fails the second time.
  expect(await change()).toEqual(refused)
})

test('a user without a phone number binds one with a password, and proves an identity with a typed number', async () => {
  // Logs in as a visitor, by device instead of by phone number, which gives a user without one.
  // The access token is the encrypted device id followed by the visitor suffix.
  const login = new URLSearchParams({
    logintype: '7',
    deviceid: 'abcdef123',
    access_token: encrypt(`abcdef123${import.meta.env.VITE_VISITOR_SUFFIX}`),
  })
  const reply = await fetch(`${base}/api/account/authorize`, { method: 'POST', body: login })
  const { post, get, user } = phoneOf((await reply.json()).data.userId)
  const handset = encrypt('+85369876543')

  const identity = { realname: '欧阳娜', idnumber: encrypt('440101199001010011'), idnumtype: '0', handset }
  const prove = () => post('/member/bindidnumber2', { ...identity, verifyCode: '123456' })
  expect(await prove()).toEqual(refused)
  expect(await post('/member/sendbindidnumbermsg', { handset })).toEqual(accepted)
  expect(await prove()).toEqual(accepted)
  expect((await user()).IsBindIdNumber).toBe(true)
  // Of the 18 digits the first and last four remain, with ten stars between them. The name keeps
  // its first character.
  expect((await get('/member/GetIdInfo')).data).toMatchObject({
    IdNumber: '4401**********0011',
    RealName: '欧**',
    Birthday: '',
  })

  const bind = () =>
    post('/member/bindhandset', { handset, password: encrypt('better456'), verifyCode: '123456' })
  // The code sent for the identity doesn't serve for binding, although its digits are the same.
  // Binding needs a message of its own type.
  expect(await bind()).toEqual(refused)
  expect(await post('/account/sendsmsmessage', { handset, msgtype: '6' })).toEqual(accepted)
  expect(await bind()).toEqual(accepted)
  expect((await user()).handset).toBe('+853****6543')
})

test('a list of followed users goes on over its pages, and changes with each follow', async () => {
  const { get } = phoneOf(1001)
  // Without a page number the parameter is left out, and the server answers with page 1.
  const list = async (type: number, pageIndex?: number) =>
    (await get('/member/GetFollowList', { type: `${type}`, ...(pageIndex && { pageIndex: `${pageIndex}` }) }))
      .data
  const pages = [await list(4), await list(4, 2), await list(4, 3)]
  const ids = pages.flatMap((page) => page.list.map((it: { UserId: number }) => it.UserId))
  expect(pages.map(({ PageIndex, PageCount }) => [PageIndex, PageCount])).toEqual(
    [1, 2, 3].map((it) => [it, 3]),
  )
  // The set proves that no user appears on two pages.
  expect([ids.length, new Set(ids).size]).toEqual([41, 41])
  expect((await list(1)).list[0]).toMatchObject({ HeaderPic: expect.stringMatching(/^\/avatar/) })
  expect([(await list(1, 2)).list.length, (await list(2)).list.length]).toEqual([3, 8])
  // An empty list has no pages, but its index is still 1.
  expect(await list(3)).toEqual({ PageIndex: 1, PageCount: 0, list: [] })

  const follow = (opr: string) => get('/member/OprFollow', { foType: '4', likeId: `${ids[5]}`, opr })
  expect(await follow('0')).toEqual(accepted)
  // With 20 users to a page, 41 fill three pages and 40 fill two, so one unfollow is enough to
  // drop a page. Following again puts the user first.
  expect((await list(4)).PageCount).toBe(2)
  expect(await follow('1')).toEqual(accepted)
  expect((await list(4)).list[0].UserId).toBe(ids[5])
})

test('feedback has an answer after a minute, until its page is opened', async () => {
  const { post, user, page } = phoneOf(1002)
  const form = new FormData()
  form.append('imgFile', new File(['picture'], 'a.png', { type: 'image/png' }))
  const reply = await post('/tool/feedback', { content: '希望<b>增加</b>联赛', qq: '1' }, form)
  expect(reply).toMatchObject({ Result: true, data: { isPro: false } })
  // There is no answer yet. It counts from one minute later until the page is opened, which sets
  // the number back to 0.
  expect((await user()).FeedbackNum).toBe(0)
  await order('clock?forwardMs=60000')
  expect((await user()).FeedbackNum).toBe(1)
  const shown = await page('/account/feedbacklist')
  // The page shows the user's text with its angle brackets as character references, so they don't
  // act as tags.
  expect(shown).toContain('希望&#60;b&#62;增加')
  expect(await (await fetch(base + /\/pic\/upload\/\w+/.exec(shown)![0])).text()).toBe('picture')
  expect((await user()).FeedbackNum).toBe(0)
})

test('a report names what the reported page shows', async () => {
  const { get, page } = phoneOf(1003)
  const { data } = await get('/tool/getfeedbacktitle', { kind: '1', id: '31' })
  const article = await page('/news/31.html')
  expect(article).toContain(data.Title)
  expect(article).toContain(data.WriterName)
})

test('a closed account no longer exists', async () => {
  const { post, user } = phoneOf(1004)
  expect(await post('/member/mycancell')).toEqual(accepted)
  expect(await user()).toBeUndefined()
})

test('an order sets fields of a profile, each in its own form', async () => {
  expect((await order('user/1002?msgCount=100&IsVip=0&MarketLink=/feedback')).status).toBe(200)
  expect(await phoneOf(1002).user()).toMatchObject({ msgCount: 100, IsVip: false, MarketLink: '/feedback' })
  // An order is refused for a field in the wrong case, for a text where a number belongs, and for
  // an unknown user.
  for (const wrong of ['user/1002?msgcount=1', 'user/1002?msgCount=many', 'user/7?msgCount=1'])
    expect((await order(wrong)).status).toBe(400)
})
