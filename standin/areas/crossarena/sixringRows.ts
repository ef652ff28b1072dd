/*
 * Turns a few short lists into the config tables and pictures of the six-ring arena. The guardians
 * are worked out once and feed two tables: their fighters go to `arenaNpcConfig`, and
 * `sixRingTeamConfig` refers to those by team. Settings are stored as strings, so readers convert
 * them back to numbers.
 */
import type { Pictures, Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { tabPictures } from '../common/contestRows.ts';

/**
 * The one ticket that is granted, sold and paid for a challenge; its id must match the
 * `propsConfig` row below.
 */
export const RING_TICKET = '242:5:1';

const settings = {
  six_ring_atk_cost: RING_TICKET,
  six_ring_atk_award_day: '1:3:5',
  six_ring_award_day_1: '12:1:60#2:1:30000',
  six_ring_award_day_2: '12:1:120#1:1:50#3:5:1',
  six_ring_award_day_3: '12:1:240#1:1:100#32:5:1',
  six_ring_challenge_price: '1:1:50',
  six_ring_integral: 1000,
  // Ours: a season's days with fights, the hours for challenges, and the levels for entering and for skipping fights.
  six_ring_season_days: 13,
  six_ring_fight_hours: '10:22',
  six_ring_open_level: 60,
  six_ring_skip_level: 60,
};

/** Each of the computer's targets has three teams, the first the strongest. */
const guardians = (
  [
    ['天道守将', 60, 900],
    ['人道守将', 70, 1000],
    ['修罗道守将', 80, 1100],
    ['畜生道守将', 100, 1200],
    ['饿鬼道守将', 120, 1350],
    ['地狱道守将', 140, 1500],
  ] as const
).map(([name, lv, integral], i) => {
  // Ids step by 100 for each guardian and by 10 for each team, so the second guardian's teams
  // start at 1100, 1110 and 1120. Levels fall by a fifth of the first: 60, 48, 36.
  const teams = [0, 1, 2].map((n) => npcTeam({ firstId: 1000 + 100 * i + 10 * n, lv: Math.round(lv * (1 - n / 5)) }));
  return { id: i + 1, name, integral, teams, fightnum: 60_000 * (i + 2) };
});

/**
 * First and last rank of each band, without gaps; a rank above 999 finds no award.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
  [51, 999],
] as const;

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  propsConfig: [
    {
      id: 242,
      name: '擂台令',
      type: 1,
      quality: 4,
      icon: 'image/PropIcon/prop_242.png',
      skip: 4001,
      intro: '六道擂台的请战令牌，每次挑战消耗一枚。',
      award: '0',
      cost: '0',
      source: '4001',
    },
  ],
  gainWayConfig: [{ id: 4001, text: '六道擂台', icon: 'image/gainWay/sixRings.png', skipId: 4001, showAward: '0' }],
  arenaNpcConfig: guardians.flatMap(({ teams }) => teams.flatMap((team) => team.rows)),
  sixRingTeamConfig: guardians.map(({ teams: [one, two, three], ...row }, i) => ({
    ...row,
    npcTeam1: one!.npc,
    npcTeam2: two!.npc,
    npcTeam3: three!.npc,
    sexid: i % 2,
    fashion: 1 + (i % 3),
  })),
  sixRingAwardConfig: BANDS.map(([min, max], i) => {
    const worth = BANDS.length - i;
    // The first band is worth 7 and the last 1, so currency 12 runs from 2100 down to 300. Tickets
    // go to the first four bands: 14, 12, 10 and 8.
    const award = `12:1:${300 * worth}#1:1:${150 * worth}#2:1:${40_000 * worth}${i < 4 ? `#242:5:${2 * worth}` : ''}`;
    return { id: i + 1, min, max, award, win: 30, fail: 10, floatPlus: 5, floatMinus: 5 };
  }),
};

const tabs = [
  ['擂台', 'linked-rings:gold'],
  ['排行', 'podium:gold'],
  ['奖励', 'present:red'],
  ['荣耀', 'laurels-trophy:gold'],
] as const;

export const pictures: Pictures = {
  'image/PropIcon/prop_242.png': { sign: 'linked-rings:gold' },
  'image/PropIcon/currency12.png': { sign: 'medal:jade' },
  'image/gainWay/sixRings.png': { kind: 'sign', sign: 'linked-rings:gold' },
  ...tabPictures('Ldlt/ldlt_tab', tabs),
};
