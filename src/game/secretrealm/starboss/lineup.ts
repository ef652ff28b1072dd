import { getInstance } from '../../../core/registry.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';

const boss = () => getInstance('ZhaiXingQiTanService');

/** The main line-up, against those of the tier who still stand. */
export const starLineup = {
  ...mainLineup,
  title: () => boss().tierWords,
  enemy: () => ({
    slots: npcSide(boss().row?.npc ?? '', (id, slot) => boss().getNpcConfig(id, slot) ?? null).slots,
    // Their health is meant for several challenges, so it tells nothing of the power that the player needs.
    power: boss().row?.suggestPower ?? 0,
  }),
  afterSave: () => getInstance('ZhaiXingQiTanChallangeService').startFight(),
};
