/*
 * Lists two documents and opens the chosen one in the `Web` page. `OpenUrl` supplies the path,
 * `getMarkUri` turns it into an address for the `api` type, and the router navigates there.
 */
import { OpenUrl } from '#/core/config/open_url.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { preferenceTexts } from '#/member/intl/preference_texts.ts'
import { Web } from '#/pages/web.ts'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { SettingRow } from '#/ui/view_kit/setting/setting_row.tsx'

/** Links to the operators' texts about the user's data. */
export function PrivacyManagementPage() {
  const texts = useTexts(preferenceTexts)
  const router = useRouter()
  // The path is fixed when the row renders, but the full address is built on the tap, so it
  // reflects what `getMarkUri` gives at that moment.
  const open = (path: string) => () =>
    void router.navigate(new Web({ url: getMarkUri(HttpRequestUrlType.api, path) }))
  return (
    <PageFrame title={texts.mePrivacyManagement}>
      <SettingRow title={texts.mePrivacyLable} onTap={open(OpenUrl.informationProtectionGuidelinesPath())} />
      <SettingRow
        title={texts.meThirdPartyInformationLable}
        onTap={open(OpenUrl.thirdPartyInformationPath())}
      />
    </PageFrame>
  )
}
