/** Makes the rows that the boards show from those that the server sends. */

import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { AssociationInfo, RankGeneralInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { ownLooks } from '../../common/podium.ts';
import { ownEntry, type RankEntry } from '../../common/rankRow.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { BabelConfig } from '../../tower/tables.ts';
import { ALL_CLEARED, MAIN_TOWER, NIGHTMARE_TOWER, type TowerType } from '../../tower/towers.ts';
import { awardType, board } from './boards.ts';
import type { AwardRow } from './RankAwards.ts';

const checkpointName = (id: number): string => Table.get('checkpointConfig', id)?.name ?? String(id);

const captions: Record<number, `RANK_BY_${'CHECKPOINT' | 'FLOOR' | 'POINTS' | 'RATING'}`> = {
  [board.checkpoint]: 'RANK_BY_CHECKPOINT',
  [board.tower]: 'RANK_BY_FLOOR',
  [board.nightmare]: 'RANK_BY_FLOOR',
  [board.infernal]: 'RANK_BY_FLOOR',
  [board.arena]: 'RANK_BY_POINTS',
  [board.mount]: 'RANK_BY_RATING',
  [board.talisman]: 'RANK_BY_RATING',
};
/** The word for the number by which a board ranks, such as combat power. */
export const captionOf = (type: number): string => T[captions[type] ?? 'ZHANLI'];

const towers: Readonly<Record<number, TowerType>> = { [board.tower]: MAIN_TOWER, [board.nightmare]: NIGHTMARE_TOWER };
/** The floors that a score stands for: for a tower cleared to its top, the server sends -1. */
function floorsIn(type: number, score: number): number {
  const tower = score === ALL_CLEARED ? towers[type] : undefined;
  return tower ? BabelConfig.getLastLevelNum(tower) : score;
}

export function scoreWords(type: number, score: number): string {
  if (type === board.checkpoint && score) return checkpointName(score);
  return (type === board.nightmare ? T.NIGHTMARE3 : '') + digitalConversion(floorsIn(type, score));
}

export function goalWords({ type, pliesNum }: AwardRow): string {
  if (type === awardType.checkpoint) return fillIn(T.RANK_GOAL_CHECKPOINT, [checkpointName(pliesNum)]);
  return fillIn(type === awardType.power ? T.RANK_GOAL_POWER : T.RANK_GOAL_TOWER, [digitalConversion(pliesNum)]);
}

export interface BoardRow extends RankEntry {
  /** The hero whom the row ranks. */
  heroIcon?: string;
  mount?: number;
  mountHxStage?: number;
  title?: number;
  /** How many members a guild has. */
  member?: number;
}

const isAcrossServers = (type: number): boolean => type === board.crossServer || type === board.crossServerHero;

const heroName = (heroId: number): string => Table.get('heroConfig', heroId)?.name ?? '';
/** The line below a name: the player's server, or the hero whom the row ranks. */
const detailOf = (type: number, { serverId, heroId }: { serverId: number | string; heroId: number }): string =>
  isAcrossServers(type) ? `${T.FUWUQI}:S${serverId}` : heroName(heroId);

/** The player's own score. Power is computed anew, so that it is the same as on his other screens. */
function ownScore(type: number, heroId: number, kept: number): number {
  if (type === board.power || type === board.crossServer) return getInstance('PowerUtil').getPlayerPower();
  if (type !== board.hero && type !== board.crossServerHero) return kept;
  const hero = getInstance('HeroService').getHeroDataById1(heroId);
  hero?.refreshPower();
  return hero?.power ?? kept;
}

function playerRow(type: number, row: RankGeneralInfo): BoardRow {
  const { heroId, heroStar, skinId, godActivation, godBXActivation, rankData } = row;
  const player =
    row.userId === getInstance('UserDataModel').user_id
      ? { ...ownEntry(row.rank, scoreWords(type, ownScore(type, heroId, rankData))), ...ownLooks() }
      : { ...row, score: scoreWords(type, rankData), mount: row.mountId, mountHxStage: row.mount_stage };
  return {
    ...player,
    detail: detailOf(type, row),
    heroIcon: HeroConfig.getIcon(heroId, -1, heroStar, skinId, true, godActivation >= 1, godBXActivation >= 1),
  };
}

const guildRow = (guild: AssociationInfo) =>
  ({
    rank: guild.rank,
    userId: 0,
    sexId: 1,
    frameId: 0,
    fashion: guild.fashion,
    title: guild.title,
    name: `${guild.associationName} Lv.${guild.associationLv}`,
    detail: `${T.ZHANGMEN}:${guild.name}`,
    score: guild.fightNum,
    member: guild.member,
  }) satisfies BoardRow;

const ownGuild = (): number => getInstance('UserDataModel').association;

interface BoardRows {
  rows: BoardRow[];
  own: BoardRow;
  /** The page to ask for next; undefined after the last one. */
  next: number | undefined;
}

/** The rows of a board so far, and the player's own. */
export function rowsOfBoard(type: number, parameter: number): BoardRows {
  const { list, associationList, myData } = getInstance('RankService').standingsOf(type, parameter);
  const isOfGuilds = type === board.guild;
  const { next } = isOfGuilds ? associationList : list;
  const rows = isOfGuilds ? associationList.rows.map(guildRow) : list.rows.map((row) => playerRow(type, row));
  const guild = isOfGuilds && associationList.rows.find(({ associationId }) => associationId === ownGuild());
  if (guild) {
    const { name, detail } = guildRow(guild);
    return { rows, own: { ...ownEntry(guild.rank, guild.fightNum), name, detail }, next };
  }
  const score = ownScore(type, myData.heroId, myData.param);
  const own = ownEntry(myData.rank, score ? scoreWords(type, score) : '');
  const { serverId } = getInstance('UserDataModel');
  const heroIcon = getInstance('HeroService').getHeroDataById1(myData.heroId)?.getIcon(false) ?? '';
  return { rows, own: { ...own, detail: detailOf(type, { serverId, heroId: myData.heroId }), heroIcon }, next };
}
