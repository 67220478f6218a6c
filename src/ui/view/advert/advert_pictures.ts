import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

/**
 * The loaded pictures. Without these references the browser might drop a picture, and load it again when it is drawn.
 */
const pictures = new Map<string, HTMLImageElement>()

/**
 * The addresses of the loaded pictures. An advert only appears with a loaded picture, so that it has its full height at
 * once.
 */
export const loadedPictures = new ValueSubject<ReadonlySet<string>>(new Set())

export function loadPicture(address: string): void {
  if (pictures.has(address)) return
  const picture = new Image()
  pictures.set(address, picture)
  picture.onload = () => loadedPictures.next(new Set(loadedPictures.value).add(address))
  picture.onerror = () => pictures.delete(address)
  picture.fetchPriority = 'low'
  picture.src = address
}

/**
 * Loads the pictures before the pages that show them. An advert that comes later than its page has to wait until nobody
 * looks at its place.
 */
export function loadAdvertPictures(adverts: AdvertListModel): void {
  for (const { imageUrl } of Object.values(adverts).flat()) if (imageUrl) loadPicture(imageUrl)
}
