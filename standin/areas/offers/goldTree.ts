/** Payments earn draws from a tree that bears ingots. */
import { drawsFor, stageAt } from '../../../src/game/offers/goldTree/steps.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, crowd, grant, HOUR, type Player, pay, refuse } from '../../area.ts';
import { GOLD_TREE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun, startOfRun } from '../activity/runs.ts';
import { role } from '../player/role.ts';
import { onPayment } from '../recharge/orders.ts';

const [GETAWARD, JILUXINXI] = [31945, 31946] as const;

/**
 * The columns are the payment, the draws and the price of a draw in 1:1.
 */
const steps = [
  [6, 1, 0],
  [30, 1, 50],
  [98, 2, 100],
  [198, 2, 200],
  [328, 3, 300],
  [648, 3, 500],
] as const;
/**
 * The range grows with the price but never falls below 60 to 300. A price of 50 still gives 60 to
 * 300, 100 gives 120 to 300, and 500 gives 600 to 1500.
 */
const tree = steps.map(([charge, times, cost], i) => ({
  id: i + 1,
  charge,
  times,
  goldcon: cost ? `1:1:${cost}` : '0',
  minget: `1:1:${Math.max(60, cost * 1.2)}`,
  maxget: `1:1:${Math.max(300, cost * 3)}`,
  recruit: '0',
}));

const listing = announced([
  { id: GOLD_TREE, type: ActivityCMD.ZHAOCAISHU, name: '招财树', word: '招财', sign: 'bonsai-tree:gold' },
]);
export const { pictures } = listing;
export const rows = {
  ...listing.rows,
  goldRecruitConfig: tree,
  tipsConfig: [{ id: 239, text: '招财次数不足，充值可获得招财机会' }],
};

const state = ofRun(GOLD_TREE, ({ isVeteran }) => ({
  paid: isVeteran ? 36 : 0,
  used: 0,
  drawn: [] as { time: number; award: string }[],
}));
// Payments only raise this sum; the draws are derived from it whenever they are needed and are not
// stored.
onPayment((player, price) => {
  state(player).paid += price;
});
/**
 * Draws earned by the payments so far, less those used, and never below zero.
 */
const left = (player: Player): number => Math.max(0, drawsFor(state(player).paid, tree) - state(player).used);

atLogin(31944, (player) => ({
  num: state(player).paid,
  goldRecruitNum: left(player),
  userBoxNum: state(player).used,
  activityId: GOLD_TREE,
}));
answer(GETAWARD, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const own = state(player);
  if (!left(player)) refuse('招财次数不足');
  // The stage depends on the draws already used, so it must be read before used goes up. The
  // refusal above comes first, because the assertion here relies on a draw being left.
  const stage = stageAt(own.used, tree)!;
  const [least, most] = [stage.minget, stage.maxget].map((text) => Number(text.split(':')[2])) as [number, number];
  // A stage with '0' is free and skips pay. Otherwise the price is taken before the award is drawn
  // and the draw is counted.
  const cost = stage.goldcon === '0' ? '' : pay(player, stage.goldcon);
  const award = grant(player, `1:1:${player.random.between(least, most)}`);
  own.used++;
  own.drawn.push({ time: player.now, award });
  return { cost, award };
});
answer(JILUXINXI, (_, player) => {
  const startTime = startOfRun(player, GOLD_TREE);
  // Invented draws of other players, one for each hour of the run. Their amounts depend on the
  // position alone, so they are the same at every request: 120, 197, 274 and so on.
  const others = crowd.slice(0, 12).map(({ name }, i) => ({
    time: startTime + (i + 1) * HOUR,
    value: { name, award: `1:1:${120 + ((i * 77) % 500)}` },
  }));
  const own = state(player).drawn.map(({ time, award }) => ({ time, value: { name: role(player).petName, award } }));
  // Entries whose hour has not come yet are held back, so three hours into the run three of the
  // others are shown. The player's own draws follow them, and the list is not sorted by time.
  const records = [...others, ...own].filter(({ time }) => time <= player.now);
  return { allGoldRecruitRecord: records.map(({ time, value }) => ({ key: String(time), value })) };
});
