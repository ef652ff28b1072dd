/** What the temples, their bosses and their grades are called. */
import { ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Row } from '../../schema/types.ts';
import { daysOf } from './rules.ts';

/** "二、五、日" */
export const daysInWords = (type: number): string =>
  daysOf(type)
    .map((day) => T.TOWER_WEEKDAYS[day - 1])
    .join('、');

export function templeName(type: number): string {
  if (type === 1) return T.ZHONGTIANSHENDIAN;
  return type === 2 ? T.NANDOUSHENDIAN : T.BEIDOUSHENDIAN;
}
/** "中天神殿(第一重)", for results. */
export function floorTitle(floorId: number): string {
  const floor = Table.get('zwsdCheckpointConfig', floorId);
  return floor ? `${templeName(floor.type)}(${floor.name})` : '';
}

/** The boss in a team of "npcId:position" pairs. */
export function bossOf(npc: string | undefined): Readonly<Row<'zwsdNpcConfig'>> | undefined {
  const team = ParseData(npc).flatMap(([id = 0]) => Table.get('zwsdNpcConfig', id) ?? []);
  return team.find(({ isBoss }) => isBoss === 1) ?? team[0];
}

export const gradePicture = (grade: number): string => `ZiWeiShenDian/zwsdQuality${grade}.png`;
