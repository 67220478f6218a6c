/*
 * Draws one button for each share target whose port is supported on this phone. It keeps no state
 * of its own: a click hands the target to onClose, and the close button hands over nothing, which
 * the caller takes as a cancelled share.
 */
import { Aperture, X } from 'lucide-react'
import { type ShareTarget, shareTargets } from '#/account/share/share_target.ts'
import { shareTexts } from '#/account/share/share_texts.ts'
import badges from '#/account/view/social_badge.module.css'
import { qqMark, wechatMark } from '#/account/view/social_icons.tsx'
import { useTexts } from '#/core/intl/texts.ts'
import { isSupported } from '#/platform/port.ts'
import bars from '#/ui/theme/bar.module.css'
import styles from './share_view.module.css'

/**
 * Looked up by the keys of shareTargets, so a new target needs an entry here too. Both WeChat
 * targets have the same kind of badge and differ in the mark.
 */
const looks = {
  weChat: { kind: 'wechat', mark: wechatMark },
  weChatMoments: { kind: 'wechat', mark: <Aperture size={26} /> },
  qq: { kind: 'qq', mark: qqMark },
}

/**
 * The app's own share panel, with the apps that the phone's shell can reach. It closes with the chosen target, or with
 * undefined.
 */
export function ShareView({ onClose }: { onClose: (target?: ShareTarget) => void }) {
  const texts = useTexts(shareTexts)
  // Object.keys follows the order in which shareTargets was written, and filtering keeps it. If
  // only QQ is reachable, a single button remains.
  const targets = (Object.keys(shareTargets) as ShareTarget[]).filter((target) =>
    isSupported(shareTargets[target].service.port),
  )
  return (
    <section className={styles.panel} role="dialog" aria-label={texts.shareTo}>
      <header className={styles.header}>
        <h2 className={styles.title}>{texts.shareTo}</h2>
        <button
          type="button"
          className={bars.iconButton}
          aria-label={texts.shareClose}
          onClick={() => onClose()}
        >
          <X size={20} />
        </button>
      </header>
      <div className={styles.targets}>
        {targets.map((target) => (
          <button key={target} type="button" className={styles.target} onClick={() => onClose(target)}>
            <span className={badges.badge} data-kind={looks[target].kind}>
              {looks[target].mark}
            </span>
            {texts[shareTargets[target].text]}
          </button>
        ))}
      </div>
    </section>
  )
}
