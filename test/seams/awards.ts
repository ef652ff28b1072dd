import { vi } from 'vitest';
import { MaterilDataManager } from '../../src/game/bag/gains/MaterilDataManager.ts';

/** Calls `heard` with each award that the player is shown, as "id:type:num#id:type:num". */
export function listenForAwards(heard: (award: string) => void): void {
  const { show } = MaterilDataManager;
  vi.spyOn(MaterilDataManager, 'show').mockImplementation((records, withSound) => {
    heard(records.map(({ id, type, num }) => `${id}:${type}:${num}`).join('#'));
    show(records, withSound);
  });
}
