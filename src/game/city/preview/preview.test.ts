/*
 * Checks order, texts and the empty case of the previews against a small config, for a player of
 * level 12 on the first server day.
 */
import { afterEach, expect, test } from 'vitest';
import { beginCity, endCity } from '../../../../test/support/FakeCity.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';

const previews = () => getInstance('FeatureforetellService');
afterEach(endCity);

test('what is still locked is announced in its order, with how far the player is', () => {
  beginCity({ level: 12 });
  const shown = { isShow: 1, openIcon: 'icon.png' };
  // Sequences 1, 3 and 4 give tower, arena, contest. The entry with sequence 2 needs level 8,
  // which level 12 has passed, so it drops out. The one with sequence 0 lacks isShow and is
  // filtered out before the sorting.
  Table.setConfig({
    checkpointConfig: [
      { id: 3, name: '青竹林1-3' },
      { id: 10, name: '青竹林1-10' },
    ],
    systemOpenConfig: [
      { id: 1, type: 2, name: 'arena', lv: 15, sequence: 3, ...shown, openIcon: 'arena.png' },
      { id: 2, type: 4, name: 'tower', checkpointId: 10, sequence: 1, ...shown, openIcon: 'tower.png' },
      { id: 3, type: 24, name: 'friends', lv: 8, sequence: 2, ...shown },
      { id: 4, type: 35, name: 'contest', day: 7, sequence: 4, ...shown },
      { id: 5, type: 99, name: 'quiet', lv: 50, sequence: 0 },
    ],
  });
  // Progress towards a checkpoint is the name of the entry with this id.
  getInstance('AdService').level = 3;
  const lines = previews()
    .getOpenArr()
    .map(({ feature, condition, progress }) => [feature.name, condition, progress]);
  expect(lines).toEqual([
    ['tower', '通关青竹林1-10', '青竹林1-3'],
    ['arena', '主角达到15级', '12级'],
    ['contest', '开服第7天', '开服第1天'],
  ]);
  expect(previews().getNextOpenInfo()).toEqual({ icon: 'tower.png', txt: '通关解锁：青竹林1-10' });
  // Without entries there is no next feature, so both fields fall back to empty strings.
  Table.setConfig({});
  expect(previews().getNextOpenInfo()).toEqual({ icon: '', txt: '' });
});
