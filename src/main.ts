import { start } from '#/app/app_base/start.tsx'

await start(document.getElementById('app')!)
