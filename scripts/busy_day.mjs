// A football feed like that of the busiest Saturday.

const matchCount = 1000
const runningCount = 300
const changesPerPoll = 100
const leagueCount = 20
const minuteMs = 60_000

const random = (count) => Math.floor(Math.random() * count)
/** Writes a time in Beijing, such as "20240511193000". */
const timeText = (ms) => new Date(ms + 480 * minuteMs).toISOString().replace(/\D/g, '').slice(0, 14)

const record = (length, separator, fields) =>
  Array.from({ length }, (_, index) => fields[index] ?? '').join(separator)

export function createBusyDay() {
  const start = Date.now()
  const matches = Array.from({ length: matchCount }, (_, index) => ({
    id: 2_500_001 + index,
    isRunning: index < runningCount,
    time: timeText(start + (index - runningCount) * minuteMs),
    halfStart: timeText(start - (index % 40) * minuteMs),
    goals: [index % 3, index % 2],
    corners: [index % 7, index % 5],
  }))
  const leagues = Array.from({ length: leagueCount }, (_, index) =>
    record(8, '^', [`联赛${index + 1}`, index + 1, 1, `联赛${index + 1}`, 1, '英格兰', 1, '#0066FF']),
  )

  const matchRecord = ({ id, isRunning, time, halfStart, goals, corners }) =>
    record(54, '^', {
      0: id,
      1: (id % leagueCount) + 1,
      2: isRunning ? 3 : 0,
      3: time,
      4: isRunning ? halfStart : '',
      5: `主队${id % 1000}`,
      6: `客队${id % 1000}`,
      7: goals[0],
      8: goals[1],
      9: 0,
      10: 0,
      11: 0,
      12: 0,
      13: 1,
      14: 0,
      15: -0.5,
      18: 1,
      19: (id % 20) + 1,
      20: (id % 18) + 1,
      25: corners[0],
      26: corners[1],
      27: 1,
      53: '100',
    })
  const changeRecord = ({ id, time, halfStart, goals, corners }) =>
    record(22, '^', [id, 3, time, halfStart, ...goals, 0, 0, 0, 0, 1, 0, 0, '', ...corners, 1])

  return {
    list: () => `${leagues.join('!')}$$${matches.map(matchRecord).join('!')}`,
    /** One in ten changes is a goal, the others are corners. */
    changes() {
      const changed = Array.from({ length: changesPerPoll }, () => matches[random(runningCount)])
      for (const match of changed) match[random(10) === 0 ? 'goals' : 'corners'][random(2)]++
      return changed.map(changeRecord).join('!')
    },
    odds: () =>
      `<c>${matches.map(({ id }) => `<m>${record(17, ',', [id, 3, -0.5, 0.92, 0.98, 0, 1.85, 3.4, 4.2, 0, 2.5, 0.9, 1, '', 0, 0, 0])}</m>`).join('')}</c>`,
  }
}
