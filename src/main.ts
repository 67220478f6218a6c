import { start } from '#/app/app_base/start.tsx'

// Not awaited: whatever it loads needs this module and would wait for its end.
void start(document.getElementById('app')!)
