import { Table } from '../../core/Table.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import type { NpcTeam } from '../battle/fightTypes.ts';
import { NpcConfig } from '../battle/NpcConfig.ts';
import type { Plot } from './map.ts';

/** Who stands on a guard's or boss's plot, npcId:position pairs. */
export const getDrNpc = ({ id }: Plot): string => Table.get('palaceNpcTeamConfig', id)?.team ?? '';
const getByNpc = (plot: Plot): NpcTeam => NpcConfig.getByNpc(FightCMD.XIANGONG_FIGHT, getDrNpc(plot));

interface Guards {
  /** The figure of their leader. */
  action: string;
  head: string;
  /** The combat power of them all. */
  power: number;
}

export function getDrNpcRes(plot: Plot): Guards | undefined {
  const npcs = Object.values(getByNpc(plot));
  const leader = npcs.find(({ isBoss }) => isBoss) ?? npcs[0];
  const hero = leader && Table.get('heroConfig', leader.heroId);
  if (!hero) return undefined;
  const power = npcs.reduce((sum, npc) => sum + NpcConfig.getPower(npc), 0);
  return { action: hero.action, head: hero.circleIcon, power };
}
