import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { IMemberService } from '#/member/service/member_service.ts'
import { imagePicker } from '#/platform/image_picker.ts'
import { inTime } from '#/platform/in_time.ts'
import { permissions } from '#/platform/permissions.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import surfaces from '#/ui/theme/surface.module.css'
import { Spinner } from '#/ui/view_kit/load_state/spinner.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'
import { showGenerallyBottomModalPopup } from '#/ui/view_kit/sheet/generally_bottom_modal_popup.tsx'
import styles from './personal_file.module.css'

/**
 * The question whether the camera is allowed may take no longer. A browser opens its file dialog only right after a
 * tap.
 */
const longestQuestionMs = 500

const longestNoticeMs = 10_000

const isCameraAllowed = () =>
  inTime('phone', longestQuestionMs, permissions.isGranted('camera')).catch(() => false)

/** The row with the user's picture. A tap lets the user take or choose another one. */
export function AvatarRow({ path }: { path?: string }) {
  const texts = useTexts(personalFileTexts)
  const { notAPicture } = useTexts(widgetTexts)
  const prompt = usePrompt()
  const router = useRouter()
  const memberService = useService(IMemberService)
  const [isBusy, setIsBusy] = useState(false)

  function showCameraNotice() {
    const notice = (
      <p className={`${surfaces.snackBar} ${styles.notice}`} role="status">
        {texts.meModifyAvatarCameraPermissionTips}
      </p>
    )
    const layer = router.showLayer(() => notice, { level: 'toast' })
    // Not every phone tells the app when the user leaves the camera without a picture.
    setTimeout(() => layer.close(), longestNoticeMs)
    return layer
  }
  async function choosePicture(): Promise<File | undefined> {
    const source = await showGenerallyBottomModalPopup<'gallery' | 'camera'>([
      { title: texts.meModifyAvatarFromGallery, value: 'gallery' },
      { title: texts.meModifyAvatarFromCamera, value: 'camera' },
    ])
    if (!source) return undefined
    // If the phone is going to ask for permission to use the camera, the user is told why.
    const notice = source === 'camera' && !(await isCameraAllowed()) ? showCameraNotice() : undefined
    const picture = await imagePicker.pick(source)
    notice?.close()
    return picture
  }

  async function change() {
    try {
      const picture = await choosePicture()
      if (!picture) return
      // A large picture takes a while to open.
      setIsBusy(true)
      const part = await imagePicker.crop(picture, {
        cancel: texts.meModifyAvatarUploadCancel,
        done: texts.meModifyAvatarUploadConfirm,
      })
      if (part) prompt.showMessage(await memberService.modifyAvatar(part))
    } catch {
      prompt.show(notAPicture)
    } finally {
      setIsBusy(false)
    }
  }
  return (
    <SettingRow title={texts.mePersonalFilePageAvatar} onTap={() => void (isBusy || change())}>
      {isBusy ? <Spinner /> : <UserPicture path={path} size={32} />}
    </SettingRow>
  )
}
