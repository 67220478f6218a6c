import type { InstallEvent, UpdateInstallerPort } from '#/platform/update_installer.ts'

/** Downloads the update like a phone. A browser can't install it, so this only asks the user whether to. */
export function updateInstallerInBrowser(): UpdateInstallerPort {
  let running: AbortController | undefined

  async function download(url: string, signal: AbortSignal, onPercent: (percent: number) => void) {
    const reply = await fetch(url, { signal })
    if (!reply.ok || !reply.body) throw new Error(`The package answers ${reply.status}`)
    const size = Number(reply.headers.get('content-length'))
    let received = 0
    for (const reader = reply.body.getReader(); ; ) {
      const { done, value } = await reader.read()
      if (done) return
      received += value.length
      if (size > 0) onPercent(Math.floor((received * 100) / size))
    }
  }

  async function run(update: { url: string; fileName: string }, hear: (event: InstallEvent) => void) {
    const { signal } = running!
    hear({ status: 'downloading', value: '0' })
    try {
      await download(update.url, signal, (percent) => hear({ status: 'downloading', value: String(percent) }))
    } catch {
      hear({ status: signal.aborted ? 'cancelled' : 'downloadFailed' })
      return
    }
    hear({ status: 'installing' })
    const { askPerson, element, say } = await import('#/platform/browser/system_sheet.ts')
    const isInstalled = await askPerson(
      say('Install this update?', '安装此更新？'),
      [element('p', { className: 'quiet', textContent: update.fileName })],
      [
        { text: say('Install', '安装'), answer: () => true },
        { text: say('Cancel', '取消'), answer: () => false },
      ],
    )
    hear({ status: isInstalled ? 'installationDone' : 'installationFailed' })
  }

  return {
    async install(update, hear) {
      if (running) {
        hear({ status: 'alreadyRunning' })
        return
      }
      running = new AbortController()
      void run(update, hear).finally(() => {
        running = undefined
      })
    },
    cancel: async () => running?.abort(),
  }
}
