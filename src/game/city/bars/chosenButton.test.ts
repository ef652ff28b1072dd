import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { goTo } from '../places.ts';

test('the bottom bar lights the button that the open window belongs to, however it was reached', async () => {
  const game = await enterGame();
  const captions = ([0, 1, 2, 3, 4, 5] as const).map((it) => getInstance('NavigationBarUi')[`x_mainLab${it}`]);
  const lit = () => captions.find(({ color }) => color !== '#ffffff')?.text;
  for (const [place, caption] of [
    ['heroes', '英雄'],
    ['lead', '主角'],
    ...(['mounts', 'talismans', 'relics', 'children', 'warSouls', 'codex'] as const).map((it) => [it, '养成'] as const),
    ['trials', '试炼'],
    ['bag', '主城'],
  ] as const) {
    goTo(place);
    await game.settle();
    Message.send(MsgCMD.GET_ALLACTIVITY_MSG);
    expect.soft(lit(), place).toBe(caption);
    getInstance('PanelControl').removeAll();
    expect(lit()).toBe('主城');
  }
});
