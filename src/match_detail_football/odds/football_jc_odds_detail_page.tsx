/*
 * Shows the changes of the lottery's odds on a match in two tabs, one for each kind of odds. The
 * chosen tab becomes the type in the request, and the reply's entries are converted to the model
 * that the shared table of changes can draw. The match in the header is loaded separately by
 * `useOddsMatch`.
 */
import { useMemo } from 'react'
import { HttpService } from '#/core/http/http_service.ts'
import { useTexts } from '#/core/intl/texts.ts'
import { signedText } from '#/core/text/number_text.ts'
import { dataOrThrow } from '#/framework/vq/result.ts'
import { useBloc } from '#/framework/vq/use_bloc.ts'
import { timeColumn } from '#/match_detail/odds/change_columns.tsx'
import { ChosenContent } from '#/match_detail/odds/chosen_content.ts'
import { OddsChangePage, OddsChanges } from '#/match_detail/odds/odds_change_page.tsx'
import type { OddsChangeColumns } from '#/match_detail/odds/odds_change_table.tsx'
import { priceLook } from '#/match_detail/odds/odds_look.ts'
import { lotteryOddsTexts } from '#/match_detail_football/intl/lottery_odds_texts.ts'
import {
  type FootballJcOddsDetailModel,
  toFootballJcOddsDetailModel,
} from '#/match_detail_football/odds/football_jc_odds_detail_model.ts'
import { useOddsMatch } from '#/match_detail_football/odds/use_odds_match.ts'
import { FootballOddsDetailRemote } from '#/match_detail_football/service/football_odds_detail_remote.ts'
import { FootballJcOddsType } from '#/pages/type/football_jc_odds_type.ts'

interface Props {
  matchId: number
  /**
   * Used as the first tab without any conversion, so it should be one of the two kinds listed in
   * `tabs`.
   */
  oddsType: FootballJcOddsType
}

/** A page with the changes of the lottery's odds on a match. */
export function FootballJcOddsDetailPage({ matchId, oddsType }: Props) {
  const texts = useTexts(lotteryOddsTexts)
  // One remote serves both tabs, so switching between them needs no new HTTP client.
  const remote = useBloc((it) => new FootballOddsDetailRemote(HttpService.createHttpClient(it)))
  return (
    <OddsChangePage
      title={texts.maDeFoJcOddsDetailTitle}
      match={useOddsMatch(matchId)}
      tabs={[
        [FootballJcOddsType.spf, texts.maDeFoJcOddsTypeSpf],
        [FootballJcOddsType.rf, texts.maDeFoJcOddsTypeRf],
      ]}
      initialTab={oddsType}
    >
      {(type) => <Changes remote={remote} matchId={matchId} type={type} />}
    </OddsChangePage>
  )
}

interface ChangesProps {
  remote: FootballOddsDetailRemote
  matchId: number
  type: FootballJcOddsType
}

function Changes({ remote, matchId, type }: ChangesProps) {
  const bloc = useBloc(
    () =>
      new ChosenContent(type, async () => {
        // A throw from `dataOrThrow` rejects the loader's promise, which keeps a failure apart
        // from a match without changes.
        const { jcOddsDetails } = dataOrThrow(await remote.fetchJcOddsDetail(matchId, type))
        return jcOddsDetails.map(toFootballJcOddsDetailModel)
      }),
  )
  return <OddsChanges bloc={bloc} columns={useColumns()} />
}

function useColumns(): OddsChangeColumns<FootballJcOddsDetailModel> {
  const { maDeFoJcOddsDetailSubTitles } = useTexts(lotteryOddsTexts)
  // The columns are the same for both kinds of odds. They depend only on the titles, so the object
  // stays the same between renders until the language's text changes.
  return useMemo(() => {
    // Expects five titles in this order. A missing one among the last four becomes an empty string
    // instead of undefined.
    const [handicap, win = '', draw = '', lose = '', change = ''] = maDeFoJcOddsDetailSubTitles.split(',')
    // Odds without a handicap have no `rf`. The default makes their cell show the text for 0, so
    // the first column is there in both tabs.
    return {
      before: [{ title: handicap, cell: ({ rf = 0 }) => signedText(rf) }],
      look: priceLook,
      titles: [win, draw, lose],
      after: [timeColumn(change)],
    }
  }, [maDeFoJcOddsDetailSubTitles])
}
