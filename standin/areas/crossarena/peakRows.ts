import type { Rows } from '../../area.ts';

const settings = {
  // Ours: all of these.
  dueltall_sign_up_hours: 36, // from Monday on
  dueltall_fight_max: 6,
  dueltall_fight_minutes: 120, // until a spent fight comes back
  dueltall_fight_cost: '1:1:40',
  dueltall_deploy_hours: 24, // between free changes of the defence
  dueltall_deploy_cost: '1:1:50', // of any other change
};

/** First and last rank of a band, and how many ranks lie from one opponent to the next there. */
const BANDS = [
  [1, 1, 1],
  [2, 2, 1],
  [3, 3, 1],
  [4, 10, 1],
  [11, 20, 2],
  [21, 40, 2],
  [41, 999, 3],
] as const;
const STREAKS = [3, 5, 8, 12, 20, 30];
const PROTECTED_MINUTES = 60;

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  dueltallRankConfig: BANDS.map(([min, max, intterval], i) => {
    const award1 = `12:1:${24 - 2 * i}#2:1:${12_000 - 1000 * i}`;
    return { id: i + 1, min, max, award1, award2: '12:1:4#2:1:3000', intterval, byFail: PROTECTED_MINUTES };
  }),
  dueltallTopConfig: BANDS.map(([min, max], i) => {
    const worth = BANDS.length - i;
    return {
      id: i + 1,
      min,
      max,
      award1: `12:1:${200 * worth}#1:1:${100 * worth}#2:1:${40_000 * worth}`,
      award2: `12:1:${100 * worth}#3:5:${worth}`,
      award3: `12:1:${100 * worth}#1:1:${50 * worth}`,
    };
  }),
  dueltallWinConfig: STREAKS.map((killstrrak, i) => {
    return { id: i + 1, killstrrak, award: `12:1:${30 * (i + 1)}#1:1:${20 * (i + 1)}` };
  }),
};
