/** The idle income: banked, claimed, or taken in advance. */
import {
  answer,
  atLogin,
  book,
  daily,
  grant,
  type Player,
  pay,
  type Rows,
  refuse,
  rowsOf,
  setting,
} from '../../area.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { ingots } from './curve.ts';
import { adventure, bank, incomeFor } from './progress.ts';

const [CHECKPOINT_PRE_MINUTE, CHECKPOINT_GET_IDLE_AWARD, CHECKPOINT_RAPID] = [32001, 32002, 32003] as const;

const FREE = 1;
const QUICK_MINUTES = 120;
/**
 * The ingot price of each paid quick idle of a day in turn. `rows` makes them `rapidCombatConfig`,
 * and a use beyond the list costs as much as the last one.
 */
const PRICES = [30, 50, 80, 100, 150];

export const quickIdles = daily('quickIdles', () => ({ free: 0, paid: 0 }));

type Allowance = (player: Player) => { free: number; paid: number } | undefined;
/**
 * The allowances add up: this first one comes from the settings, and later ones join through
 * `allowQuickIdles`. One that returns undefined for a player counts as zero.
 */
const allowances: Allowance[] = [
  () => ({ free: Number(setting('first_rapid_combat')), paid: Number(setting('rapid_combat_frequency')) }),
];

/** For privileges and events that allow more quick idles a day. */
export function allowQuickIdles(allowance: Allowance): void {
  allowances.push(allowance);
}

atLogin(1000211, (player) => {
  const idleAward = bank(player);
  const { checkpoint, since } = adventure(player);
  return {
    userCheckpointMsg: { checkpointId: checkpoint, lastActiveTime: player.now, lastGetAwardTime: since, idleAward },
    freeRapidNum: quickIdles(player).free,
    expenditureRapidNum: quickIdles(player).paid,
  };
});

answer(CHECKPOINT_PRE_MINUTE, (_, player) => ({ idleAward: bank(player) }));

answer(CHECKPOINT_GET_IDLE_AWARD, (_, player) => {
  // `bank` returns an empty string until a minute has been counted, and the claim is then refused
  // before any state changes.
  const award = bank(player) || refuse('挂机满一分钟才能领取');
  // `bankedMinutes` has to go back to zero with `since`. Otherwise, after a claim of 30 minutes,
  // `bank` would add nothing until 31 new minutes had passed.
  Object.assign(adventure(player), { since: player.now, banked: '', bankedMinutes: 0 });
  did(player, TaskDataMsg.HANGUP_AWARD);
  return { award: grant(player, award) };
});

answer(CHECKPOINT_RAPID, ({ type, cost }, player) => {
  const used = quickIdles(player);
  const kind = type === FREE ? 'free' : 'paid';
  const allowed = allowances.reduce((sum, allowance) => sum + (allowance(player)?.[kind] ?? 0), 0);
  if (used[kind] >= allowed) refuse('今日快速挂机次数已用完');
  if (kind === 'paid') {
    // `used.paid` counts from 0, so it is the index of the next price: with 2 already bought, the
    // third price, 80, applies. The counter may go up only after this lookup.
    const prices = rowsOf('rapidCombatConfig');
    const price = (prices[used.paid] ?? prices.at(-1)!).consume;
    // The reply doesn't tell the price: the client takes off the `cost` that it has sent.
    if (cost !== price) refuse('价格有误');
    pay(player, price);
  }
  used[kind]++;
  did(player, TaskDataMsg.SPEED_FIGHT);
  did(player, TaskDataMsg.HANGUP_AWARD);
  return { freeRapidNum: used.free, rapidNum: used.paid, award: grant(player, incomeFor(player, QUICK_MINUTES)) };
});

book('quickIdles', (player) => ({ ...quickIdles(player) }));

/**
 * They become `gameConfig` rows with string values, hence the `Number` around `setting` where they
 * are read. `rapid_combat_time` limits what `bank` gathers: 480 minutes, or eight hours, before a
 * VIP's extra minutes.
 */
const settings = {
  first_rapid_combat: 1,
  rapid_combat_frequency: 3,
  rapid_combat_time: 480,
  function_first_rapid_combat: 1,
  function_rapid_combat_frequency: 2,
  privilege_first_rapid_combat: 3,
  privilege_rapid_combat_frequency: 8,
  auto_fight_checkpoint: 10,
  idle_skill_time: 4,
  idle_npc_hp: 2,
  idle_player_atk: 1,
};

export const rows: Rows = {
  rapidCombatConfig: PRICES.map((price, index) => {
    const number = index + 1;
    return { id: number, number, consume: ingots(price), nextId: number < PRICES.length ? number + 1 : -1 };
  }),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: [{ id: 219, text: '今日快速挂机次数已用完' }],
  effectConfig: [{ id: 20001, type: 1, image: 'image/SkillEffect/dead', size: '100:160', zoom: 1, background: '0' }],
};
