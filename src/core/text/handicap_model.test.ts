/*
 * Checks the names of handicap lines in each format and language, then the replacement of long
 * names. Each row pairs a model with an object from line to expected name.
 */
import { expect, test } from 'vitest'
import { AsianHandicapFormat, HandicapModel } from '#/core/text/handicap_model.ts'

/**
 * The factories can be taken off the class because they refer to HandicapModel by name and not
 * through this.
 */
const { asian, asianForCn, asianForHk, overUnder } = HandicapModel

test.each([
  [
    'by default',
    asian(),
    { '-1': '-1', '0': '0', '1': '1', '0.3': '0/0.5', '15.75': '15.5/16', '16': '16.0' },
  ],
  [
    'with both signs',
    asian({ format: AsianHandicapFormat.positiveNegative }),
    { '-0.75': '-0.5/1', '1': '+1' },
  ],
  ['with an asterisk', asian({ format: AsianHandicapFormat.asterisk }), { '-0.25': '*0/0.5', '1': '1' }],
  ['for goals in all', overUnder(), { '2.75': '2.5/3', '-2': '2' }],
  [
    'in short simplified Chinese',
    asianForCn(),
    {
      '-0.25': '受平/半',
      '0': '平手',
      '0.5': '让半球',
      '0.75': '让半/一',
      '1.25': '让一球/球半',
      '1.75': '让球半/两球',
      '2.25': '让两/两球半',
      '9.75': '让九球半/十',
      '10': '让十球',
      '-10.5': '受10.5',
      '11': '让11.0',
    },
  ],
  [
    'in full simplified Chinese',
    asianForCn({ isWithPlus: false, valueList: HandicapModel.cnValueList }),
    { '0.25': '平手/半球', '1': '一球', '2.75': '两球半/三球', '-3.25': '受三球/三球半' },
  ],
  ['in traditional Chinese', asianForHk(), { '1': '讓一球', '-1.75': '受球半/兩球', '2.25': '讓兩/兩球半' }],
  [
    'in full traditional Chinese',
    asian({ valueList: HandicapModel.hkValueList }),
    { '0.75': '半球/壹球', '1.25': '壹球/球半', '2': '兩球' },
  ],
])('A handicap line is named %s', (_way, model, names) => {
  // Object keys are texts, so they become numbers for nameFor and turn back into the same keys in
  // the result.
  const lines = Object.keys(names).map(Number)
  expect(Object.fromEntries(lines.map((line) => [line, model.nameFor(line)]))).toEqual(names)
  expect(model.nameFor(undefined)).toBe('')
})

test('A name too long for a narrow cell is replaced by a shorter one', () => {
  // A name counts as long if it has more than 5 characters without the slash: "9.5/10" has exactly
  // 5 and stays, "10/10.5" has 6 and gives way to entry 41, which is "10.25".
  const model = asian({
    secondaryValueList: HandicapModel.fractionalValueList.map((_name, i) => String(i / 4)),
  })
  expect([9.75, 10, 10.25].map((line) => model.nameFor(line))).toEqual(['9.5/10', '10', '10.25'])
})
