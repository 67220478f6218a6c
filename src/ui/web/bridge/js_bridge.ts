import { isOwnServer } from '#/core/http/server_url.ts'
import { fields, text } from '#/core/json/read_json.ts'
import { ILogger } from '#/framework/vq/logger.ts'
import { Ioc } from '#/framework/vq/object_container.ts'
import { maskSecrets } from '#/framework/vq_http/mask.ts'
import type { MessageSender } from '#/platform/web_view.ts'
import { BallWeb } from '#/ui/web/ball_web.ts'
import { type CallingPage, coveringMethods, openMethods, ownMethods } from '#/ui/web/bridge/methods.ts'

/** The name of a function in the page, which may belong to an object. Anything else could run as a script. */
const functionName = /^[a-z_$][\w$]*(\.[a-z_$][\w$]*)*$/i

/** Whether a page may do things in the user's name, and decide how the user leaves it. */
export function isTrusted(url: string): boolean {
  if (isOwnServer(url)) return true
  if (!URL.canParse(url)) return false
  const { protocol, hostname } = new URL(url)
  return protocol === 'https:' && BallWeb.trustedHosts.includes(hostname)
}

/**
 * Carries out a call from a web page, {method, params, callback}, and passes the answer to its callback. Foreign pages,
 * which adverts and links open, can only call harmless methods. Frames inside a page can call nothing.
 */
export async function executeMethodWithJsBridge(
  page: CallingPage & { readonly runJavaScript: (script: string) => Promise<unknown> },
  message: string,
  sender: MessageSender,
): Promise<void> {
  const logger = Ioc.getRequired(ILogger)
  try {
    const request = fields(JSON.parse(message))
    const name = text(request.method)
    const { params, callback } = request
    const call = maskSecrets(
      `JsBridge{method: ${name}, params: ${JSON.stringify(params)}, callback: ${callback}}`,
    )
    logger.d(`WebBloc - 收到jsBridge: \n${call}`)
    const isOpen = Object.hasOwn(openMethods, name)
    if (!isOpen && !Object.hasOwn(ownMethods, name)) {
      logger.e(`WebBloc - 不支持的JsBridge: \n${call}`)
      return
    }
    if (!sender.isMainFrame || !(isOpen || isTrusted(sender.url))) {
      logger.e(`WebBloc - ${maskSecrets(sender.url)} may not call \n${call}`)
      return
    }
    if (coveringMethods.includes(name) && !isTrusted(sender.url) && !page.bloc.takeTurnToCover()) return
    const method = (isOpen ? openMethods : ownMethods)[name]!
    const answer = await method(page, params)
    if (answer !== undefined && typeof callback === 'string' && functionName.test(callback)) {
      await page.runJavaScript(`${callback}(${JSON.stringify(answer)})`)
    }
  } catch (error) {
    logger.e('A call of a web page failed', error)
  }
}
