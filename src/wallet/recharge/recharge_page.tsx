import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { IAppService } from '#/core/contract/app_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { Empty, EmptyLoading } from '#/framework/vq/empty_state.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { PageScreen } from '#/framework/vq_router2/embedded_page.tsx'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { rechargeTexts } from '#/wallet/intl/recharge_texts.ts'
import { RechargeGeneral, RechargeIap } from '#/wallet/routes.ts'

/** The page to buy coins, in the form that the app store allows. */
export function RechargePage() {
  const app = useService(IAppService)
  const { isOpenGeneralRecharge } = useOpenControl()
  const isGeneral =
    !app.isGooglePlayChannel() &&
    !app.isAppStoreChannel() &&
    (!app.isAppGalleryChannel() || isOpenGeneralRecharge)
  return <PageScreen page={isGeneral ? new RechargeGeneral() : new RechargeIap()} absent={<NoRecharge />} />
}

function NoRecharge() {
  const texts = useTexts(rechargeTexts)
  const { isConfigured } = useService(IAppConfigService)
  return (
    <PageFrame title={texts.rcGeneralPageTitle}>
      {/* In the first run of the app the switch may not have loaded yet. */}
      <EmptyLayout state={isConfigured ? new Empty() : new EmptyLoading()} />
    </PageFrame>
  )
}
