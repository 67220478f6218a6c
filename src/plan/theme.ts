/** Colours that only the plans use. Each row begins with one of them. */
export const getPlanTheme = (isDarkMode = false) => ({
  onSalePlanColor: isDarkMode ? 0xff282b2f : 0xfff7faff,
  historyPlanColor: isDarkMode ? 0xff202020 : 0xfff9f9f9,
})
