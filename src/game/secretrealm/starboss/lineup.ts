import { getInstance } from '../../../core/registry.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';

const boss = () => getInstance('ZhaiXingQiTanService');

/** The main line-up, against the NPCs of the tier who haven't fallen yet. */
export const starLineup = {
  ...mainLineup,
  title: () => boss().tierWords,
  enemy: () => ({
    slots: npcSide(boss().row?.npc ?? '', (id, slot) => boss().getNpcConfig(id, slot) ?? null).slots,
    // The NPCs' health is meant for several challenges, so their own power is more than the player needs.
    power: boss().row?.suggestPower ?? 0,
  }),
  afterSave: () => getInstance('ZhaiXingQiTanChallangeService').startFight(),
};
