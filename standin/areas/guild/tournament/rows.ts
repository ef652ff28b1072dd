/** Awards of the sect tournament, and the prizes of its wheel. */
import type { Pictures, Rows } from '../../../area.ts';

const TOKEN = 243;
const WAY = 4243;

/** The places of a range, and how much its awards are worth. */
const RANGES = [
  [1, 1, 40],
  [2, 2, 30],
  [3, 3, 24],
  [4, 4, 20],
  [5, 8, 14],
  [9, 16, 10],
  [17, 32, 6],
  [33, 64, 3],
] as const;
/** How many times a place's award the leader, the deputy and all others get. */
const SHARES = [1.5, 1.2, 1];

const awardFor = (worth: number): string =>
  [
    `1:1:${Math.round(50 * worth)}`,
    `13:1:${Math.round(20 * worth)}`,
    `2:1:${Math.round(20_000 * worth)}`,
    `${TOKEN}:5:${Math.ceil(worth / 4)}`,
  ].join('#');

/** A prize and how often it comes in a hundred spins. */
const PRIZES = [
  ['1:1:500', 4],
  ['2:1:100000', 22],
  ['31:5:1', 12],
  ['13:1:200', 18],
  ['32:5:1', 5],
  ['121:5:20', 20],
  ['3:5:2', 12],
  ['124:5:1', 7],
] as const;

export const rows: Rows = {
  gameConfig: [
    { name: 'yanwu_recruit_prop', value: `${TOKEN}:5:1` },
    { name: 'yanwu_recruit_cost', value: '1:1:100' },
    { name: 'yanwu_invest', value: `${TOKEN}:5:1` },
  ],
  factionyanwuRankConfig: RANGES.flatMap(([min, max, worth], i) =>
    SHARES.map((share, post) => ({ id: 3 * i + post + 1, min, max, type: post + 1, award: awardFor(share * worth) })),
  ),
  factionyanwuRecruitConfig: PRIZES.map(([award, recruit], i) => ({
    id: i + 1,
    award,
    display: i + 1,
    isShow: 1,
    recruit,
    tenRecruit: recruit,
  })),
  propsConfig: [
    {
      id: TOKEN,
      name: '演武令',
      type: 1,
      quality: 4,
      icon: 'image/PropIcon/prop_243.png',
      intro: '公会演武的信物，可转动一次演武转盘。参与演武竞猜即可获得。',
      award: '0',
      cost: '0',
      source: String(WAY),
    },
  ],
  gainWayConfig: [{ id: WAY, text: '公会演武', icon: 'image/gainWay/sectTournament.png', skipId: WAY, showAward: '0' }],
};

export const pictures: Pictures = {
  'MainCity/mianGuildZBSImg.png': { kind: 'activityIcon', sign: 'flying-flag:blue' },
  'image/PropIcon/prop_243.png': { sign: 'crossed-swords:gold' },
  'image/gainWay/sectTournament.png': { kind: 'sign', sign: 'crossed-swords:steel' },
};
