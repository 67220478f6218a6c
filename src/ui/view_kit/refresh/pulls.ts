import { EventSubject } from '#/framework/vq/subject.ts'

/** Tells when the user pulls a view to refresh it. A page can then renew what it shows outside of that view too. */
export const pulls = new EventSubject()
