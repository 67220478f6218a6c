/*
 * Shows a popup menu whose entries are pairs of a title and an action. The popup displays the
 * first half of a pair and runs the second when the entry is chosen. Three of the actions open
 * another page, and the last is the function that useResetRecord returns.
 */
import { Menu } from 'lucide-react'
import { OpenUrl } from '#/core/config/open_url.ts'
import { IAppearanceService } from '#/core/contract/appearance_service.ts'
import { HttpRequestUrlType } from '#/core/http/http_request_url_type.ts'
import { getMarkUri } from '#/core/http/server_url.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { mainTexts } from '#/guess/intl/main_texts.ts'
import { useResetRecord } from '#/guess/pay/use_reset_record.ts'
import { MyGuess } from '#/pages/guess.ts'
import { MoneyExchangeDetail } from '#/pages/wallet.ts'
import { Web } from '#/pages/web.ts'
import bars from '#/ui/theme/bar.module.css'
import { CustomPopupMenuButton } from '#/ui/view_kit/popup/custom_popup_menu_button.tsx'

/** The menu of the game, for example with the user's own predictions and the rules. */
export function GuessMenuButton() {
  const texts = useTexts(mainTexts)
  const router = useRouter()
  const unit = useService(IAppearanceService).getMonetaryUnit()
  const resetRecord = useResetRecord()
  // The address is made while rendering, so the action for the rules only has to hand it to the
  // web page.
  const rules = getMarkUri(HttpRequestUrlType.api, OpenUrl.guessRulePath())
  // Title and action travel together, so onSelected needs no lookup by index or text, and entries
  // can be moved freely. The promise of an action is dropped there, so nothing in this component
  // waits for its end.
  const items: readonly (readonly [title: string, act: () => Promise<unknown>])[] = [
    [texts.gusMenuPopupItemMyGuess, () => router.navigate(new MyGuess())],
    [texts.gusMenuPopupItemMoneyDetail(unit), () => router.navigate(new MoneyExchangeDetail())],
    [texts.gusMenuPopupItemRule, () => router.navigate(new Web({ url: rules }))],
    [texts.gusMenuPopupItemResetRecord, resetRecord],
  ]
  return (
    <CustomPopupMenuButton
      label={texts.menu}
      items={items}
      itemBuilder={([title]) => title}
      onSelected={([, act]) => void act()}
    >
      <span className={bars.iconButton}>
        <Menu size={20} />
      </span>
    </CustomPopupMenuButton>
  )
}
