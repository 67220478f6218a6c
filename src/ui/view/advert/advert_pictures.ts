import type { AdvertListModel } from '#/core/contract/advert_model.ts'
import { ValueSubject } from '#/framework/vq/subject.ts'

/** Held here, or the browser might forget a picture and ask for it anew when it is drawn. */
const pictures = new Map<string, HTMLImageElement>()

/** The addresses of the pictures that are there, so that an advert has its whole height from the first moment. */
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

/** Before the pages that show them: an advert that comes after its page has to wait until nobody looks. */
export function loadAdvertPictures(adverts: AdvertListModel): void {
  for (const { imageUrl } of Object.values(adverts).flat()) if (imageUrl) loadPicture(imageUrl)
}
