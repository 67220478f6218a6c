export function getWalletTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    dialogBackgroundColor: choose(0xfffafaf9, 0xff1b1b1a),
    vipPlanSelectedColor: choose(0xffffe7db, 0xff2c1d1d),
    vipPlanColor: choose(0xfffff7e0, 0xff2a2002),
    vipPlanBorderColor: choose(0xfffdeece, 0xff424242),
    vipUnlockCardColor: choose(0xfffffaf6, 0xff0b0b0b),
    aiPredictTagColor: choose(0xfff7faff, 0xff282b2f),
  }
}
