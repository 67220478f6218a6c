import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { MatchDAO, StoredMatch, StoredNote } from '#/match/store/match_store.ts'
import type { TabsPort } from '#/platform/tabs.ts'

/** The servers tell their time in whole seconds, but date what they take more exactly. */
const serverClockStepMs = 1000

/** Nobody's while nobody is logged in. */
export interface WrittenNote extends NoteModel {
  readonly userId: number | undefined
}

export interface MatchNotesOptions {
  dao: Pick<
    MatchDAO<StoredMatch>,
    | 'getNotesByScheduleIds'
    | 'getAllNotes'
    | 'insertOrReplaceNote'
    | 'insertOrReplaceNoteList'
    | 'deleteNoteList'
  >
  currentUser: ICurrentUserService
  /** The cloud's clock: where a note was written last, it has the later time, also on a phone that is slow. */
  timeService: Pick<ITimeService, 'now'>
  logger: ILogger
  tabs: TabsPort
  /** Under which the tabs of a browser tell each other of the sport's notes. */
  tabsTopic: string
}

/**
 * The notes on the matches of one sport. A note belongs to the user who wrote it: the phone keeps those of everybody,
 * and shows each his own.
 */
export class MatchNotes {
  /** A note that was deleted comes without a text. */
  readonly changed = new EventSubject<NoteModel>()
  /** The same without those that were written in another tab, which sends them to the cloud itself. */
  readonly written = new EventSubject<WrittenNote>()
  /** Any of them may be another one now, and is if another user has come. */
  readonly replaced = new EventSubject<{ isOtherUser: boolean }>()
  /** What the user has written or deleted could not be kept. */
  readonly failed = new EventSubject<unknown>()
  private readonly options: MatchNotesOptions
  private readonly turns = new SerialQueue()

  constructor(options: MatchNotesOptions) {
    this.options = options
    const { currentUser, tabs, tabsTopic } = options
    laterUserIds(currentUser).subscribe(() => this.replaced.next({ isOtherUser: true }))
    tabs.onMessage(tabsTopic, (message) => this.takeFromOtherTab(message as WrittenNote | undefined))
  }

  /** Of those matches that have one. Nothing when they can't be read. */
  async read(matchIds: readonly number[]): Promise<NoteModel[] | undefined> {
    const { userId } = this
    try {
      const notes = await this.readStored(userId, matchIds)
      // Meanwhile somebody else may have logged in.
      return userId === this.userId ? notes.map(toModel) : undefined
    } catch (error) {
      this.options.logger.e('The notes could not be read', error)
      return undefined
    }
  }

  readStored(userId: number | undefined, matchIds: readonly number[]): Promise<StoredNote[]> {
    return this.turns.run(() => this.options.dao.getNotesByScheduleIds(matchIds, userId))
  }

  async readAll(): Promise<NoteModel[]> {
    const { userId } = this
    const notes = await this.turns.run(() => this.options.dao.getAllNotes(userId))
    return notes.map(toModel)
  }

  async store({ scheduleId, text }: NoteModel): Promise<void> {
    const note = { scheduleId, text, userId: this.userId }
    await this.write(async () => {
      // Also what can't be kept stays on the screen: nobody likes to type it again.
      this.show(note)
      const { dao } = this.options
      const [former] = await dao.getNotesByScheduleIds([scheduleId], note.userId)
      await dao.insertOrReplaceNote({ ...note, updateTime: this.timeAfter(former) })
      this.tell(note)
    })
  }

  async delete(scheduleId: number): Promise<void> {
    const { userId } = this
    const { dao } = this.options
    await this.write(async () => {
      const stored = await dao.getNotesByScheduleIds([scheduleId], userId)
      if (stored.length === 0) return
      await dao.deleteNoteList(stored.flatMap(({ id }) => id ?? []))
      const none = { scheduleId, text: '', userId }
      this.show(none)
      this.tell(none)
    })
  }

  /**
   * Takes what the user's cloud has; a note that was written here later stays. `comparedIds` had one when the cloud was
   * asked: where it is missing now, it has been deleted since.
   */
  async takeFromCloud(
    userId: number,
    received: readonly StoredNote[],
    comparedIds: ReadonlySet<number>,
  ): Promise<void> {
    const { dao } = this.options
    await this.turns.run(async () => {
      const ids = received.map(({ scheduleId }) => scheduleId)
      const stored = new Map(
        (await dao.getNotesByScheduleIds(ids, userId)).map((note) => [note.scheduleId, note]),
      )
      const isWanted = ({ scheduleId, updateTime = new Date(0) }: StoredNote) => {
        const here = stored.get(scheduleId)
        return here ? (here.updateTime ?? updateTime) <= updateTime : !comparedIds.has(scheduleId)
      }
      await dao.insertOrReplaceNoteList(received.filter(isWanted).map((note) => ({ ...note, userId })))
    })
  }

  /**
   * The cloud, which may have taken the note, dates it by its arrival. What was typed on its way is older than that, and
   * the next comparison would replace it.
   */
  async renew({ scheduleId, userId }: StoredNote): Promise<void> {
    const { dao } = this.options
    await this.turns.run(async () => {
      const [note] = await dao.getNotesByScheduleIds([scheduleId], userId)
      if (!note) return
      const updateTime = new Date(this.timeAfter(note).getTime() + serverClockStepMs)
      await dao.insertOrReplaceNote({ ...note, updateTime })
    })
  }

  /** The cloud may have changed any of them. */
  tellOfCloud(): void {
    this.options.tabs.tell(this.options.tabsTopic)
    this.replaced.next({ isOtherUser: false })
  }

  /**
   * Makes others the authors of the notes of `from`, except of those on a match that the new author has a note on. What
   * nobody could be named for stays `unknownAuthor`'s, and is shown to nobody.
   */
  async handOver(
    from: number | undefined,
    authorOf: (note: StoredNote) => number | undefined,
  ): Promise<void> {
    const { dao } = this.options
    const work = this.turns.run(async () => {
      const notes = (await dao.getAllNotes(from)).map((note) => ({ ...note, userId: authorOf(note) }))
      const given = []
      for (const userId of new Set(notes.map((note) => note.userId))) {
        if (userId === from) continue
        const taken = new Set((await dao.getAllNotes(userId)).map(({ scheduleId }) => scheduleId))
        given.push(...notes.filter((note) => note.userId === userId && !taken.has(note.scheduleId)))
      }
      if (given.length === 0) return
      await dao.insertOrReplaceNoteList(given)
      this.replaced.next({ isOtherUser: false })
    })
    await work.catch((error) => this.options.logger.e('The notes could not be handed over', error))
  }

  private get userId(): number | undefined {
    return this.options.currentUser.user.value?.userId
  }

  /** Now, but later than the note was written: before its first reply a phone doesn't know that its clock is behind. */
  private timeAfter({ updateTime }: Partial<StoredNote> = {}): Date {
    const formerMs = updateTime?.getTime() ?? 0
    return new Date(Math.max(this.options.timeService.now().getTime(), formerMs + 1))
  }

  private tell(note: WrittenNote): void {
    this.written.next(note)
    this.options.tabs.tell(this.options.tabsTopic, note)
  }

  private takeFromOtherTab(note: WrittenNote | undefined): void {
    if (note) this.show(note)
    else this.replaced.next({ isOtherUser: false })
  }

  private show({ userId, scheduleId, text }: WrittenNote): void {
    if (userId === this.userId) this.changed.next({ scheduleId, text })
  }

  /** Each letter that is typed comes as a note of its own: the last one must win. */
  private async write(job: () => Promise<void>): Promise<void> {
    try {
      await this.turns.run(job)
    } catch (error) {
      this.options.logger.e('A note could not be written', error)
      this.failed.next(error)
    }
  }
}

const toModel = ({ scheduleId, text }: StoredNote): NoteModel => ({ scheduleId, text })

export const FootballMatchNotes = serviceKey<MatchNotes>('match.FootballMatchNotes')
export const BasketballMatchNotes = serviceKey<MatchNotes>('match.BasketballMatchNotes')
