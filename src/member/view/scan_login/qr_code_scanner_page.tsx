/*
 * Asks for the camera, starts a scan that draws into the `picture` element, and closes the page
 * with the first code that fits, so that the text becomes the page's result. Leaving has to be
 * handled at two moments: `isLeft` covers a page that goes away while the permission is still
 * being asked for, and `stop` covers a scan that is already running.
 */
import { useEffect, useRef, useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ArgumentsOf } from '#/framework/vq_router2/page.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { scanLoginTexts } from '#/member/intl/scan_login_texts.ts'
import type { QrCodeScanner } from '#/member/routes.ts'
import { codeScanner } from '#/platform/code_scanner.ts'
import type { Stop } from '#/platform/listeners.ts'
import { permissions } from '#/platform/permissions.ts'
import { BackButton } from '#/ui/view_kit/page/app_bar.tsx'
import styles from './qr_code_scanner_page.module.css'

/** Shows the camera's picture until it contains a code that begins with `prefix`. */
export function QrCodeScannerPage({ prefix }: ArgumentsOf<typeof QrCodeScanner>) {
  const texts = useTexts(scanLoginTexts)
  const close = useClose<string>()
  const picture = useRef<HTMLDivElement>(null)
  const [isRefused, setIsRefused] = useState(false)

  useEffect(() => {
    let isLeft = false
    let stop: Stop | undefined
    async function scan() {
      // A request that fails counts as a refusal, so the message shows and the scan still starts.
      const isGranted = await permissions.request('camera').catch(() => false)
      // Without this check, a page left during the request would start a scan that nothing stops,
      // because the cleanup has already run.
      if (isLeft) return
      setIsRefused(!isGranted)
      // Runs without permission for the camera too: in a browser the code can be entered in another way.
      stop = codeScanner.scan(picture.current!, (codes) => {
        // One picture can hold several codes. Those without the prefix leave the page open.
        const code = codes.find((text) => text.startsWith(prefix))
        if (code !== undefined) close(code)
      })
    }
    void scan()
    return () => {
      isLeft = true
      stop?.()
    }
  }, [prefix, close])
  return (
    <div className={styles.page}>
      <div ref={picture} className={styles.picture} />
      <div className={styles.back}>
        <BackButton />
      </div>
      {isRefused && (
        <p role="alert" className={styles.refused}>
          {texts.cameraRefused}
        </p>
      )}
    </div>
  )
}
