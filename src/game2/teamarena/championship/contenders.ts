/** Reads the players in the championship's pushes: fields joined by ":". The last one, the server, may be missing. */
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { MapStringInfo } from '../../../schema/types.ts';

export interface Contender {
  /** 0: the push doesn't tell it. */
  userId: number;
  /** The player's name with his server. */
  name: string;
  sexId: number;
  fashion: number;
  frameId: number;
  userLv: number;
  fightNum: number;
  mount: number;
  mountHxStage: number;
  mountSkinId: number;
  title: number;
  /** From 1; 0: none. */
  rank: number;
}

type Field = keyof Contender | 'serverId';

/** Undefined if the text has too few fields. */
function readContender(text: string, order: readonly Field[]): Contender | undefined {
  const fields = text.split(':');
  // The server may be missing.
  if (fields.length < order.length - 1) return undefined;
  const numberOf = (field: Field): number => Number(fields[order.indexOf(field)] ?? 0) || 0;
  return {
    userId: numberOf('userId'),
    name: nameWithServer({ serverId: numberOf('serverId'), name: fields[order.indexOf('name')]! }),
    sexId: numberOf('sexId'),
    fashion: numberOf('fashion'),
    frameId: numberOf('frameId'),
    userLv: numberOf('userLv'),
    fightNum: numberOf('fightNum'),
    mount: numberOf('mount'),
    mountHxStage: numberOf('mountHxStage'),
    mountSkinId: numberOf('mountSkinId'),
    title: numberOf('title'),
    rank: numberOf('rank'),
  };
}

const FACE = ['name', 'sexId', 'fashion', 'frameId', 'userLv', 'fightNum'] as const;
const MOUNT = ['mount', 'mountHxStage', 'mountSkinId'] as const;

export const readTopEight = (entries: readonly MapStringInfo[]): Contender[] =>
  entries.flatMap(({ value }) => readContender(value, [...FACE, 'serverId']) ?? []);

export const readCandidate = (text: string): Contender | undefined =>
  readContender(text, ['userId', ...FACE, ...MOUNT, 'title', 'serverId']);

/** The final ranking: players joined by "#". */
export const readRanking = (text: string): Contender[] =>
  text.split('#').flatMap((it) => readContender(it, ['rank', ...FACE, 'userId', ...MOUNT, 'serverId']) ?? []);
