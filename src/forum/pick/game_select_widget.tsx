/*
 * Shows the lines of a match in a sheet and lets the user choose. The sheet works on its own
 * state, which starts as the caller's match. Each tap replaces that state with new objects, so the
 * caller's match stays as it was and the pick reaches the caller only through the button that
 * confirms it.
 */
import { X } from 'lucide-react'
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { pickTexts } from '#/forum/intl/pick_texts.ts'
import { chosenLineOf, type MatchInfoModel } from '#/forum/model/match_info_model.ts'
import { PlayTypeOptions } from '#/forum/pick/play_type_options.tsx'
import { Empty } from '#/framework/vq/empty_state.ts'
import type { OpenLayer } from '#/framework/vq_router2/router_delegate.ts'
import { useClose } from '#/framework/vq_router2/use_router.ts'
import { MatchLine } from '#/match/view/match_line.tsx'
import { viewTexts } from '#/ui/intl/view_texts.ts'
import bars from '#/ui/theme/bar.module.css'
import buttons from '#/ui/theme/button.module.css'
import { EmptyLayout } from '#/ui/view_kit/load_state/empty_layout.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'
import styles from './game_select_widget.module.css'

/**
 * Lets the user pick one side of one line. Resolves to the match with the pick, or to undefined if the user closes the
 * sheet.
 */
export const selectPick = (matchInfo: MatchInfoModel): OpenLayer<MatchInfoModel> =>
  showModalPopup<MatchInfoModel>(() => <GameSelectWidget matchInfo={matchInfo} />, { borderRadius: 10 })

function GameSelectWidget({ matchInfo }: { matchInfo: MatchInfoModel }) {
  const texts = useTexts(pickTexts)
  const { viewClose } = useTexts(viewTexts)
  // Called without a value, it ends the sheet with undefined; called with `picked`, it hands over
  // the pick.
  const close = useClose<MatchInfoModel>()
  // An earlier pick comes in with `matchInfo` and is shown as chosen when the user edits it.
  const [picked, setPicked] = useState(matchInfo)
  const { match, options } = picked

  const choose = (chosen: number, optionIndex: number) =>
    setPicked({
      match,
      options: options.map(({ playType, goal }, index) =>
        index === chosen ? { playType, goal, optionIndex } : { playType, goal },
      ),
    })
  // `data-first` marks a line whose `playType` differs from the line before, so lines of one type
  // must be neighbours. For types 1, 1, 2 it marks the first and the third. `|| undefined` leaves
  // the attribute out, where false would be written as "false".
  return (
    <div className={styles.sheet}>
      <div className={styles.head}>
        <bdi>{match.leagueName}</bdi>
        <button type="button" className={bars.iconButton} aria-label={viewClose} onClick={() => close()}>
          <X size={20} />
        </button>
      </div>
      <p>
        <MatchLine match={match} home={match.homeTeam} away={match.awayTeam} />
      </p>
      {options.length === 0 && <EmptyLayout state={new Empty()} layoutHeight={160} />}
      {options.map((line, index) => (
        <div
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines stay in their places.
          key={index}
          className={styles.line}
          data-first={line.playType !== options[index - 1]?.playType || undefined}
        >
          <PlayTypeOptions
            sportsType={match.sportsType}
            line={line}
            onOptionTap={(optionIndex) => choose(index, optionIndex)}
          />
        </div>
      ))}
      <button
        type="button"
        className={`${buttons.filled} ${styles.confirm}`}
        disabled={!chosenLineOf(picked)}
        onClick={() => close(picked)}
      >
        {texts.forumConfirmButtonTitle}
      </button>
    </div>
  )
}
