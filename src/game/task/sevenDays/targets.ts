/** The rules of the seven-day targets. */
import { ParseData1 } from '../../../core/parse.ts';
import type { Row } from '../../../schema/types.ts';
import type { ClaimState } from '../../common/claimState.ts';

export type TargetRow = Readonly<Row<'activitySevendayConfig'>>;
export type GiftRow = Readonly<Row<'activitySevendayGiftConfig'>>;
export type ScoreAwardRow = Readonly<Row<'activitySevendayAwardConfig'>>;

/** What targets count: `type` of their rows, and the first argument of `setTaskMsg`. */
export const targetType = {
  paid: 1,
  checkpoint: 3,
  friendshipGiven: 4,
  guildDonation: 5,
  towerChallenge: 6,
  dispatch: 8,
  arenaDefence: 13,
  dispatchOfQuality: 15,
  dispatchRefresh: 16,
  smithingOfQuality: 20,
  guildBoss: 21,
  quickIdle: 25,
  treasureHunt: 26,
  dailyDungeon: 27,
} as const;

/** Whether a type counts one quality only. The `num` of its rows is "quality:count". */
export const countsQuality = (type: number): boolean =>
  type === targetType.dispatchOfQuality || type === targetType.smithingOfQuality;

export const qualityOf = ({ num }: Pick<TargetRow, 'num'>): number => ParseData1(num, ':')[0] ?? 0;
export const needOf = ({ num }: Pick<TargetRow, 'num'>): number => ParseData1(num, ':').at(-1) ?? Infinity;

/** A target as its row shows it. */
export interface TargetSevenDayInfo extends Pick<TargetRow, 'id' | 'day' | 'text' | 'award' | 'skip'> {
  nowNum: number;
  needNum: number;
  /** "later" if the target's day hasn't come yet. */
  btnType: ClaimState | 'later';
}
