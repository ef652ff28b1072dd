/** How hard the road is and what it pays, by the number of the checkpoint. `test/road/` walks it. */
import { itemType, joined } from '../../area.ts';
import { copper, pills, stones } from '../hero/prices.ts';
import { experienceFor } from '../player/levels.ts';

export const IN_CHAPTER = 10;
export const LAST = 60;

export const chapterOf = (id: number): number => Math.ceil(id / IN_CHAPTER);
export const placeOf = (id: number): number => ((id - 1) % IN_CHAPTER) + 1;
export const isBoss = (id: number): boolean => placeOf(id) === IN_CHAPTER;

export const ingots = (num: number): string => `1:${itemType.currency}:${num}`;
const experience = (num: number): string => `1:${itemType.exp}:${num}`;
const cultivation = (num: number): string => `4:${itemType.currency}:${num}`;

/** The checkpoint that a new player reaches in one go, before he has to wait for idle income. */
const FIRST_SITTING = 22;

/** The level that checkpoints alone bring: nearly one for each in the first chapter, then ever less. */
const levelAfter = (id: number): number =>
  Math.min(1.2 + 0.88 * id, 10 + 0.42 * (id - IN_CHAPTER), 15 + 0.2 * (id - FIRST_SITTING));
const experienceAfter = (id: number): number => (id ? experienceFor(levelAfter(id)) : 0);

/** Later checkpoints ask for more than they bring, so the road lasts for days. */
export const levelFor = (id: number): number =>
  Math.floor(id <= FIRST_SITTING ? levelAfter(id - 1) : 15 + 0.37 * (id - FIRST_SITTING));

export function awardOf(id: number): string {
  const weight = isBoss(id) ? 3 : 1;
  return joined([
    experience(experienceAfter(id) - experienceAfter(id - 1)),
    copper((1800 + 120 * id) * weight),
    pills((12 + Math.floor(id / 3)) * weight),
    isBoss(id) ? joined([stones(10), ingots(40 + 10 * chapterOf(id))]) : '',
  ]);
}

/** From this checkpoint on, idling brings dispatch tickets: players are near the level that opens dispatch. */
const TICKETS_FROM = 31;
const ticketsAt = (id: number): string => (id >= TICKETS_FROM ? `9:${itemType.currency}:5` : '');

/** The idle income per minute. */
export const incomeOf = (id: number): string =>
  joined([
    experience(3 + Math.floor(id / 6)),
    copper(40 + 4 * id),
    cultivation(1 + Math.floor(id / 8)),
    pills(1),
    ticketsAt(id),
  ]);

interface Foes {
  lv: number;
  strength: number;
  size?: number;
  heroIds?: readonly number[];
}

/**
 * The enemies of the first checkpoints: the small fry of whom the stories tell. The first heroes defeat them without
 * having grown. Later enemies keep up with a growing team.
 */
const GUIDED: readonly Foes[] = [
  // This enemy survives the first blow, so that there is time to teach automatic play.
  { heroIds: [204], lv: 1, strength: 0.4 },
  { heroIds: [204, 404], lv: 1, strength: 0.25 },
  { heroIds: [204, 502], lv: 2, strength: 0.4 },
  { heroIds: [204, 404, 501], lv: 2, strength: 0.4 },
  { heroIds: [402, 404, 501], lv: 3, strength: 0.42 },
];

/** Checkpoints whose enemies suit each other so well that they need less strength. */
const WELL_MATCHED = [54, 59, 60];

export function foesOf(id: number): Foes {
  const strength =
    Math.min(0.6 + id * 0.015, 0.7 + id * 0.007) * (isBoss(id) ? 0.78 : 1) * (WELL_MATCHED.includes(id) ? 0.82 : 1);
  return (
    GUIDED[id - 1] ?? {
      size: id <= 8 ? 3 : id <= 13 ? 4 : 5,
      lv: Math.round(Math.max(1 + id * 0.9, id * 1.15 - 5)),
      strength,
    }
  );
}
