import { useEffect, useState } from 'react'
import { IAppConfigService } from '#/core/contract/app_config_service.ts'
import { useOpenControl } from '#/core/contract/use_open_control.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { matchScoreTexts } from '#/match_score/intl/match_score_texts.ts'
import type { ScoreServices } from '#/match_score/score_services.ts'
import { widgetTexts } from '#/ui/intl/widget_texts.ts'
import styles from './standstill_line.module.css'

type Props = Pick<ScoreServices, 'live' | 'liveSetting' | 'odds'>

/**
 * Tells the user that the scores are not being updated, or that the odds are missing. It belongs below the lists, so
 * that it doesn't move their rows when it appears.
 */
export function StandstillLine({ live, liveSetting, odds }: Props) {
  const { refreshFailed, updateAt } = useTexts(widgetTexts)
  const { oddsFailed } = useTexts(matchScoreTexts)
  const { isOpenScoreOdds } = useOpenControl()
  const since = useSubject(live.standsStillSince)
  const hasFailed = useSubject(odds.failure) !== undefined && isOpenScoreOdds
  const hasNoSwitches = useHasNoSwitches()
  const isWithoutOdds = hasFailed || (hasNoSwitches && liveSetting.isProfessionalChosen)
  if (!since && !isWithoutOdds) return null
  return (
    <p className={styles.line} role="status">
      {since ? `${refreshFailed} · ${updateAt(since.toTimeString().slice(0, 5))}` : oddsFailed}
    </p>
  )
}

/** Whether the servers' switches could not be loaded. In the first run of the app there are no odds without them. */
function useHasNoSwitches(): boolean {
  const config = useService(IAppConfigService)
  // This draws the view again when the switches have come.
  useOpenControl()
  const [isTried, setIsTried] = useState(false)
  useEffect(() => void config.setup().then(() => setIsTried(true)), [config])
  return isTried && !config.isConfigured
}
