import type { ComponentType } from 'react'

export type HomeTab = 'recommend' | 'follow' | 'bought' | 'rank'

/** What the tabs show, in their order: each a `lazyScreen`, which stays built once it was shown. */
export const homeTabs: Readonly<Partial<Record<HomeTab, ComponentType>>> = {}
