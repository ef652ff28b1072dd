/** For tests: a player in the real city, with features that open at the levels given. */
import { getInstance, type Instances, instanceArr } from '../../src/core/registry.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import type { Node } from '../../src/engine/Node.ts';
import { timer } from '../../src/engine/timer.ts';
import type { EntranceRow } from '../../src/game/activity/entrances.ts';
import { stage } from '../../src/ui/stage.ts';
import { beginGame, endGame } from './FakeGame.ts';

await import('../../src/login/packages/game.ts');

const CITY = 3;

interface World {
  level?: number;
  /** Level at which a feature opens, by its id. */
  features?: Record<number, number>;
  entrances?: readonly EntranceRow[];
}

const faked = ['SelectServiceService', 'SDKBTMEROLKVET', 'AdService'] as const;

export function beginCity({ level = 30, features = {}, entrances = [] }: World = {}): void {
  const rows = Object.entries(features).map(([type, lv], i) => ({ id: i + 1, type: Number(type), lv }));
  const expConfig = [29, 30, 31].map((lv, i) => ({ id: i + 1, lv, exp: [1000, 2000, 4000][i]! }));
  instanceArr.set('SelectServiceService', { nowService: { open_time: TimeUtil.now(), server_name: '蓬莱' } });
  instanceArr.set('SDKBTMEROLKVET', { getActivity: () => ({}) });
  Object.assign(getInstance('UserDataModel'), { userLv: level, userExp: 3000, petName: '云中君', sexId: 1 });
  const views = beginGame({ tables: { systemOpenConfig: rows, expConfig } });
  getInstance('UserDataModel').initConfig();
  const activities = { getInfos: () => entrances, red: () => false, activityIdIsInHome: () => false };
  Object.assign(getInstance('AllActivityService'), activities);
  // The views that have opened with the fake game know nothing of these tables and activities.
  views.leave();
  for (const name of ['MainCityControl', 'NavigationBarUi']) instanceArr.delete(name);
  views.setMainView(CITY);
  timer.flush();
}
export function endCity(): void {
  endGame();
  for (const name of [...faked, 'NavigationBarUi']) instanceArr.delete(name);
}

export const bars = (): Instances['NavigationBarUi'] => getInstance('NavigationBarUi');
export const city = () => getInstance('MainCityControl').view!;

/** A finger goes down on a node, moves so far to the side and goes up again. */
export function touch(node: Node, moves = 0): void {
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height * 0.7 });
  const at = [x * stage.scaleX, y * stage.scaleY] as const;
  stage.fingerDown(...at);
  if (moves) stage.fingerMove(at[0] + moves * stage.scaleX, at[1]);
  stage.fingerUp(at[0] + moves * stage.scaleX, at[1]);
}
