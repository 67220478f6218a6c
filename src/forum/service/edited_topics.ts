import { serviceKey } from '#/framework/vq/object_container.ts'
import type { EventSubject } from '#/framework/vq/subject.ts'

/**
 * Emits the id of each topic that its author has just changed. Such a topic is reviewed again, but the author's lists
 * would still show it as passed.
 */
export const IEditedTopics = serviceKey<EventSubject<number>>('forum.IEditedTopics')
