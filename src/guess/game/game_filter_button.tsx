/*
 * Lets the user narrow the matches to some leagues in a drop-down panel. The panel works on a
 * choice of its own and writes it to `leagueIds` of the bloc only on confirmation, so closing it
 * changes nothing. The button reads the same bloc: it is marked while a choice is set and disabled
 * until there is content.
 */
import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import type { GameListBloc } from '#/guess/game/game_list_bloc.ts'
import { gameTexts } from '#/guess/intl/game_texts.ts'
import { FilterIconButton } from '#/ui/view/option_filter/filter_icon_button.tsx'
import { OptionFilterWidget } from '#/ui/view/option_filter/option_filter_widget.tsx'
import { showAsDropDown } from '#/ui/view_kit/popup/show_as_drop_down.tsx'
import { usePrompt } from '#/ui/view_kit/prompt/use_prompt.ts'

/** Opens the filter for the leagues whose matches are shown. */
export function GameFilterButton({ bloc }: { bloc: GameListBloc }) {
  const texts = useTexts(gameTexts)
  return (
    <FilterIconButton
      label={texts.filter}
      isNarrowed={useSubject(bloc.leagueIds) !== undefined}
      disabled={useSubject(bloc.content) === undefined}
      onClick={({ currentTarget }) =>
        void showAsDropDown(currentTarget, (close) => <LeagueFilter bloc={bloc} close={close} />)
      }
    />
  )
}

function LeagueFilter({ bloc, close }: { bloc: GameListBloc; close: () => void }) {
  const texts = useTexts(gameTexts)
  const { show } = usePrompt()
  /** The leagues at the time of opening. The list may load again while the user chooses. */
  const [leagues] = useState(() => bloc.leagues())
  // Leagues that are gone drop out of the earlier choice. With leagues 1, 2 and 3 and the choice
  // [2, 9] the panel starts with [2]; without an earlier choice it starts with all three.
  const [chosen, setChosen] = useState<readonly number[]>(() => {
    const all = [...leagues.keys()]
    return bloc.leagueIds.value?.filter((id) => leagues.has(id)) ?? all
  })

  function confirm() {
    // An empty choice would hide all matches, so the panel shows a hint and stays open.
    if (chosen.length === 0) {
      show(texts.gusGameFilterEmptySelectLeagueTips)
      return
    }
    // A full choice is stored as undefined, so that leagues from a later load are shown too. Of
    // three leagues, two chosen ids are stored as they are.
    bloc.leagueIds.next(chosen.length === leagues.size ? undefined : chosen)
    close()
  }
  return (
    <OptionFilterWidget
      titles={leagues}
      value={chosen}
      onChanged={setChosen}
      onConfirm={confirm}
      onClose={close}
    />
  )
}
