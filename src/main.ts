import { start } from '#/app/app_base/start.tsx'

/**
 * Whether the app is shown in a frame of itself. Web pages are shown in such frames, and one of them could open the app,
 * logged in as the user, and have them tap what they don't see.
 */
function isInOwnFrame(): boolean {
  try {
    return window !== window.top && window.top?.location.origin === location.origin
  } catch {
    // The browser tells nothing about pages of another origin.
    return false
  }
}

// Without `await`: the modules that `start` loads import this one, and would wait for it to finish.
if (!isInOwnFrame()) void start(document.getElementById('app')!)
