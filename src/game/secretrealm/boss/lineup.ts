import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';

const service = () => getInstance('ServerBossService');

/** The main line-up, against the boss. */
export const huntLineup = {
  ...mainLineup,
  title: () => service().boss?.name ?? '',
  /** Its health is meant for the players of all servers, so its power would tell nothing. */
  enemy: () => ({ slots: npcSide(service().npc, (id) => Table.get('crossBossNpcConfig', id)).slots }),
  afterSave: () => service().startFight(),
};
