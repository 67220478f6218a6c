/*
 * Types the plugin of `lazy_descriptors.mjs` for TypeScript; `onFirstUse` has no declaration here.
 */
import type { Plugin } from 'vite'

export function lazyDescriptors(): Plugin
