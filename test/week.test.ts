/** The veteran stays for a week, through all stages of all contests and the end of activities, and looks at them. */
import { expect, test } from 'vitest';
import { DAY, HOUR, nextTime } from '../standin/server/clock.ts';
import { allControls, closeAnyView, openAnyView } from './support/anyView.ts';
import { enterGame, START } from './support/enterGame.ts';
import { shownNodes } from './support/finder.ts';
import { declared } from './support/registered.ts';

/** The windows whose contest has hours of its own. All others are opened once a day. */
const contests = [
  ...['RankMatchUi', 'OfficePostUi', 'KfSportsUi', 'LDLTFightPanel', 'TeamArenaUi', 'ZhengBaUi', 'ZhengBaMatchUi'],
  ...['GuildBattle', 'DefenseWorldUi', 'GuildYanWu', 'WangZuoWar', 'ThronePeakView', 'TeamZBbiSai'],
  ...['ThronePeakCourseView', 'TeamZBrongYao', 'TeamZBsaiCheng', 'HuangChengZb', 'LianYuCampTrial', 'ServerBossUi'],
];
/** When stages begin, or are under way. Those of the championship last for minutes. */
const hours = [0.1, 9, 11.9, 12.1, 20.1, 21.02, 21.1, 21.25, 21.6, 21.9, 22.1, 23.9];
const NOON = 12.1;
/** A few long frames do for the time between. */
const FRAMES = 20;
/** Without its records, the window of the official posts still shows 20: its frame. */
const LEAST_NODES = 22;

test('a week passes without an error or an empty screen', { timeout: 300_000 }, async () => {
  const monday = nextTime('mon 00:00', START);
  const game = await enterGame({ time: monday + 1 });
  const controls = allControls(declared).filter((it) => it.uiView);
  expect(contests.filter((name) => !controls.some((it) => it.uiView === name))).toEqual([]);
  const empty: string[] = [];
  for (let day = 0; day < 8; day++) {
    for (const hour of hours) {
      const left = monday + day * DAY + hour * HOUR - Date.now();
      for (let frame = 0; frame < FRAMES; frame++) await game.passFrame(left / FRAMES);
      for (const control of controls) {
        const isContest = contests.includes(control.uiView);
        if ((hour !== NOON && !isContest) || !control.isCanOpen()) continue;
        const view = openAnyView(control.uiView, control);
        await game.passFrame(1000);
        if (isContest && shownNodes(view).length < LEAST_NODES)
          empty.push(`${control.uiView} on day ${day} at ${hour}`);
        closeAnyView(view);
      }
    }
  }
  expect(empty.join('\n')).toBe('');
});
