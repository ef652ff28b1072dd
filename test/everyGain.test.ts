/** An open window shows at once what the player gains meanwhile, such as from a mail that lies over it. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { Table } from '../src/core/Table.ts';
import { MaterilDataManager, SILENT } from '../src/game/bag/gains/MaterilDataManager.ts';
import { grant } from '../standin/area.ts';
import { sampleFor } from './support/anyView.ts';
import { enterGame } from './support/enterGame.ts';
import { addSight, changesBetween, PARTS, type Sights, unlockedWindows } from './support/everyWindow.ts';

const INGOTS_AND_COPPER = '1:1:7#2:1:7';

test.each(PARTS)('the windows whose names match %s follow what the player gains meanwhile', async (part) => {
  const game = await enterGame();
  const [open, anew]: [Sights, Sights] = [new Map(), new Map()];
  const props = Table.getAll('propsConfig').map(({ id }) => `${id}:5:7`);
  // The guild battle is left out: once its season has arrived, it leads on to the map.
  for (const control of unlockedWindows('GuildBattle', part)) {
    for (const sights of [open, anew]) {
      getInstance('ViewControl').addPanel(control, sampleFor(control.uiView, control) as never);
      await addSight(sights, game, control);
      if (sights === open) {
        MaterilDataManager.add(grant(game.player, [INGOTS_AND_COPPER, ...props].join('#')), 0, SILENT);
        await addSight(sights, game, control);
      }
      getInstance('PanelControl').removeAll();
      await game.settle();
    }
  }
  expect(changesBetween(open, anew).join('\n')).toBe('');
});
