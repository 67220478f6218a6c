import { start } from '#/app/app_base/start.tsx'

// Without `await`: the modules that `start` loads import this one, and would wait for it to finish.
void start(document.getElementById('app')!)
