/*
 * Shows the proxy settings and passes changes to the manager. The switches follow the manager's
 * subjects and write to it directly, while the typed text stays in the state of the page until a
 * button is pressed. Both buttons lead to `save`, one with the text and one with an empty string,
 * which clears the proxy. Then the page closes and shows a short message.
 */
import { useState } from 'react'
import { settingTexts } from '#/app/setting/intl/setting_texts.ts'
import { IHttpProxyManager } from '#/app/setting/service/http_proxy_manager.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import buttons from '#/ui/theme/button.module.css'
import { PageFrame } from '#/ui/view_kit/page/page_frame.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { SwitchRow } from '#/ui/view_kit/setting/switch_row.tsx'
import styles from './http_proxy_setting_page.module.css'

/** For testers. The switches work at once, but a typed proxy only after it has been saved. */
export function HttpProxySettingPage() {
  const texts = useTexts(settingTexts)
  const { show } = usePrompt()
  const close = useClose()
  const manager = useService(IHttpProxyManager)
  const isUseSystemHttpProxy = useSubject(manager.isUseSystemHttpProxy)
  const isForceHttp = useSubject(manager.isForceHttp)
  // Read once, when the page is mounted, so a later change in the manager doesn't overwrite what
  // is being typed. The empty string stands for no proxy, because a controlled text area needs a
  // string.
  const [proxy, setProxy] = useState(() => manager.httpProxy.value ?? '')

  function save(text: string) {
    // Clearing does more than saving: it also switches plain HTTP off. Only an empty text clears.
    // Two spaces go to `setProxy`, which stores them as typed and then finds no proxy in them.
    if (text) manager.setProxy(text)
    else manager.cleanProxy()
    // The manager applies the proxy in the background, so closing doesn't wait for the platform.
    // The same message follows saving and clearing.
    close()
    show(texts.httpProxy)
  }
  return (
    <PageFrame title={texts.httpProxySetting}>
      <section className={styles.switches}>
        <SwitchRow
          title={texts.useSystemHttpProxy}
          value={isUseSystemHttpProxy}
          onChanged={(isUsed) => manager.setUseSystemHttpProxy(isUsed)}
        />
        <SwitchRow
          title={texts.forceHttpRequest}
          value={isForceHttp}
          onChanged={(isForced) => manager.setForceHttp(isForced)}
        />
      </section>
      <p className={styles.warning}>{texts.forceHttpRequestWarning}</p>
      <div className={styles.proxy}>
        <textarea
          className={styles.input}
          rows={3}
          aria-label={texts.httpProxy}
          placeholder={texts.customHttpProxyInputHint}
          value={proxy}
          onChange={(event) => setProxy(event.target.value)}
        />
        <button type="button" className={buttons.filled} onClick={() => save(proxy)}>
          {texts.setting}
        </button>
        <button type="button" className={buttons.filled} onClick={() => save('')}>
          {texts.clean}
        </button>
      </div>
    </PageFrame>
  )
}
