import { ValueSubject } from '#/framework/vq/subject.ts'

/** What the shared views have to know of the app; the shell keeps it up to date. */
export const BallView = {
  /** The user has paid for an app without adverts. */
  currentUserCloseAd: new ValueSubject<boolean | undefined>(),
}
