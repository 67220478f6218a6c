import { FailureExt } from '#/core/http/failure_ext.ts'
import { currentTexts } from '#/core/intl/texts.ts'
import { gallery } from '#/platform/gallery.ts'
import type { WebView } from '#/platform/web_view.ts'
import { webTexts } from '#/ui/intl/web_texts.ts'

/**
 * Saves a picture of the whole page in the phone's gallery, however long the page is. Returns a message about the
 * result.
 */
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
