/** The user's choice between light and dark; "system" follows the phone. In the order of their stored numbers. */
export const themeModes = ['system', 'light', 'dark'] as const

export type ThemeMode = (typeof themeModes)[number]
