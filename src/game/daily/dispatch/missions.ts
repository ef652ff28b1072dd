/** The missions of the dispatch board, and what follows from their records alone. */
import { HOUR } from '../../../core/calendar.ts';
import { idsIn, ParseData, ParseData1 } from '../../../core/parse.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Row, UserBountyInfo } from '../../../schema/types.ts';

type Design = Pick<
  Row<'bountyConfig'>,
  'name' | 'quality' | 'award' | 'time' | 'coseBounty' | 'heroNeed' | 'activityCose'
>;

/** A mission of the player. A design that the tables lack leaves its fields empty. */
export interface BountyInfo extends Readonly<Design> {
  /** The mission's own id, which all requests use. `bountyId` is its design. */
  readonly id: number;
  readonly bountyId: number;
  /** When the mission ends, in ms; 0 if it isn't started. */
  readonly endTime: number;
  /** The heroes sent, ids joined by ":". */
  readonly hero: string;
}

const NO_DESIGN: Design = {
  name: '',
  quality: 0,
  award: '',
  time: 0,
  coseBounty: '',
  heroNeed: '',
  activityCose: '',
};

export function missionOf({ id, bountyId, endTime, hero }: UserBountyInfo): BountyInfo {
  const { name, quality, award, time, coseBounty, heroNeed, activityCose } =
    Table.get('bountyConfig', bountyId) ?? NO_DESIGN;
  return { id, bountyId, endTime, hero, name, quality, award, time, coseBounty, heroNeed, activityCose };
}

export type MissionState = 'finished' | 'idle' | 'running';
export function stateOf({ endTime }: Pick<BountyInfo, 'endTime'>): MissionState {
  if (!endTime) return 'idle';
  return TimeUtil.now() >= endTime ? 'finished' : 'running';
}

export const heroIdsOf = ({ hero }: Pick<BountyInfo, 'hero'>): number[] => idsIn(hero).filter(Boolean);

export interface Need {
  race: number;
  /** The lowest quality that a hero may have. */
  quality: number;
}
/** The race and quality of each hero that a mission takes. */
export const needsOf = ({ heroNeed }: Pick<BountyInfo, 'heroNeed'>): Need[] =>
  ParseData(heroNeed).map(([race = 0, quality = 0]) => ({ race, quality }));

const BLOCK = 2 * HOUR;

/** The cost of finishing a mission now: a price for each two hours that are left, rounded up. */
export function getFastCost({ endTime }: Pick<BountyInfo, 'endTime'>): string {
  const blocks = endTime ? Math.ceil(Math.max(0, endTime - TimeUtil.now()) / BLOCK) : 0;
  const [id, type, price = 0] = ParseData1(textSetting('bounty_sp_price'), ':');
  return `${id}:${type}:${price * blocks}`;
}

type Order = (one: BountyInfo, other: BountyInfo) => number;

/** The missions of the highest quality first. */
const qualitySort: Order = (one, other) => other.quality - one.quality || one.id - other.id;
/** The easiest mission first, because the guide points at the first one. */
export const guideSort: Order = (one, other) => one.quality - other.quality || one.id - other.id;
/** The missions of the highest quality first, and of these the shortest. */
const timeSort: Order = (one, other) => other.quality - one.quality || one.time - other.time || one.id - other.id;

/** Finished missions first, then the one that was just started by hand, then idle and at last running ones. */
export function inDisplayOrder(missions: readonly BountyInfo[], startedId = 0): BountyInfo[] {
  const sorted = missions.toSorted(qualitySort);
  const others = sorted.filter(({ id }) => id !== startedId);
  const inState = (state: MissionState) => others.filter((it) => stateOf(it) === state);
  const started = sorted.filter(({ id }) => id === startedId);
  return [...inState('finished'), ...started, ...inState('idle').sort(timeSort), ...inState('running')];
}
