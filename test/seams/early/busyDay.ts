/** Plays a day on which the player takes all that his windows offer, until what is free, tries and awards are gone. */
import { vi } from 'vitest';
import { getInstance } from '../../../src/core/registry.ts';
import { CITY } from '../../../src/ui/mainViews.ts';
import type { Game } from '../../support/enterGame.ts';
import { topPopUp } from '../../support/finder.ts';
import { closeAll } from '../Windows.ts';
import { buttonsOf } from './look.ts';
import type { Opening } from './openings.ts';

const MOST_TAPS = 10;
const MOST_ON_ONE = 4;
/** Times are in ms. Long frames are cheap. */
const FRAME = 150;
const LOOK = 3;
/** Ms in which a fight begins, because its figures have to be loaded first. */
const FIGHT_COMES = 2000;
const LONGEST_FIGHT = 60_000;
const SECOND = 1000;

/** Buttons that only lead back, or to a line-up. */
const LEFT_OUT = /^(取消|否|返回)|布阵|阵容|上阵|保存/;

async function glance(game: Game): Promise<void> {
  for (let frames = 0; frames < LOOK; frames++) await game.passFrame(FRAME);
}

async function fightToTheEnd(game: Game): Promise<void> {
  const fights = getInstance('FightControl');
  for (let ms = 0; fights.getFightService().isFighting && ms < LONGEST_FIGHT; ms += SECOND) {
    if (fights.getFightService().isCanSkip()) fights.getFightService().jumpOver();
    await game.passFrame(SECOND);
  }
}

/** Taps the buttons of a window: first those that were tapped least, and of these the yellow ones, which lead on. */
async function useUp(game: Game, { open }: Opening): Promise<void> {
  const taps = new Map<string, number>();
  const timesOf = (words: string) => taps.get(words) ?? 0;
  const next = () =>
    [...buttonsOf(/yellow/i), ...buttonsOf()]
      .filter(([words]) => timesOf(words) < MOST_ON_ONE && !LEFT_OUT.test(words))
      .toSorted(([one], [other]) => timesOf(one) - timesOf(other))[0];
  open();
  await glance(game);
  for (let count = 0; count < MOST_TAPS; count++) {
    const button = next();
    if (button) {
      const [words, { x, y }] = button;
      taps.set(words, timesOf(words) + 1);
      await game.tapAt(x, y);
      await glance(game);
    } else if (topPopUp()) await game.closePopUp();
    else {
      await game.passTime(FIGHT_COMES);
      await fightToTheEnd(game);
      if (!next() && !topPopUp()) break;
    }
  }
  closeAll();
  getInstance('ViewControl').setMainView(CITY);
  await game.settle();
}

export async function useTheDay(game: Game, openings: readonly Opening[]): Promise<void> {
  // Errors aren't reported here, because they come again when the windows are compared.
  vi.mocked(console.error).mockImplementation(() => {});
  for (const opening of openings) await useUp(game, opening).catch(() => closeAll());
}
