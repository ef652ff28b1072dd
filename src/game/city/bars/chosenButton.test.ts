/*
 * Checks in an entered game that the bottom bar marks the right button and can be tapped on its
 * captions. The first test goes to one place after another and reads the captions' colours, the
 * second taps the middle of each caption.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import { hitTest } from '../../../engine/hitTest.ts';
import { stage } from '../../../ui/stage.ts';
import { goTo } from '../places.ts';

test('the bottom bar lights the button that the open window belongs to, however it was reached', async () => {
  const game = await enterGame();
  const captions = ([0, 1, 2, 3, 4, 5] as const).map((it) => getInstance('NavigationBarUi')[`x_mainLab${it}`]);
  // The chosen caption is told by its colour alone: the first that isn't white counts, and
  // undefined means that all are white.
  const lit = () => captions.find(({ color }) => color !== '#ffffff')?.text;
  for (const [place, caption] of [
    ['heroes', '英雄'],
    ['lead', '主角'],
    ...(['mounts', 'talismans', 'relics', 'children', 'warSouls', 'machines', 'codex'] as const).map(
      (it) => [it, '养成'] as const,
    ),
    ['trials', '试炼'],
    ['bag', '主城'],
  ] as const) {
    goTo(place);
    await game.settle();
    Message.send(MsgCMD.GET_ALLACTIVITY_MSG);
    expect.soft(lit(), place).toBe(caption);
    getInstance('PanelControl').removeAll();
    // With all panels gone, the city's own button is the lit one again.
    expect(lit()).toBe('主城');
  }
});

test('a main button is tapped on its caption too, also the chosen one', async () => {
  await enterGame();
  const bars = getInstance('NavigationBarUi');
  const buttons = [bars.mainCityBtn, bars.heroBtn, bars.mainHero, bars.adventureBtn, bars.x_equipFgBtn, bars.secretBtn];
  for (const [i, button] of buttons.entries()) {
    const caption = family(bars, 'x_mainLab')[i]!;
    const { x, y } = caption.localToGlobal({ x: caption.width / 2, y: caption.height / 2 });
    // The point is multiplied by the stage's scale, because localToGlobal gives it in the stage's
    // unscaled units.
    expect(hitTest(stage, { x: x * stage.scaleX, y: y * stage.scaleY })).toBe(button);
  }
});
