import { Table } from '../../core/Table.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { NpcConfig } from '../battle/NpcConfig.ts';
import type { Plot } from './map.ts';

/** The team on a guard's or boss's plot, as pairs of "npcId:position". */
export const getDrNpc = ({ id }: Plot): string => Table.get('palaceNpcTeamConfig', id)?.team ?? '';

interface Guards {
  /** The figure of their leader. */
  action: string;
  head: string;
  /** The combat power of the whole team. */
  power: number;
}

export function getDrNpcRes(plot: Plot): Guards | undefined {
  const team = getDrNpc(plot);
  const figures = Object.values(NpcConfig.getByNpc(FightCMD.XIANGONG_FIGHT, team)).flatMap(({ heroId, isBoss }) => {
    const hero = Table.get('heroConfig', heroId);
    return hero ? { hero, isBoss } : [];
  });
  const leader = figures.find(({ isBoss }) => isBoss) ?? figures[0];
  if (!leader) {
    console.warn('仙宫夺宝npc出现错误,层数:', plot.levelNum, plot.plot);
    return undefined;
  }
  const { action, circleIcon: head } = leader.hero;
  return { action, head, power: NpcConfig.getTeamPower(FightCMD.XIANGONG_FIGHT, team) };
}
