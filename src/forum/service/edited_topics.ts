import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

/** The ids of topics that their author has just changed. They are checked anew, and his lists would still call them passed. */
export const IEditedTopics = serviceKey<EventSubject<number>>('forum.IEditedTopics')
