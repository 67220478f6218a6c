import { useState } from 'react'
import { useTexts } from '#/core/intl/texts.ts'
import type { ValueSubject } from '#/framework/vq/subject.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { oddsListTexts } from '#/match_detail/intl/odds_list_texts.ts'
import { type KeptCompanyFilter, visibleIds } from '#/match_detail/odds/kept_company_filter.ts'
import type { LetGoalOverUnderOddsModel } from '#/match_detail/odds/let_goal_over_under_odds_model.ts'
import { OddsCompanyFilterWidget } from '#/match_detail/odds/odds_company_filter_widget.tsx'
import { CompanyFilterButton } from '#/match_detail/view/company_filter_button.tsx'
import { showModalPopup } from '#/ui/view_kit/sheet/modal_popup.tsx'

interface Props {
  filter: KeptCompanyFilter
  /** The bookmakers of the match. Undefined until they have loaded. A bookmaker without a line can't be chosen. */
  companies: ValueSubject<readonly LetGoalOverUnderOddsModel[] | undefined>
}

/** The button that opens the choice of the bookmakers in the list below. */
export function CompanyFilter(props: Props) {
  const { maDeOddsCompanyFilter } = useTexts(oddsListTexts)
  const open = () => {
    // Without bookmakers there is nothing to choose. The list itself tells why.
    if (offeredOf(props.companies.value).length > 0)
      void showModalPopup(() => <Sheet {...props} />, { borderRadius: 10 })
  }
  return <CompanyFilterButton text={maDeOddsCompanyFilter} onClick={open} />
}

const offeredOf = (companies: readonly LetGoalOverUnderOddsModel[] | undefined) =>
  companies?.filter(({ details }) => details.length > 0) ?? []

function Sheet({ filter, companies }: Props) {
  const [isEditing, setIsEditing] = useState(false)
  const offered = offeredOf(useSubject(companies))
  const config = useSubject(filter.chosen)
  return (
    <OddsCompanyFilterWidget
      companies={offered}
      visibleCompanyIds={visibleIds(config, offered)}
      hiddenCompanyIds={config.hidden}
      isEditing={isEditing}
      onEditingChanged={setIsEditing}
      onChanged={(visible, hidden) => filter.choose({ visible, hidden })}
    />
  )
}
