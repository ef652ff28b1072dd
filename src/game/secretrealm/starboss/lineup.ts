import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';

const boss = () => getInstance('ZhaiXingQiTanService');

/** The main line-up, against those of the tier who still stand. */
export const starLineup = {
  ...mainLineup,
  title: () => fillIn(T.STAR_BOSS_TIER, [boss().tier]),
  enemy: () => npcSide(boss().row?.npc ?? '', (id) => boss().getNpcConfig(id) ?? null),
  afterSave: () => getInstance('ZhaiXingQiTanChallangeService').startFight(),
};
