import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { attackLineup } from '../../lineup/modes/owned.ts';

const tried = () => getInstance('HeroesTriedService');

/** The line-up for a level. The board shows the level's first enemy team. */
export const triedLineup = attackLineup(HeroDmblCMD.WJCSATTACK, {
  title: () => tried().fightModel?.name ?? '',
  enemy: () => npcSide(tried().fightModel?.npc ?? '', (id) => Table.get('npcHeroTrialsConfig', id)),
  afterSave: () => tried().fight(),
});
