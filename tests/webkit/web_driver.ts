import { type ChildProcess, spawn } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:net'
import { setTimeout } from 'node:timers/promises'

/** If the browser hasn't started by then, something is wrong with it. */
const startMs = 30_000
const size = { width: 390, height: 844 }

async function findFreePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const { port } = server.address() as { port: number }
  server.close()
  return port
}

type Find<Argument> = (argument: Argument) => Element | undefined

/** WebKit with a window of the size of a phone, driven by the WebDriver protocol of the W3C. */
export class WebDriver {
  private readonly programs: ChildProcess[] = []
  private session = ''
  private lastRun = 0

  /**
   * @param features switches features of WebKit on or off, for example "-ScrollDrivenAnimations".
   * @returns false if this version of WebKit has no such switch.
   */
  async start(features: string): Promise<boolean> {
    const deadline = AbortSignal.timeout(startMs)
    const run = (program: string, args: readonly string[], env = process.env) => {
      const started = spawn(program, args, { env, stdio: ['ignore', 'pipe', 'pipe'] })
      this.programs.push(started)
      return started
    }
    const screen = run('Xvfb', [
      '-displayfd',
      '1',
      '-screen',
      '0',
      `${size.width}x${size.height}x24`,
      '-nolisten',
      'tcp',
    ])
    const [display] = await once(screen.stdout!, 'data', { signal: deadline })
    const driver = `http://127.0.0.1:${await findFreePort()}`
    const { stderr } = run('WebKitWebDriver', [`--port=${new URL(driver).port}`], {
      ...process.env,
      DISPLAY: `:${String(display).trim()}`,
      GDK_BACKEND: 'x11',
      TZ: 'Asia/Shanghai',
    })
    while (!(await fetch(`${driver}/status`).catch(() => undefined))) {
      await setTimeout(100, undefined, { signal: deadline })
    }
    this.session = `${driver}/session`
    const args = ['--automation', '--full-screen', `--features=${features}`]
    const capabilities = {
      alwaysMatch: { browserName: 'MiniBrowser', 'webkitgtk:browserOptions': { args } },
    }
    // The browser then ends, but its driver still waits for it.
    const refusal = new Promise<undefined>((resolve) => {
      stderr!.on('data', (text) => /Feature .* is not available/.test(text) && resolve(undefined))
    })
    const started = await Promise.race([this.send('', { capabilities }, deadline), refusal])
    if (!started) return false
    this.session += `/${started.sessionId}`
    await this.send('/window/rect', size)
    return true
  }

  async stop(): Promise<void> {
    // This closes the browser.
    await fetch(this.session, { method: 'DELETE' }).catch(() => {})
    for (const program of this.programs) program.kill()
  }

  open(address: string): Promise<void> {
    return this.send('/url', { url: address })
  }

  /** The browser's own "back" would skip pages that have opened without a tap. */
  goBack(): Promise<void> {
    return this.evaluate(() => history.back())
  }

  async evaluate<Result, Argument>(
    run: (argument: Argument) => Result,
    argument?: Argument,
  ): Promise<Result> {
    // As a message, `undefined` would become null.
    const args = argument === undefined ? [] : [argument]
    const number = ++this.lastRun
    // The page keeps the result, so that asking again doesn't run the function twice.
    const script = `if (globalThis.ran?.number !== ${number})
      globalThis.ran = { number: ${number}, result: (${run})(...arguments) }
      return ran.result`
    const ask = () => this.send('/execute/sync', { script, args })
    try {
      return await ask()
    } catch (error) {
      // This happens now and then on a busy machine.
      if (!String(error).includes('Could not parse script result')) throw error
      return ask()
    }
  }

  /** Taps the element that `find` returns. */
  async tap<Argument>(find: Find<Argument>, argument: Argument): Promise<void> {
    await this.send(`${await this.find(find, argument)}/click`, {})
  }

  async type<Argument>(find: Find<Argument>, argument: Argument, text: string): Promise<void> {
    await this.send(`${await this.find(find, argument)}/value`, { text })
  }

  async takePicture(): Promise<Buffer> {
    const reply = await fetch(`${this.session}/screenshot`)
    const { value } = await reply.json()
    return Buffer.from(value, 'base64')
  }

  private async find<Argument>(find: Find<Argument>, argument: Argument): Promise<string> {
    const element = await this.evaluate(find, argument)
    if (!element) throw new Error(`Nothing was found by ${find}`)
    // An element comes as an object with its id under a name from the protocol.
    return `/element/${Object.values(element)[0]}`
  }

  private async send(path: string, body: object, signal?: AbortSignal) {
    const reply = await fetch(this.session + path, { method: 'POST', body: JSON.stringify(body), signal })
    const { value } = await reply.json()
    if (!reply.ok) throw new Error(`${path}: ${value.error}. ${value.message}`)
    return value
  }
}
