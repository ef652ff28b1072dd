import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { attackLineup } from '../../lineup/modes/owned.ts';

const tried = () => getInstance('HeroesTriedService');

/** It faces the first team of the level. */
export const triedLineup = attackLineup(HeroDmblCMD.WJCSATTACK, {
  title: () => tried().fightModel?.name ?? '',
  enemy: () => npcSide(tried().fightModel?.npc ?? '', (id) => Table.get('npcHeroTrialsConfig', id)),
  afterSave: () => tried().fight(),
});
