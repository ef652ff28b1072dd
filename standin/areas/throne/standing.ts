/** Where everybody stands in the throne war. */
import type { Player } from '../../area.ts';
import { ranking } from '../common/ranking.ts';
import { seasons } from '../offers/season.ts';

const DAYS = 28;

/** The player's state in the present season. */
export const season = seasons('throneWar', DAYS, ({ isMidway }) => ({
  points: isMidway ? 745 : 0,
  best: isMidway ? 760 : 0,
  /** The grades whose award was claimed. */
  claimed: isMidway ? [2] : ([] as number[]),
}));
export const standing = (player: Player) => season.of(player);

export const pointsOfOther = ({ power }: { power: number }): number =>
  Math.max(0, Math.round((Math.log(power) - 9) * 300));

export const warRanking = (player: Player) => ranking(player, standing(player).points, pointsOfOther, true);
