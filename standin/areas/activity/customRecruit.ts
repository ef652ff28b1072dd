/** The custom recruit. */
import {
  answer,
  atFirst,
  atLogin,
  DAY,
  grant,
  type Pictures,
  type Player,
  pay,
  type Rows,
  refuse,
  times,
} from '../../area.ts';
import { CUSTOM_RECRUIT } from './ids.ts';
import { ofRun, openRun } from './runs.ts';

const RECUIT = 33143;

const HERO = 302;
const TARGET = 80;
const CHARM = 1502;
/**
 * Builds an amount of charms for prices and grants alike: charms(10) is '1502:5:10'.
 */
export const charms = (num: number): string => `${CHARM}:5:${num}`;
/** What each draw gives besides its prize. */
const BONUS = '3:5:1';
const CHARM_ICON = 'image/PropIcon/wishCharm.png';
/**
 * Turns percent into the unit of showRecruit: 0.8 becomes 80,000, and the chances, which add up to
 * 100, make 10,000,000. The draw uses the same numbers as weights, so the odds shown are the odds
 * drawn.
 */
const PERCENT = 100_000;

/** The prizes with their chances in percent. The first is the one that a certain number of draws guarantees. */
const prizes = (
  [
    [`${HERO}:7:1`, 0.8],
    [`${HERO}:8:10`, 4.2],
    ['303:8:10', 8],
    ['401:8:10', 8],
    ['31:5:1', 9],
    ['3:5:3', 15],
    ['61:5:3', 15],
    ['2:5:15', 18],
    ['1:5:30', 22],
  ] as const
).map(([award, chance], i) => ({
  id: i + 1,
  type: i ? 1 : 2,
  award,
  showRecruit: chance * PERCENT,
  isShow: 1,
  version: 1,
}));
/**
 * Taken by position, like type 2 above, so this prize has to stay first in the list.
 */
const guaranteed = prizes[0]!;

export const rows: Rows = {
  propsConfig: [
    {
      id: CHARM,
      name: '定制召唤符',
      type: 20,
      quality: 6,
      icon: CHARM_ICON,
      source: '1502#1501',
      award: '0',
      cost: '0',
      intro: '符上写着一位英雄的名讳，召唤的次数够了，他必会应召而来。',
    },
  ],
  gameConfig: [
    { name: 'activity_cm_cost', value: charms(1) },
    { name: 'activity_cm_award', value: BONUS },
    { name: 'activity_cm_show', value: `${HERO}:1` },
    { name: 'activity_cm_num_show', value: `${TARGET}:1` },
  ],
  activityCmRecruitConfig: prizes,
};
export const pictures: Pictures = { [CHARM_ICON]: { sign: 'falling-star:gold' } };

/**
 * A veteran starts at 52 and is granted 32 charms, enough for the 28 draws that lead to 80. A
 * freeTime of 0 lies in the past, so the first free draw is open at once.
 */
const customRecruit = ofRun(CUSTOM_RECRUIT, ({ isVeteran }) => ({
  customizeCount: isVeteran ? 52 : 0,
  freeTime: 0,
}));
atFirst((player) => player.isVeteran && grant(player, charms(32)));
atLogin(33140, (player) => ({ ...customRecruit(player), activityId: CUSTOM_RECRUIT }));

function drawOnce(player: Player): string {
  const state = customRecruit(player);
  // Counts before comparing: at 79 the next draw is the 80th and gives the guaranteed prize.
  // Winning that prize by luck also sets the count back to 0.
  const isFull = ++state.customizeCount >= TARGET;
  const prize = isFull ? guaranteed : player.random.weighted(prizes, (it) => it.showRecruit);
  if (prize === guaranteed) state.customizeCount = 0;
  return prize.award;
}

answer(RECUIT, ({ activityNum, recruitNum, type }, player) => {
  openRun(player, activityNum);
  const state = customRecruit(player);
  const isFree = type === 0;
  if (recruitNum !== 1 && recruitNum !== 10) refuse('数量有误');
  // Only a single draw can be free, and the next one opens a full day after this one, not at
  // midnight.
  if (isFree && (recruitNum > 1 || state.freeTime > player.now)) refuse('免费次数不足');
  const cost = isFree ? '' : pay(player, charms(recruitNum));
  if (isFree) state.freeTime = player.now + DAY;
  // The draws share one running count, so the guarantee can fall inside a set of ten: from 75, the
  // fifth draw gives it and the rest count anew.
  const award = grant(player, Array.from({ length: recruitNum }, () => drawOnce(player)).join('#'));
  // The state is spread in after the draws, so the answer carries the new count and free time.
  return { cost, award, extraAward: grant(player, times(BONUS, recruitNum)), ...state };
});
