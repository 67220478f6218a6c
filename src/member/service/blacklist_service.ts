/*
 * Keeps one observable list of blocked targets for each kind, backed by a database. A single read
 * fills all the lists, and each change waits for that read, shows its result at once and then
 * stores it. Changes pass through one lock, so they apply in call order.
 */
import type { BlacklistModel, IBlacklistService } from '#/core/contract/blacklist_service.ts'
import type { IBallDAO } from '#/core/contract/blacklist_store.ts'
import { WriteLock } from '#/core/sqlite/write_lock.ts'
import { protectData } from '#/core/storage/protect_data.ts'
import { BlacklistTargetType } from '#/core/type/blacklist_target_type.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

type Blacklist = readonly BlacklistModel[]

const { prospectUser, ballPubUser, ballPub } = BlacklistTargetType

export class BlacklistService implements IBlacklistService {
  private readonly dao: IBallDAO
  /**
   * Holds a subject for each kind from the start, without a value until the read is done. A new
   * kind has to be added here, because the lookup in blacklists relies on finding it.
   */
  private readonly subjects = new Map(
    [prospectUser, ballPubUser, ballPub].map((type) => [type, new ValueSubject<Blacklist>()]),
  )
  /** Changes run one after the other. Otherwise, taking back a failed change could undo the next one. */
  private readonly changes = new WriteLock()
  /**
   * The running or finished read, shared by all callers. It is undefined before the first read and
   * after a failed one.
   */
  private loading: Promise<void> | undefined

  constructor(dao: IBallDAO) {
    this.dao = dao
    // A failure is ignored here. Callers that need the list load it again, and get the failure then.
    this.load().catch(() => {})
  }

  blacklists(type: BlacklistTargetType): ValueSubject<Blacklist> {
    return this.subjects.get(type)!
  }

  load(): Promise<void> {
    this.loading ??= this.read().catch((error) => {
      // Forgets the failed read, so that the next call tries again instead of getting the old
      // error.
      this.loading = undefined
      throw error
    })
    return this.loading
  }

  addBlacklist(type: BlacklistTargetType, model: BlacklistModel): Promise<void> {
    // Built before waiting for the lock, so createTime is the moment of the call, not of the
    // insert.
    const row = {
      targetType: type,
      targetId: model.id,
      targetName: model.name,
      targetAvatar: model.avatar,
      createTime: Date.now(),
    }
    return this.change(
      type,
      (list) => [model, ...list.filter(({ id }) => id !== model.id)],
      async () => {
        await this.dao.insertBlacklist(row)
        // Reached only if the insert succeeded. Removing an entry doesn't call it.
        protectData()
      },
    )
  }

  removeBlacklist(type: BlacklistTargetType, targetId: number): Promise<void> {
    return this.change(
      type,
      (list) => list.filter(({ id }) => id !== targetId),
      () => this.dao.deleteBlacklist(targetId, type),
    )
  }

  private async read(): Promise<void> {
    const rows = await this.dao.getBlacklists()
    // Goes through the kinds, not the rows, so a kind without rows gets an empty list and no
    // longer counts as unknown.
    for (const [type, subject] of this.subjects) {
      const ofType = rows.filter(({ targetType }) => targetType === type)
      subject.next(
        ofType.map(({ targetId, targetName, targetAvatar }) => ({
          id: targetId,
          name: targetName,
          avatar: targetAvatar,
        })),
      )
    }
  }

  private change(
    type: BlacklistTargetType,
    edit: (list: Blacklist) => Blacklist,
    store: () => Promise<void>,
  ): Promise<void> {
    const subject = this.blacklists(type)
    return this.changes.run(async () => {
      // Has to finish before the edit, or a late read would overwrite the edited list. If it
      // fails, the change is rejected with nothing edited or stored.
      await this.load()
      const before = subject.value ?? []
      subject.next(edit(before))
      try {
        await store()
      } catch (error) {
        // Puts back the whole earlier list. This fits because the lock lets no other change in
        // between.
        subject.next(before)
        throw error
      }
    })
  }
}
