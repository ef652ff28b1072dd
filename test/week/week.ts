/** The veteran plays for a week, and looks at all stages of the contests and at activities that end. */
import { expect } from 'vitest';
import { classOf } from '../../src/core/registry.ts';
import { Image } from '../../src/engine/Image.ts';
import type { Node } from '../../src/engine/Node.ts';
import type { BaseView } from '../../src/ui/views/BaseView.ts';
import { DAY, HOUR, nextTime } from '../../standin/server/clock.ts';
import { allControls, closeAnyView, openAnyView } from '../support/anyView.ts';
import { shownNodes, textOf } from '../support/finder.ts';
import type { Game } from '../support/Game.ts';
import { declared } from '../support/registered.ts';
import { START } from '../support/start.ts';

/**
 * The windows of contests with hours of their own, and how many names, numbers and pictures each shows at least beyond
 * those of its empty scene. All other windows are opened once a day.
 */
const contests: Partial<Record<string, number>> = {
  DefenseWorldUi: 45,
  GuildBattle: 24,
  GuildYanWu: 20,
  HuangChengZb: 40,
  KfSportsUi: 30,
  LDLTFightPanel: 18,
  LianYuCampTrial: 32,
  OfficePostUi: 70,
  RankMatchUi: 4,
  ServerBossUi: 6,
  TeamArenaUi: 17,
  TeamZBbiSai: 26,
  TeamZBrongYao: 24,
  TeamZBsaiCheng: 28,
  ThronePeakCourseView: 22,
  ThronePeakView: 8,
  WangZuoWar: 16,
  ZhengBaMatchUi: 26,
  ZhengBaUi: 8,
};
/** The hours at which the veteran looks: when stages begin or run. Those of the championship last only minutes. */
const hours = [0.1, 9, 11.9, 12.1, 20.1, 21.02, 21.1, 21.25, 21.6, 21.9, 22.1, 23.9];
const NOON = 12.1;
/** In how many long frames the time between two looks passes. */
const FRAMES = 20;

/** The texts and pictures that can be seen. */
const looksOf = (view: Node): string[] =>
  shownNodes(view).flatMap((node) => textOf(node) || (node instanceof Image && node.skin) || []);

/** The texts and pictures of a window before it is filled. */
function frameOf(name: string): Set<string> {
  const bare = new (classOf(name) as new () => BaseView)();
  const looks = looksOf(bare);
  bare.destroy();
  return new Set(looks);
}

const monday = nextTime('mon 00:00', START);
/** When the veteran logs in. */
export const time = monday + 1;

/** He opens the windows from one day to another, counted from 0, and leaves them closed on the days before. */
export async function spendDays(game: Game, firstDay: number, lastDay: number): Promise<void> {
  for (let day = 1; day <= firstDay; day++) await game.passTime(monday + day * DAY - Date.now());
  const controls = allControls(declared).filter((it) => it.uiView);
  expect(Object.keys(contests).filter((name) => !controls.some((it) => it.uiView === name))).toEqual([]);
  const frames = new Map(Object.keys(contests).map((name) => [name, frameOf(name)]));
  const empty: string[] = [];
  for (let day = firstDay; day <= lastDay; day++) {
    for (const hour of hours) {
      const left = monday + day * DAY + hour * HOUR - Date.now();
      for (let frame = 0; frame < FRAMES; frame++) await game.passFrame(left / FRAMES);
      for (const control of controls) {
        const least = contests[control.uiView];
        if ((hour !== NOON && !least) || !control.isCanOpen()) continue;
        const view = openAnyView(control.uiView, control);
        await game.passFrame(1000);
        // A window shows an answer from the frame after it on.
        await game.passFrame(20);
        const filled = least ? looksOf(view).filter((look) => !frames.get(control.uiView)?.has(look)) : [];
        if (least && filled.length < least) empty.push(`${control.uiView} on day ${day} at ${hour}`);
        closeAnyView(view);
      }
    }
  }
  expect(empty.join('\n')).toBe('');
}
