/*
 * Draws the top of the user's own tab: picture, name and introduction for a logged-in user, a
 * login link for anybody else. The scan button leads through two pages in a row. The scanner hands
 * back the code it read as the result of its navigation, the ticket is cut out of that code, and
 * the confirmation page is opened with it.
 */
import { Crown, ScanLine, Settings } from 'lucide-react'
import type { User } from '#/account/model/user.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { mineTexts } from '#/member/intl/mine_texts.ts'
import { personalFileTexts } from '#/member/intl/personal_file_texts.ts'
import { PersonalFile, QrCodeScanner, ScanLoginConfirm } from '#/member/routes.ts'
import { scannedTickets } from '#/member/view/scan_login/scanned_tickets.ts'
import { Login } from '#/pages/member.ts'
import bars from '#/ui/theme/bar.module.css'
import { PageLink } from '#/ui/view_kit/button/page_link.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import styles from './mine_header.module.css'

/** The beginning of a code that logs in another device. A "#" and the ticket follow. */
const scanLoginPrefix = 'kairon'

/**
 * The current user. A tap opens their personal file, or the login page if nobody is logged in. Only the scanner has a
 * button of its own.
 */
export function MineHeader({ user }: { user?: User }) {
  const texts = useTexts(mineTexts)
  const { meNoUserDesc } = useTexts(personalFileTexts)
  const router = useRouter()

  async function scan() {
    // The promise settles only when the scanner is done, and it may give undefined instead of a
    // code.
    const code = await router.navigate(new QrCodeScanner({ prefix: scanLoginPrefix }))
    // The ticket stands between the first "#" and the next one, so "kairon#abc#1" gives "abc".
    const ticket = code?.split('#')[1]
    // Covers three cases at once: no code, a code without "#" (undefined) and "kairon#" (an empty
    // ticket).
    if (!ticket) return
    // Noted before the navigation, so that the ticket is already in the shared collection when the
    // confirmation page opens.
    scannedTickets.add(ticket)
    void router.navigate(new ScanLoginConfirm({ ticket }))
  }
  return (
    <header className={styles.header}>
      <span className={styles.picture} data-vip={user?.isVip || undefined}>
        <UserPicture path={user?.headerPic} size={60} />
        {user?.isVip && <Crown size={14} />}
      </span>
      {user ? (
        <PageLink className={styles.user} page={new PersonalFile()}>
          <span className={styles.name}>{user.userName}</span>
          <span className={styles.introduction}>{user.desc || meNoUserDesc}</span>
        </PageLink>
      ) : (
        <PageLink className={styles.login} page={new Login()}>
          <span>
            {texts.meMineMainLoginButton}/{texts.meMineMainRegisterButton}
          </span>
        </PageLink>
      )}
      <button
        type="button"
        className={`${bars.iconButton} ${styles.scan}`}
        aria-label={texts.scanToLogin}
        disabled={!user}
        onClick={() => void scan()}
      >
        <ScanLine />
      </button>
      <Settings className={styles.settings} />
    </header>
  )
}
