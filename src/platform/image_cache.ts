import { registerPlugin } from '@capacitor/core'
import { definePort } from '#/platform/port.ts'

export interface ImageCachePort {
  /** Begins to count the pictures that the page shows. */
  watch(): void
  /** The memory that all pictures shown since the last `clear` take. */
  readonly sizeBytes: number
  clear(): Promise<void>
}

/** Empties the web view's memory cache. */
interface ImageCachePlugin {
  clear(): Promise<void>
}

const bytesPerPixel = 4

/** Estimates the memory from the sizes of the pictures, because a web view doesn't tell it. */
class CountedImageCache implements ImageCachePort {
  private readonly sizes = new Map<string, number>()
  private readonly empty: () => Promise<void>

  constructor(empty: () => Promise<void>) {
    this.empty = empty
  }

  watch(): void {
    // The "load" event of a picture doesn't bubble, so the document only gets it while it is captured.
    document.addEventListener(
      'load',
      ({ target }) => {
        if (!(target instanceof HTMLImageElement)) return
        this.sizes.set(target.currentSrc, target.naturalWidth * target.naturalHeight * bytesPerPixel)
      },
      { capture: true },
    )
  }

  get sizeBytes(): number {
    let sum = 0
    for (const size of this.sizes.values()) sum += size
    return sum
  }

  async clear(): Promise<void> {
    await this.empty()
    this.sizes.clear()
  }
}

/** A page can't empty the browser's cache. It can only begin to count anew. */
const countedByPage = () => new CountedImageCache(async () => {})

export const imageCache = definePort<ImageCachePort>({
  name: 'imageCache',
  phone: () => {
    const plugin = registerPlugin<ImageCachePlugin>('ImageCache')
    return new CountedImageCache(() => plugin.clear())
  },
  browser: countedByPage,
  plugin: 'ImageCache',
  withoutPlugin: countedByPage,
})
