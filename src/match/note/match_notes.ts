import { type ICurrentUserService, laterUserIds } from '#/core/contract/current_user_service.ts'
import type { ITimeService } from '#/core/contract/time_service.ts'
import type { ILogger } from '#/framework/vq/logger.ts'
import { serviceKey } from '#/framework/vq/object_container.ts'
import { EventSubject } from '#/framework/vq/subject.ts'
import { SerialQueue } from '#/match/follow/serial_queue.ts'
import type { NoteModel } from '#/match/note/note_model.ts'
import type { MatchDAO, StoredMatch, StoredNote } from '#/match/store/match_store.ts'
import type { TabsPort } from '#/platform/tabs.ts'

/** The servers tell the time in whole seconds, but they date a received note more exactly. */
const serverClockStepMs = 1000

/** A note with its author. `userId` is `undefined` if nobody was logged in. */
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
    | 'getMatchesByIds'
    | 'insertDeletionList'
  >
  currentUser: ICurrentUserService
  /**
   * The clock of the servers, which is right even if the phone's clock is slow. Of two versions of a note, the one with
   * the later time wins.
   */
  timeService: Pick<ITimeService, 'now'>
  logger: ILogger
  tabs: TabsPort
  /** The topic of the messages between browser tabs about this sport's notes. */
  tabsTopic: string
}

/**
 * Keeps the notes on the matches of one sport. The phone stores the notes of all its users and shows each user only
 * their own.
 */
export class MatchNotes {
  /** Emits each note that the user changes. The text of a deleted note is empty. */
  readonly changed = new EventSubject<NoteModel>()
  /**
   * Emits the notes that were stored from this browser tab, so that they are sent to the cloud. Other tabs send their
   * own.
   */
  readonly written = new EventSubject<WrittenNote>()
  /**
   * Emits when any note may have changed, so that all must be read again. `isOtherUser` means that the user has
   * changed.
   */
  readonly replaced = new EventSubject<{ isOtherUser: boolean }>()
  /** Emits the error if a note could not be stored or deleted. */
  readonly failed = new EventSubject<unknown>()
  private readonly options: MatchNotesOptions
  private readonly turns = new SerialQueue()

  constructor(options: MatchNotesOptions) {
    this.options = options
    const { currentUser, tabs, tabsTopic } = options
    laterUserIds(currentUser).subscribe(() => this.replaced.next({ isOtherUser: true }))
    tabs.onMessage(tabsTopic, (message) => this.takeFromOtherTab(message as WrittenNote | undefined))
  }

  /** Returns the notes on these matches, or `undefined` if they can't be read. */
  async read(matchIds: readonly number[]): Promise<NoteModel[] | undefined> {
    const { userId } = this
    try {
      const notes = await this.readStored(userId, matchIds)
      // Another user may have logged in meanwhile.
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
      // Show the note before it is stored. If storing fails, the user still sees the text and needn't type it again.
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
      // The cloud has notes only on followed matches. It must hear of the deletion even if the app ends now.
      if (userId !== undefined && (await dao.getMatchesByIds([scheduleId])).length > 0)
        await dao.insertDeletionList([{ userId, scheduleId, isNote: true }])
      await dao.deleteNoteList(stored.flatMap(({ id }) => id ?? []))
      const none = { scheduleId, text: '', userId }
      this.show(none)
      this.tell(none)
    })
  }

  /**
   * Stores notes from the user's cloud, except where the phone has a newer one. `comparedIds` are the matches that had
   * a note when the cloud was asked. If such a note is missing now, the user has deleted it meanwhile, and it stays
   * deleted. An empty text means that the user has deleted the note on another phone.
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
      const wanted = received.filter(isWanted)
      const deleted = wanted.flatMap(({ scheduleId, text }) =>
        text ? [] : (stored.get(scheduleId)?.id ?? []),
      )
      await dao.deleteNoteList(deleted)
      await dao.insertOrReplaceNoteList(
        wanted.filter(({ text }) => text).map((note) => ({ ...note, userId })),
      )
    })
  }

  /**
   * Call this after a note was sent to the cloud. The cloud dates the note by its arrival. What the user has typed
   * meanwhile would count as older, and the next sync would replace it. So the stored note gets a later time.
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

  /**
   * Call this when the user's cloud has deleted the matches of these notes. They stay on this phone, but lose their time:
   * whatever the cloud gets later is newer.
   */
  async markOld(notes: readonly StoredNote[]): Promise<void> {
    const { dao } = this.options
    const times = new Map(notes.map(({ id, updateTime }) => [id, updateTime?.getTime()]))
    await this.turns.run(async () => {
      const ids = notes.map(({ scheduleId }) => scheduleId)
      const stored = await dao.getNotesByScheduleIds(ids, notes[0]?.userId)
      // The user may have changed a note meanwhile.
      const unchanged = stored.filter(({ id, updateTime }) => updateTime?.getTime() === times.get(id))
      await dao.insertOrReplaceNoteList(unchanged.map((note) => ({ ...note, updateTime: undefined })))
    })
  }

  /**
   * Call this for matches on which the user's cloud has no note, with the times of its versions. Returns those on which
   * the phone has one that must be uploaded. Old notes stay here. The others become newer than the cloud's version, so
   * that the next sync finds them if this one fails. They don't become newer than what another phone has written since
   * and couldn't send yet.
   */
  async offer(userId: number, cloudTimes: ReadonlyMap<number, Date>): Promise<number[]> {
    const { dao } = this.options
    return this.turns.run(async () => {
      const stored = await dao.getNotesByScheduleIds([...cloudTimes.keys()], userId)
      const offered = stored.flatMap((note): StoredNote[] => {
        if (!note.updateTime) return []
        const earliestMs = cloudTimes.get(note.scheduleId)!.getTime() + 1
        return [{ ...note, updateTime: new Date(Math.max(note.updateTime.getTime(), earliestMs)) }]
      })
      await dao.insertOrReplaceNoteList(offered)
      return offered.map(({ scheduleId }) => scheduleId)
    })
  }

  /** Call this when any note may have changed, for example after a sync. */
  tellOfCloud(): void {
    this.options.tabs.tell(this.options.tabsTopic)
    this.replaced.next({ isOtherUser: false })
  }

  /**
   * Gives the notes of the user `from` to the users that `authorOf` names. If the new author already has a note on the
   * match, that one stays. Notes whose author can't be found keep `unknownAuthor` and are shown to nobody.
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

  /**
   * The current time, but always later than the note's last change. The phone's clock may be slow, which the phone
   * learns only from the first reply of a server.
   */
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

  /** Every letter that the user types stores the note once more. The writes take turns, so that the last one wins. */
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
