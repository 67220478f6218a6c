/*
 * Holds the odds of one match in subjects that the views listen to. `MatchOdds.take` hands each
 * reply to the two goal lines and the two lists on corners. An `EventLineOdds` keeps its last
 * reply, so a new choice shows its rows at once instead of waiting for the next one. In both cases
 * `combineOdds` picks the rows and marks them against earlier ones, and `publishRows` passes them
 * on only if something differs.
 */
import type { IStorage } from '#/framework/vq/storage.ts'
import { type SeededSubject, ValueSubject } from '#/framework/vq/subject.ts'
import { footballMatches } from '#/match/football_matches.ts'
import { KeptChoice } from '#/match_detail/kept_choice.ts'
import { matchStorageKey } from '#/match_detail/match_storage_key.ts'
import {
  combineOdds,
  type EventOddsModel,
  FootballEventOddsCompanyType,
  FootballMatchPeriodType,
} from '#/match_detail_football/live/odds/event_odds_model.ts'
import {
  VqOddsRecords_VqOddsKind as OddsKind,
  VqOddsRecords_VqOddsType as OddsType,
  type VqAirLiveFull,
  type VqOddsRecords,
} from '#/match_detail_football/protos/live_pb.ts'

type Rows = SeededSubject<readonly EventOddsModel[]>
const noRows = (): Rows => new ValueSubject<readonly EventOddsModel[]>([])

/**
 * Rows are compared by identity, which works because `combineOdds` gives back the old object for
 * an unchanged row. The lengths are compared too, since `some` looks only at the new rows: going
 * from three rows to the first two of them would otherwise go unnoticed.
 */
function publishRows(subject: Rows, rows: readonly EventOddsModel[]): void {
  const { value } = subject
  if (rows.length !== value.length || rows.some((row, index) => row !== value[index])) subject.next(rows)
}

/** The odds on one kind of line. The user chooses the bookmaker and the part of the match. */
export class EventLineOdds {
  /**
   * Besides feeding the table, the rows shown now are what the next reply is compared with.
   */
  readonly rows = noRows()
  /** Whether any bookmaker offers such odds. The chosen one may not. */
  readonly isOffered = new ValueSubject(false)
  readonly company: KeptChoice<FootballEventOddsCompanyType>
  readonly period: KeptChoice<FootballMatchPeriodType>
  private readonly type: OddsType
  /**
   * The last reply, undefined until the first one. A choice made before that is kept, but shows no
   * rows yet.
   */
  private records: VqOddsRecords | undefined

  constructor(storage: IStorage, type: OddsType, name: string) {
    this.type = type
    // The stored choice is found by this name, so changing a part of it would lose the user's
    // choice. 'LetGoal' and 'Company' give `footballEventLetGoalOddsCompanyFlag`.
    const key = (choice: string) => matchStorageKey(footballMatches, `footballEvent${name}Odds${choice}Flag`)
    this.company = new KeptChoice<FootballEventOddsCompanyType>(
      storage,
      key('Company'),
      FootballEventOddsCompanyType.sb,
      FootballEventOddsCompanyType,
    )
    this.period = new KeptChoice<FootballMatchPeriodType>(
      storage,
      key('FilterType'),
      FootballMatchPeriodType.full,
      FootballMatchPeriodType,
    )
  }

  /**
   * An arrow function, since the switch gets it without its object. The choice comes first because
   * `showRows` reads the chosen value back.
   */
  readonly chooseCompany = (company: FootballEventOddsCompanyType): void => {
    this.company.choose(company)
    this.showRows([])
  }

  readonly choosePeriod = (period: FootballMatchPeriodType): void => {
    this.period.choose(period)
    this.showRows([])
  }

  take(records: VqOddsRecords): void {
    this.records = records
    // Looks through the lists of every bookmaker in the reply, whatever is chosen, so a section
    // can be offered while its table is empty.
    const isOffered = records.odds.some(({ oddsList }) => oddsList.some(({ type }) => type === this.type))
    if (isOffered !== this.isOffered.value) this.isOffered.next(isOffered)
    // The choice hasn't changed since these rows were shown, so a price that differs from them has
    // really moved.
    this.showRows(this.rows.value)
  }

  /** `before` has the rows of the last reply for the same choice. Rows of another choice must not count as changes. */
  private showRows(before: readonly EventOddsModel[]): void {
    if (!this.records) return
    const { type, company, period, rows } = this
    const choice = {
      kind: OddsKind.IMMEDIATELY,
      type,
      company: company.chosen.value,
      period: period.chosen.value,
    }
    publishRows(rows, combineOdds(this.records, choice, before))
  }
}

/** How the odds on the match have changed. */
export class MatchOdds {
  readonly handicap: EventLineOdds
  readonly overUnder: EventLineOdds
  readonly cornerHandicap = noRows()
  readonly cornerTotal = noRows()

  constructor(storage: IStorage) {
    this.handicap = new EventLineOdds(storage, OddsType.ASIAN, 'LetGoal')
    this.overUnder = new EventLineOdds(storage, OddsType.OU, 'OverUnder')
  }

  /** Takes the odds from a reply. What the reply lacks stays as it is. */
  take({ oddsRecords, cornerOdds }: Pick<VqAirLiveFull, 'oddsRecords' | 'cornerOdds'>): void {
    // Both lines get the same records, and each picks the lists of its own type.
    if (oddsRecords) {
      this.handicap.take(oddsRecords)
      this.overUnder.take(oddsRecords)
    }
    if (cornerOdds) {
      this.takeCorners(cornerOdds, OddsType.ASIAN, this.cornerHandicap)
      this.takeCorners(cornerOdds, OddsType.OU, this.cornerTotal)
    }
  }

  private takeCorners(records: VqOddsRecords, type: OddsType, rows: Rows): void {
    // This choice never changes, so the rows shown before can always be compared with the new
    // ones, unlike in `EventLineOdds`.
    const choice = {
      kind: OddsKind.CORNER,
      type,
      company: FootballEventOddsCompanyType.bet365,
      period: FootballMatchPeriodType.full,
    }
    publishRows(rows, combineOdds(records, choice, rows.value))
  }
}
