import { vi } from 'vitest';
import { MaterilDataManager } from '../../src/game/bag/gains/MaterilDataManager.ts';

/** Hears what is shown to the player as gained, as a text. */
export function listenForAwards(heard: (award: string) => void): void {
  const { show } = MaterilDataManager;
  vi.spyOn(MaterilDataManager, 'show').mockImplementation((records, withSound) => {
    heard(records.map(({ id, type, num }) => `${id}:${type}:${num}`).join('#'));
    show(records, withSound);
  });
}
