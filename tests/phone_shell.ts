import { readdirSync, readFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import type { Page } from '@playwright/test'

/** The address at which the shell of an Android phone shows the app. */
const appOrigin = 'https://localhost'

type Options = Readonly<Record<string, string>>

/** A call of a plugin by the page. */
interface Call {
  readonly callbackId: string
  readonly pluginId: string
  readonly methodName: string
  readonly options: Options
}

/** The native code of a package. Others lie in its folder if it depends on older copies of them. */
const nativeCode = /^(android|capacitor)\/src\/main\/.*\.(java|kt)$/

/** Describes the plugins of a package to the page in the shell's own format. */
function pluginsIn(packageName: string) {
  const folder = join('node_modules', packageName)
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  return files
    .filter((file) => nativeCode.test(file))
    .map((file) => readFileSync(join(folder, file), 'utf8'))
    .filter((source) => /^@CapacitorPlugin/m.test(source))
    .map((source) => {
      const name = /^@CapacitorPlugin\(\s*name = "(\w+)"/m.exec(source) ?? /^public class (\w+)/m.exec(source)
      const methods = [...source.matchAll(/@PluginMethod(\(.*\))?\s+(?:public void|fun) (\w+)/g)]
      return {
        name: name![1]!,
        methods: [
          { name: 'addListener' },
          { name: 'removeListener' },
          ...methods.map(([, returned = '', method]) => ({
            name: method!,
            rtype: returned.includes('CALLBACK') ? 'callback' : 'promise',
          })),
        ],
      }
    })
}

const { version, dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))

function installedPlugins() {
  const packages = Object.keys(dependencies).filter((name) => name.includes('capacitor'))
  return ['@capacitor/android', ...packages].flatMap(pluginsIn)
}

/** Sends a request in place of the shell's HTTP client, and returns the reply in its format. */
async function request({ url, method, headers, data }: Options, world: string) {
  const reply = await fetch(url!, {
    method,
    headers: { ...(headers as unknown as Record<string, string>), 'x-world': world },
    body: data && Buffer.from(data, 'base64'),
  })
  if (method === 'HEAD' && !reply.ok) throw new Error('java.io.FileNotFoundException')
  const body = Buffer.from(await reply.arrayBuffer())
  const isJson = reply.headers.get('content-type')?.includes('application/json')
  return {
    status: reply.status,
    error: !reply.ok,
    headers: Object.fromEntries(reply.headers),
    data: isJson ? JSON.parse(String(body)) : body.toString(reply.ok ? 'base64' : 'utf8'),
  }
}

/**
 * Opens the app as in the shell of an Android phone that has all of the app's plugins and none of a vendor's SDKs.
 * `servers` is the address of the local servers.
 */
export async function openInShell(page: Page, servers: string, world: string) {
  const preferences = new Map<string, string>()
  const vault = new Map<string, string>()
  const listeners: { readonly callbackId: string; readonly event: string }[] = []
  /** What the phone has done for the app, in order. */
  const done: string[] = []
  const note =
    (what: string, answer?: object) =>
    (options: Options): object | undefined => {
      done.push([what, ...Object.values(options)].join(' '))
      return answer
    }
  const nativeHalves: Record<string, (options: Options) => unknown> = {
    'App.getInfo': () => ({ name: 'Kairon', id: 'example.kairon.app', version, build: '10000' }),
    'App.minimizeApp': note('minimise'),
    'App.exitApp': note('exit'),
    'AppLauncher.openUrl': note('open', { completed: true }),
    'CapacitorHttp.request': (options) => request(options, world),
    'Device.getId': () => ({ identifier: 'phone-1' }),
    'Device.getInfo': () => ({ model: 'P1', osVersion: '15', androidSDKVersion: 35 }),
    'Haptics.vibrate': () => {},
    'KeepAwake.keepAwake': () => {},
    'Preferences.get': ({ key }) => ({ value: preferences.get(key!) ?? null }),
    'Preferences.keys': () => ({ keys: [...preferences.keys()] }),
    'Preferences.remove': ({ key }) => void preferences.delete(key!),
    'Preferences.set': ({ key, value }) => void preferences.set(key!, value!),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: vault.get(prefixedKey!) ?? null }),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) => ({ success: vault.delete(prefixedKey!) }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => void vault.set(prefixedKey!, data!),
    'Share.share': note('share'),
    'SystemBars.setStyle': () => {},
    'Toast.show': note('toast'),
  }

  await page.exposeFunction('callShell', async (text: string) => {
    const { callbackId, pluginId, methodName, options } = JSON.parse(text) as Call
    if (methodName === 'addListener') {
      listeners.push({ callbackId, event: `${pluginId}.${options.eventName}` })
      return undefined
    }
    const half = nativeHalves[`${pluginId}.${methodName}`]
    try {
      if (!half) throw new Error(`The phone of this test has no ${pluginId}.${methodName}`)
      return JSON.stringify({ callbackId, success: true, data: (await half(options)) ?? {} })
    } catch (error) {
      return JSON.stringify({ callbackId, success: false, error: { message: String(error) } })
    }
  })
  const bridge = readFileSync(
    'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
    'utf8',
  )
  await page.addInitScript(`if (location.origin === '${appOrigin}') {
    window.androidBridge = {
      postMessage: async (text) => {
        const data = await callShell(text)
        if (data) androidBridge.onmessage({ data })
      },
    }
    // An Android web view has neither of these.
    delete window.Notification
    delete window.BarcodeDetector
    window.Capacitor = { Plugins: {}, PluginHeaders: ${JSON.stringify(installedPlugins())} }
    ${bridge}
  }`)

  await page.route(`${appOrigin}/**`, (route) => {
    const { pathname } = new URL(route.request().url())
    const path = extname(pathname) ? `dist${pathname}` : 'dist/index.html'
    if (extname(path) !== '.js') return route.fulfill({ path })
    // The build looks for the servers at the app's own address. The shell has no servers there.
    const body = readFileSync(path, 'utf8')
      .replaceAll('/{type}', `${servers}/{type}`)
      .replaceAll('/oss/servers.bin', `${servers}/oss/servers.bin`)
    return route.fulfill({ contentType: 'text/javascript', body })
  })
  await page.context().grantPermissions(['local-network-access'])
  await page.goto(`${appOrigin}/`)

  return {
    done,
    /** Lets the app hear an event of a plugin, such as "App.pause". */
    async tell(event: string, data: object = {}) {
      for (const { callbackId } of listeners.filter((it) => it.event === event)) {
        const message = JSON.stringify({ callbackId, success: true, save: true, data })
        await page.evaluate(`androidBridge.onmessage({ data: ${JSON.stringify(message)} })`)
      }
    },
  }
}
