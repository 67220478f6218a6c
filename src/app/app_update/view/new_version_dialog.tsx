/*
 * Draws the offer of a new version with its notes, and either a button to start the update or the
 * progress of the download. The dialog keeps no state of its own: the latest installer event picks
 * between the two, so the button returns as soon as the status is no longer 'downloading'.
 * Starting and closing are left to the callbacks of the owner.
 */
import { CircleX } from 'lucide-react'
import { appUpdateTexts } from '#/app/app_update/intl/app_update_texts.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { InstallEvent } from '#/platform/update_installer.ts'
import picture from './new_version.svg'
import styles from './new_version_dialog.module.css'

interface Props {
  notes: string
  installEvent: ValueSubject<InstallEvent | undefined>
  onUpdate: () => void
  /** Absent if the update is forced. */
  onClose?: () => void
}

export function NewVersionDialog({ notes, installEvent, onUpdate, onClose }: Props) {
  const texts = useTexts(appUpdateTexts)
  const event = useSubject(installEvent)
  return (
    <section className={styles.dialog} role="alertdialog" aria-labelledby="new-version">
      <img className={styles.picture} src={picture} alt="" />
      {onClose && (
        <button type="button" className={styles.close} aria-label={texts.close} onClick={onClose}>
          <CircleX />
        </button>
      )}
      <h2 id="new-version" className={styles.title}>
        {texts.appHasNewVersionTitle}
      </h2>
      <p className={styles.notes}>{notes}</p>
      {event?.status === 'downloading' ? (
        <DownloadProgress percent={Number(event.value) || 0} />
      ) : (
        <button type="button" className={styles.update} onClick={onUpdate}>
          {texts.updateDialogConfig}
        </button>
      )}
    </section>
  )
}

/**
 * Expects a number from 0 to 100. The dialog passes 0 when the event has no readable value.
 */
function DownloadProgress({ percent }: { percent: number }) {
  const { appDownloading } = useTexts(appUpdateTexts)
  // Only whole numbers are padded: 45 becomes 45.0, while 45.25 stays as it is.
  const text = Number.isInteger(percent) ? percent.toFixed(1) : percent
  return (
    <div className={styles.download}>
      <progress max={100} value={percent} />
      <p>{`${appDownloading}: ${text}%`}</p>
    </div>
  )
}
