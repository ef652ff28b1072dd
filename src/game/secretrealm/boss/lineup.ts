import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';

const bosses = () => getInstance('ServerBossService');

/** The main line-up, against the boss. */
export const huntLineup = {
  ...mainLineup,
  title: () => bosses().boss?.name ?? '',
  /** Without the boss's combat power: his health is meant for the players of all servers, so it would tell nothing. */
  enemy: () => ({ slots: npcSide(bosses().npc, (id) => Table.get('crossBossNpcConfig', id)).slots }),
  afterSave: () => bosses().startFight(),
};
