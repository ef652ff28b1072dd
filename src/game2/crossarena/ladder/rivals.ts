/** The holder of a rank, in the form in which lists and battles take him. */
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { countNpcPower } from '../../../game/arena/rival/npcRivals.ts';
import { ownLooks } from '../../../game/common/podium.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { Row } from '../../../schema/types.ts';

export interface KfSportsInfoModel {
  rank: number;
  /** The player's id; 0: the computer. */
  userId: number;
  /** The player's name with his server. */
  name: string;
  sexId: number;
  fashion: number;
  frameId: number;
  /** Combat power. */
  fightingCapacity: number;
  title: number;
  mount: number;
  mountHxStage: number;
  mountSkinId: number;
}
/** A player without his rank. */
export type Card = Omit<KfSportsInfoModel, 'rank'>;

/** The computer's team on a rank that no player holds. */
export const npcOfRank = (rank: number): Readonly<Row<'crossArenaNpcConfig'>> | undefined =>
  Table.getAll('crossArenaNpcConfig').find(({ rankId }) => rankId === rank);

const NOBODY: Card = {
  userId: 0,
  name: '',
  sexId: 1,
  fashion: 1,
  frameId: 0,
  fightingCapacity: 0,
  title: 0,
  mount: 0,
  mountHxStage: 0,
  mountSkinId: 0,
};

/** "power:user:name:sex:server:fashion:title:frame:mount:mountStage:(unused):mountSkin"; the last may be missing. */
export function readCard(text: string): Card {
  const fields = ParseData3(text, ':');
  const number = (index: number) => Number(fields[index]) || 0;
  return {
    fightingCapacity: number(0),
    userId: number(1),
    name: nameWithServer({ name: fields[2] ?? '', serverId: number(4) }),
    sexId: number(3),
    fashion: number(5),
    title: number(6),
    frameId: number(7),
    mount: number(8),
    mountHxStage: number(9),
    mountSkinId: number(11),
  };
}

/** The player himself, with his present looks and power, which the server may not know yet. */
export function ownCard(): Card {
  const { user_id: userId, petName, serverId, dressHeadFrame: frameId } = getInstance('UserDataModel');
  return {
    ...NOBODY,
    ...ownLooks(),
    userId,
    name: nameWithServer({ name: petName, serverId }),
    frameId,
    fightingCapacity: getInstance('PowerUtil').getPlayerPower(),
  };
}

export function npcRival(rank: number): KfSportsInfoModel {
  const row = npcOfRank(rank);
  return { ...NOBODY, rank, name: row?.name ?? '', fightingCapacity: countNpcPower(row?.npc) };
}

/** A player on a rank. Without `card`, because the server hasn't told it yet, he has no name. */
export const playerRival = (rank: number, userId: number, card: Card = NOBODY): KfSportsInfoModel => ({
  ...card,
  rank,
  userId,
});
