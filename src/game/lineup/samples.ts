/*
 * Gives two hero views sample content from the main line-up, built only on call.
 */
import type { Samples } from '../../ui/views/samples.ts';
import { LineupEditor } from './draft/LineupEditor.ts';
import { mainLineup } from './modes/owned.ts';

export const samples: Samples = {
  HeroDmblPanelUi: () => new LineupEditor(mainLineup),
  HeroRacePanelUi: () => mainLineup.pool().slice(0, 5),
};
