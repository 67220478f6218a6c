/**
 * The user's choice between light and dark mode. "system" follows the phone. The phone stores the index in this list,
 * so the order must not change.
 */
export const themeModes = ['system', 'light', 'dark'] as const

export type ThemeMode = (typeof themeModes)[number]
