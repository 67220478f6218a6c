/*
 * Takes its rows from a subject of the blacklist service and keeps only the progress of the read
 * as its own state. `load` asks the service to read the list, while the rows arrive through the
 * subject, so a block that is added or lifted while the list is open shows as well. `emptyStateOf`
 * gets both the users and the progress.
 */
import { useEffect, useState } from 'react'
import { IBlacklistService } from '#/core/contract/blacklist_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import type { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { Complete, InProgress, type Progress } from '#/framework/vq/progress.ts'
import { Failure, Success } from '#/framework/vq/result.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { emptyStateOf } from '#/framework/vq_rx_bloc/content_loader.ts'
import { followTexts } from '#/member/intl/follow_texts.ts'
import { StatusButton } from '#/ui/view_kit/control/status_button.tsx'
import { UserPicture } from '#/ui/view_kit/picture/user_picture.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'
import { EasyRefresh } from '#/ui/view_kit/refresh/easy_refresh.tsx'
import styles from './blocked_users.module.css'

/** The blocked users of one kind, each with a button that lifts the block. */
export function BlockedUsers({ type }: { type: BlacklistTargetType }) {
  const texts = useTexts(followTexts)
  const { showMessage } = usePrompt()
  const service = useService(IBlacklistService)
  const users = useSubject(service.blacklists(type))
  // In progress from the start, because the effect that loads runs only after the first render.
  const [progress, setProgress] = useState<Progress<void>>(new InProgress())

  async function load() {
    setProgress(new InProgress())
    // A rejection becomes a `Failure` here, so the effect can drop the promise and `onRefresh`
    // gets the outcome as a value.
    const result = await service.load().then(() => new Success(), Failure.from)
    setProgress(new Complete(result))
    return result
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each visit, and so tries a failed read again.
  useEffect(() => void load(), [service])

  // A row is keyed by its place but its picture by the user's id. If 3, 2 and 1 are blocked and 3
  // is lifted, the first row keeps its button for 2 but gets a new picture.
  return (
    <EasyRefresh state={emptyStateOf(users, progress)} onRefresh={load}>
      <ul>
        {users?.map(({ id, name, avatar }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the button stays for the next user, and so ignores a double tap.
          <li key={index} className={styles.user}>
            <UserPicture key={id} path={avatar} size={40} />
            <span className={styles.name}>{name}</span>
            <StatusButton
              title={texts.meMyBlacklistCancelBlacklist}
              onTap={() => void service.removeBlacklist(type, id).catch(showMessage)}
            />
          </li>
        ))}
      </ul>
    </EasyRefresh>
  )
}
