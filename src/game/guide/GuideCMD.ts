/** The ids of the guides: 1000 plus the guide's number. If a guide is split, its step follows as a further digit. */
export const GuideCMD = {
  /** Stands for a story that is being told. */
  GUIDCOST: 1,
  /** Servers keep this number in the saved progress. */
  GUIDFIGHT: 998,
  GUID1001: 1001,
  GUID1002: 1002,
  GUID1003: 1003,
  GUID1004: 1004,
  GUID1005: 1005,
  GUID1006: 1006,
  GUID1007: 1007,
  GUID1008: 1008,
  GUID1009: 1009,
  GUID10090: 10090,
  GUID10091: 10091,
  GUID1010: 1010,
  GUID1011: 1011,
  GUID10110: 10110,
  GUID10111: 10111,
  GUID1012: 1012,
  GUID1013: 1013,
  GUID1014: 1014,
  GUID10140: 10140,
  GUID10141: 10141,
  GUID1015: 1015,
  GUID10150: 10150,
  GUID1017: 1017,
  GUID1018: 1018,
  GUID1020: 1020,
  GUID1021: 1021,
  GUID10210: 10210,
  GUID10211: 10211,
  GUID1022: 1022,
  GUID1023: 1023,
  GUID1024: 1024,
  GUID1025: 1025,
  GUID1026: 1026,
  GUID1027: 1027,
  GUID1031: 1031,
  GUID1032: 1032,
  GUID1033: 1033,
  GUID1034: 1034,
  GUID1035: 1035,
  GUID1036: 1036,
  GUID10360: 10360,
  GUID1037: 1037,
  GUID10370: 10370,
  GUID1038: 1038,
} as const;

export const NO_GUIDE = 0;
/** In place of an id: every checkpoint is cleared, so no guide comes any more. */
export const GUIDE_OFF = -2;

/** The events that the guide hears of. The numbers are the `triggerType` of the rows that wait for them. */
export const trigger = {
  login: -1,
  otherFight: 0,
  firstEntry: 1,
  checkpointCleared: 2,
  levelUp: 3,
  checkpointFight: 4,
  storyOver: 5,
  guideOver: 6,
  fightOpening: 7,
  fightRound: 8,
} as const;

/** What a row of `triggerEventConfig` starts. */
export const starts = { story: 1, guide: 2 } as const;

const ids = new Set<number>(Object.values(GuideCMD));
const SPLIT = new Set([9, 11, 14, 15, 21, 36, 37]);

export function guideIdOf(guideNumber: number, step: number): number {
  const id = SPLIT.has(guideNumber) ? (1000 + guideNumber) * 10 + step : 1000 + guideNumber;
  return ids.has(id) ? id : NO_GUIDE;
}

/** Whether a guide is split and has this step. */
export const hasStep = (guideNumber: number, step: number): boolean =>
  SPLIT.has(guideNumber) && guideIdOf(guideNumber, step) !== NO_GUIDE;

const G = GuideCMD;
const FIRST_EIGHT = [G.GUID1001, G.GUID1002, G.GUID1003, G.GUID1004, G.GUID1005, G.GUID1006, G.GUID1007, G.GUID1008];

/** Guides that can never be skipped. */
export const noJumpArr: readonly number[] = [G.GUIDCOST, G.GUIDFIGHT, ...FIRST_EIGHT, G.GUID1017];

/** Guides during which the adventure still shows its awards. */
export const showObtainArr: readonly number[] = [
  ...FIRST_EIGHT,
  ...[G.GUID1009, G.GUID10090, G.GUID10091, G.GUID1010, G.GUID1011, G.GUID10110, G.GUID10111],
  ...[G.GUID1012, G.GUID1013, G.GUID1014, G.GUID10140, G.GUID10141],
];
