/** The kinds of hero recruit, and the tabs that show them. */
import { TxtContents as T } from '../../../core/texts.ts';
import { readStored, store } from '../../../engine/storage.ts';

/** As requests and pushes number them. */
export const recruitKind = { ordinary: 1, friendship: 2, senior: 3, points: 4, race: 5 } as const;
export type RecruitName = keyof typeof recruitKind;
export type RecruitKind = (typeof recruitKind)[RecruitName];

export const kinds = {
  1: { name: 'ordinary', words: 'PUTONGZHAOMU', skipKey: 'isPtSkip' },
  2: { name: 'friendship', words: 'YOUQINGZHAOMU', skipKey: 'isYqSkip' },
  3: { name: 'senior', words: 'GAOJIZHAOMU', skipKey: 'isGjSkip' },
  4: { name: 'points', words: 'JIFENZHAOMU', skipKey: 'isGjSkip' },
  5: { name: 'race', words: 'ZHONGZUZHAOMU', skipKey: 'isGZykip' },
} as const satisfies Record<RecruitKind, { name: RecruitName; words: keyof typeof T; skipKey: string }>;

/** How a hero draw is paid, in its request. */
export const costType = { free: 0, item: 1, ingots: 2 } as const;
export const TIP_DRAW_PENDING = 256;
export const TIP_CHOOSE_RACE = 112;

export const RACES = [1, 2, 3, 4] as const;
/** The last pool holds the two rarest races. */
export const raceSign = (race: number): string => `PublicImage/img_race_${race === 4 ? 99 : race}.png`;

export const qualityWords = (quality: number): string => T.PINZHISHUOMING[quality] ?? '';

const isKind = (kind: number): kind is RecruitKind => kind in kinds;
export const kindWords = (kind: number): string => (isKind(kind) ? T[kinds[kind].words] : '');

/** Whether the player wants the results of a kind without their animation. The device remembers it. */
export const skipsAnimation = (kind: RecruitKind): boolean => readStored(kinds[kind].skipKey) === '1';
export const setSkipsAnimation = (kind: RecruitKind, isOn: boolean): void =>
  store(kinds[kind].skipKey, isOn ? '1' : '0');

/** The recruit screen numbers its tabs in another order than the kinds. */
export const kindOfTab = {
  1: recruitKind.senior,
  2: recruitKind.race,
  3: recruitKind.friendship,
  4: recruitKind.ordinary,
} as const;
export type RecruitTab = keyof typeof kindOfTab;
export type TabKind = (typeof kindOfTab)[RecruitTab];

/** The next tab of a cycle, or with -1 the one before. A tab that isn't in it counts as its first. */
export function getLwNum(cycle: readonly RecruitTab[], tab: RecruitTab, step: number): RecruitTab {
  return cycle.at((Math.max(0, cycle.indexOf(tab)) + step) % cycle.length) ?? tab;
}
