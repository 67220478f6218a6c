import { FailureExt } from '#/core/http/failure_ext.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { gallery } from '#/platform/gallery.ts'
import type { WebView } from '#/platform/web_view.ts'
import { webTexts } from '#/ui/intl/web_texts.ts'

/** Puts a picture of the whole page, however long, into the phone's gallery, and gives the words that tell how it went. */
export async function saveScreenshot(view: WebView): Promise<string> {
  const { wpScreenshotSavedToGallery, wpScreenshotSaveFail } = currentTexts(webTexts)
  try {
    const png = await view.takePicture()
    if (!png) return wpScreenshotSaveFail
    const { isSuccess, errorMessage } = await gallery.save(png, `screenshot_${Date.now()}.png`)
    return isSuccess ? wpScreenshotSavedToGallery : (errorMessage ?? wpScreenshotSaveFail)
  } catch (error) {
    return FailureExt.explain(error, wpScreenshotSaveFail)!
  }
}
