/*
 * Tests the personal file through its real route: changing the introduction, the name and the
 * picture. The member service, the toasts and the user are fakes shared by all tests, and the page
 * is mounted anew before each. Much of it concerns answers that get lost: the service reports a
 * failure while the user subject already carries the new value, and the page must believe the
 * user.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { userJson } from '#/account/test_account.ts'
import { IToastService } from '#/core/contract/toast_service.ts'
import { servicesOf } from '#/framework/vq/mount.tsx'
import { Failure, Success } from '#/framework/vq/result.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'
import { mountAt } from '#/framework/vq_router2/mount_at.tsx'
import { PageRouter } from '#/framework/vq_router2/page_router.ts'
import { router } from '#/framework/vq_router2/router_delegate.ts'
import { route } from '#/framework/vq_router2/router_page.ts'
import { PersonalFile } from '#/member/routes.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { PersonalFilePage } from '#/member/view/personal_file/personal_file_page.tsx'
import { imagePicker } from '#/platform/image_picker.ts'
import { permissions } from '#/platform/permissions.ts'
import { disturb, replaceSide } from '#/platform/port.ts'

// Done once for the module, before any test mounts the path.
PageRouter.register(route(PersonalFile, () => <PersonalFilePage />))

const memberService = {
  modifyIntroduction: vi.fn<IMemberService['modifyIntroduction']>(),
  modifyAvatar: vi.fn<IMemberService['modifyAvatar']>(),
  modifyNickName: vi.fn<IMemberService['modifyNickName']>(),
  getModifyNickNameTips: vi.fn<IMemberService['getModifyNickNameTips']>(),
}
const show = vi.fn<IToastService['show']>()
/**
 * Stands for the login state. A test pushes a new user into it to play a change that comes from
 * the server.
 */
const user = new ValueSubject<User | undefined>(undefined)
/**
 * The first argument of each toast so far, in order.
 */
const told = () => show.mock.calls.map(([message]) => message)
const button = (name: string) => page.getByRole('button', { name })
const field = page.getByRole('textbox')

beforeEach(() => {
  // Drops the answers as well as the calls, so a test must set each answer it relies on.
  vi.resetAllMocks()
  // Comes before mounting, so the page starts with a user, and undoes what an earlier test
  // changed.
  user.next(User.fromJson(userJson))
  mountAt('/personalfile', {
    services: servicesOf(
      [IMemberService, memberService],
      [IToastService, { show }],
      [IUserLoginManager, { user }],
    ),
  })
})

test('a refused introduction stays in the dialog, and one that the user gives up is forgotten', async () => {
  memberService.modifyIntroduction.mockResolvedValueOnce(new Failure({ message: '含有违规内容' }))
  await button('修改个人简介').click()
  await field.fill('join my group')
  await button('确认').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('含有违规内容')
  await expect.element(field).toHaveValue('join my group')
  await button('取消').click()
  await expect.element(field).not.toBeInTheDocument()

  // The dialog opens empty again, so confirming at once sends an empty text.
  await button('修改个人简介').click()
  await button('确认').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('输入的简介不能为空')
  // Still the one call from the refused text. The empty one never reached the service.
  expect(memberService.modifyIntroduction).toHaveBeenCalledOnce()

  memberService.modifyIntroduction.mockResolvedValueOnce(new Success(undefined, '简介已修改'))
  await field.fill('a fan')
  await button('确认').click()
  await expect.element(field).not.toBeInTheDocument()
  expect(told()).toEqual(['简介已修改'])

  // The server saves the text, but its answer is lost.
  await button('修改个人简介').click()
  await field.fill('a true fan')
  memberService.modifyIntroduction.mockResolvedValueOnce(new Failure({ message: 'lost' }))
  await button('确认').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('lost')
  // The user now has the text that seemed lost, and this alone must close the dialog.
  user.next(Object.assign(User.fromJson(userJson), { desc: 'a true fan' }))
  await expect.element(field).not.toBeInTheDocument()
})

test('a name is changed only after the question of the server, or else with the notice of the page', async () => {
  // Without tips the page's own notice has to serve as the question.
  memberService.getModifyNickNameTips.mockResolvedValue(new Failure())
  await button('昵称').click()
  await field.fill('Lin')
  await button('提交').click()
  const question = page.getByRole('alertdialog')
  await expect.element(question).toHaveTextContent('仅提供一次修改机会，请谨慎修改')
  await button('取消').click()
  await expect.element(question).not.toBeInTheDocument()
  expect(memberService.modifyNickName).not.toHaveBeenCalled()
  // The tips are loaded for a page when it opens, so the page must be left before new ones can
  // show.
  router.back()
  await expect.element(field).not.toBeInTheDocument()

  const tips = { tips: '仅可修改一次', btnStr: '确认修改？' }
  memberService.getModifyNickNameTips.mockResolvedValue(new Success(tips))
  await button('昵称').click()
  await expect.element(page.getByText('仅可修改一次')).toBeVisible()
  await field.fill('Lin')
  // The server changes the name, but its answer is lost.
  memberService.modifyNickName.mockImplementationOnce(async (userName) => {
    // The new user arrives while the submission is still running. The page turns into the plain
    // row only after the failure has come back.
    user.next(Object.assign(User.fromJson(userJson), { userName, canModifyUserName: false }))
    return new Failure()
  })
  await button('提交').click()
  await expect.element(question).toHaveTextContent('确认修改？')
  await button('确认').click()
  await expect.element(field).not.toBeInTheDocument()
  await expect.element(page.getByRole('main').getByText('Lin')).toBeVisible()
  router.back()
  await expect.element(button('头像')).toBeVisible()
  // With the name fixed, its row can't be tapped any more.
  await expect.element(button('昵称')).not.toBeInTheDocument()
})

test('before the phone asks for the camera the user is told why, and then what became of the picture', async () => {
  const picture = new File(['face'], 'face.jpg')
  const pickPicture = async (source: string) => {
    await button('头像').click()
    await page.getByRole('option', { name: source }).click()
  }
  // Holds the resolve of the latest pick, so the test decides when the phone delivers a picture.
  let answer: (picture: File) => void = () => {}
  // The first picture can't be read, and later ones come back unchanged.
  const crop = vi.fn().mockRejectedValueOnce(new Error('no picture')).mockResolvedValue(picture)
  replaceSide(imagePicker, {
    pick: () =>
      new Promise((resolve) => {
        answer = resolve
      }),
    crop,
  })
  // The question about the permission gets no answer. After 500 ms the row takes the camera as not
  // allowed and shows the notice.
  disturb(permissions, 'isGranted', { hang: true })
  await pickPicture('拍照')
  const notice = page.getByText('相机权限使用说明')
  await expect.element(notice).toBeVisible()
  // The picture ends the notice before cropping begins. Cropping then fails, which leads to the
  // message and to no upload.
  answer(picture)
  await expect.element(notice).not.toBeInTheDocument()
  await vi.waitFor(() => expect(told()).toEqual(['这张图片无法读取，请换一张']))
  expect(memberService.modifyAvatar).not.toHaveBeenCalled()

  memberService.modifyAvatar.mockResolvedValueOnce(new Failure({ message: '图片违规' }))
  await pickPicture('从相册中选取')
  // The row calls pick only after the sheet has given its choice. Before that, answer would still
  // belong to the first pick, and resolving that again does nothing.
  await expect.element(page.getByRole('option')).not.toBeInTheDocument()
  answer(picture)
  // Leaves out the message of the first attempt.
  await vi.waitFor(() => expect(told().slice(1)).toEqual(['图片违规']))
  // Compares the whole list of calls: a single upload over both attempts, with the cropped
  // picture.
  expect(memberService.modifyAvatar.mock.calls).toEqual([[picture]])
})
