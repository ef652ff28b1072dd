/*
 * Checks which unmet condition of a feature is reported first, and when the player sees it as a
 * toast. Plain objects stand in the registry for the player, adventure and server services. The
 * tests change their fields in place, which works because OpenService looks them up on every call.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { instanceArr } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { OpenService } from './OpenService.ts';

const TOWER = 4;
const player = { userLv: 1 };
const adventure = { level: 1 };
const server = { nowService: { open_time: TimeUtil.now() } };
const toast = vi.spyOn(TipsControl, 'show');

beforeEach(() => {
  instanceArr.set('UserDataModel', player).set('AdService', adventure).set('SelectServiceService', server);
  // The reset drops recorded calls and the implementation, so the empty one must be set after it.
  toast.mockReset().mockImplementation(() => {});
});
afterEach(() => {
  for (const name of ['UserDataModel', 'AdService', 'SelectServiceService']) instanceArr.delete(name);
  Table.setConfig({});
});

/** The tower opens at level 20, after checkpoint 12, on the server's third day. */
function withTower(conditions = { lv: 20, checkpointId: 12, day: 3 }): OpenService {
  Table.setConfig({
    systemOpenConfig: [{ id: 1, type: TOWER, ...conditions }],
    checkpointConfig: [{ id: 12, name: '落霞坡2-2' }],
  });
  return new OpenService();
}
/**
 * `checkpoint` is the next one to clear: 12 leaves checkpoint 12 ahead (12 > 11), 13 has it
 * cleared, and -1 means none is left.
 */
function at(userLv: number, checkpoint: number, day: number): void {
  player.userLv = userLv;
  adventure.level = checkpoint;
  // Day 3 puts the opening two days back, since the opening day counts as day 1.
  server.nowService.open_time = TimeUtil.now() - (day - 1) * 86_400_000;
}

test.each([
  ['nothing is met: the level comes first', 19, 12, 2, '解锁等级：20'],
  ['the checkpoint is the next one', 20, 12, 2, '通关解锁：落霞坡2-2'],
  ['the server is too young', 20, 13, 2, '开服第3天解锁'],
  ['all is met', 20, 13, 3, ''],
  ['every checkpoint is cleared', 20, -1, 3, ''],
])('%s', (_, userLv, checkpoint, day, text) => {
  const features = withTower();
  at(userLv, checkpoint, day);
  expect(features.isCanOpenText(TOWER)).toBe(text);
  expect(features.isCanOpen(TOWER)).toBe(text === '');
  // Asking without `showTip` must stay silent, so this is checked before the call that may show
  // the toast.
  expect(toast).not.toHaveBeenCalled();
  features.isCanOpen(TOWER, true);
  expect(toast.mock.calls).toEqual(text ? [[text]] : []);
});

test('what has no condition is open from the start', () => {
  at(1, 1, 1);
  const features = withTower({ lv: 0, checkpointId: 0, day: 0 });
  // Id 0 skips the table altogether, while the tower's row passes because zeros switch its
  // conditions off.
  expect([0, TOWER].every((id) => features.isCanOpen(id))).toBe(true);
});

test('an unknown checkpoint locks without a word', () => {
  at(30, 5, 9);
  expect(withTower({ lv: 0, checkpointId: 99, day: 0 }).isCanOpen(TOWER)).toBe(false);
  expect(toast).not.toHaveBeenCalled();
});
