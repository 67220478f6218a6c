import { start } from '#/app/app_base/start.tsx'

// Not awaited: the screens that load later import this file's chunk and would wait for it for ever.
void start(document.getElementById('app')!)
