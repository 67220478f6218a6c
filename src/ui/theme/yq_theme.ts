import {
  blueScale,
  greenScale,
  neutralScale,
  orangeScale,
  purpleScale,
  redScale,
  yellowScale,
} from '#/ui/theme/color_scales.ts'

/** The design tokens. Look here first for a colour. */
export function getYqTheme(isDarkMode = false) {
  const choose = (light: number, dark: number) => (isDarkMode ? dark : light)
  return {
    primary: 0xffe23f23,
    primaryBg: choose(0xfffff4f1, 0xff2c201d),
    primary2: 0xfff44336,
    primaryBg2: choose(0xfffff3f0, 0xff332522),
    primary3: 0xffea593a,
    primary4: 0xff5b1700,

    // Four levels of text, from the strongest to the weakest.
    text1: choose(neutralScale[95], neutralScale[30]),
    text2: choose(neutralScale[80], neutralScale[55]),
    text3: choose(neutralScale[65], neutralScale[70]),
    text4: choose(neutralScale[50], neutralScale[80]),

    bg1: choose(0xffffffff, neutralScale[95]),
    bg2: choose(neutralScale[10], neutralScale[90]),
    bg3: choose(neutralScale[15], neutralScale[85]),
    bg4: choose(neutralScale[10], 0xff000000),
    bg5: choose(neutralScale[5], 0xff000000),

    border1: choose(neutralScale[20], neutralScale[90]),
    border2: choose(neutralScale[30], neutralScale[85]),
    border3: choose(neutralScale[40], neutralScale[80]),

    special1: orangeScale[60],
    special2: redScale[60],
    special3: choose(neutralScale[10], neutralScale[90]),
    special4: purpleScale[10],

    // Colours for errors, warnings, successes and hints, each with a background.
    systemRed: choose(redScale[60], redScale[70]),
    systemRedBg: choose(redScale[3], redScale[97]),
    systemOrange: choose(orangeScale[60], orangeScale[70]),
    systemOrangeBg: choose(orangeScale[5], orangeScale[95]),
    systemGreen: greenScale[60],
    systemGreenBg: choose(greenScale[5], greenScale[95]),
    systemBlue: blueScale[60],
    systemBlueBg: choose(blueScale[3], blueScale[97]),

    other1: choose(neutralScale[20], neutralScale[90]),

    designRed: redScale[50],
    designOrange: orangeScale[60],
    designBlue: blueScale[60],
    designGreen: greenScale[50],
    designYellow: yellowScale[10],
  }
}
