/** Gifts on sale for some hours. The client begins most sales by itself; they are noted when it buys or logs in. */
import { HeroBigAction } from '../../../src/core/tableFixes.ts';

import { giftKind, withShowing } from '../../../src/game/shop/gifts/giftEntries.ts';
import type { UserHeroGiftInfo } from '../../../src/schema/types.ts';
import { answer, atLogin, type Player, part, type Rows, refuse, rowsOf } from '../../area.ts';
import { clearedCheckpoints } from '../adventure/progress.ts';
import { looksOf } from '../hero/rows.ts';
import { role } from '../player/role.ts';
import { OrderType, sell } from '../recharge/orders.ts';
import { mainTower } from '../tower/main.ts';

const KAIFANG = 31843;

/**
 * Used both as the `type` looked up in systemOpenConfig and as the number after the colon in the
 * arena group's `need`.
 */
const ARENA = 2;
const [HERO_HELP, TRAINING] = [2, 6];
const HOURS = 12;

/**
 * Every group is sold at each of these steps. `num` is how often one gift can be bought, and
 * `topUp` is the sum that the order is placed for.
 */
const prices = [
  { topUp: 6, discounts: 430, num: 1, award: '1:1:60#31:5:5#1:5:100#2:1:100000' },
  { topUp: 30, discounts: 530, num: 2, award: '1:1:300#32:5:5#3:5:5#2:5:100' },
  { topUp: 98, discounts: 400, num: 1, award: '1:1:980#32:5:15#14:5:2#13:5:1' },
];
/**
 * The order matters: ids and group ids come from the position, and players' entries keep those
 * ids. A group put in the middle would make old entries point to other gifts, so add new ones at
 * the end.
 */
const groups = [
  { type: HERO_HELP, need: '0', name: '名将礼包', face: 105, text: '良将还需良驹配，这份军资，助仙友麾下再添锋芒！' },
  { type: TRAINING, need: '0', name: '修行礼包', face: 102, text: '仙友修为大进，可喜可贺。些许丹药，聊表心意。' },
  {
    type: giftKind.checkpoint,
    need: '15',
    name: '闯关礼包',
    face: 304,
    text: '一路披荆斩棘，辛苦了！前路更险，带上这些再走。',
  },
  {
    type: giftKind.checkpoint,
    need: '50',
    name: '闯关豪礼',
    face: 406,
    text: '五十重关隘已在身后，这份厚礼，仙友当之无愧。',
  },
  {
    type: giftKind.towerFloor,
    need: '15',
    name: '登塔礼包',
    face: 302,
    text: '塔高风急，仙友且收下这份补给，再上一层！',
  },
  {
    type: giftKind.feature,
    need: `1:${ARENA}`,
    name: '竞技助力',
    face: 405,
    text: '竞技场已开，群雄在前，岂可空手赴会？',
  },
  { type: giftKind.lostFight, need: '0', name: '重整旗鼓', face: 506, text: '胜败乃兵家常事。整顿一番，再战便是！' },
];
/**
 * The third group with the second price gets id 31 and groupId 3, and runs for 12 * 3600 = 43200
 * seconds. Ids stay unique as long as there are at most ten prices.
 */
const gifts = groups.flatMap(({ face, ...group }, i) =>
  prices.map((price, j) => ({
    ...group,
    ...price,
    id: (i + 1) * 10 + j,
    groupId: i + 1,
    time: HOURS * 3600,
    topUpNum: '0',
    image: HeroBigAction + looksOf(face).imageAction,
  })),
);
type Gift = (typeof gifts)[number];

export const rows: Rows = { activityLimitGiftConfig: gifts };

/**
 * An entry with its end at 0 is over from the start, yet it exists, so `show` passes over it and
 * doesn't begin the sale anew.
 */
const ended = ({ id }: Gift): UserHeroGiftInfo => ({ giftId: id, startTime: 0, endTime: 0, buyNum: 0 });
/**
 * Without a row for the arena this is 0, and the arena then counts as open for everybody.
 */
const arenaLevel = (): number => rowsOf('systemOpenConfig').find(({ type }) => type === ARENA)?.lv ?? 0;

/**
 * Only checkpoint and tower gifts can pass. Other types fall back to -1, which is below even a
 * need of '0', and a need such as '1:2' becomes NaN, which fails every comparison. With 20
 * checkpoints cleared, the gifts that need 15 pass and those that need 50 don't.
 */
function milestonesPassed(player: Player): Gift[] {
  const reached: Record<number, number> = {
    [giftKind.checkpoint]: clearedCheckpoints(player),
    [giftKind.towerFloor]: mainTower(player).cleared,
  };
  return gifts.filter(({ type, need }) => Number(need) <= (reached[type] ?? -1));
}

/** The gifts that are or were on sale. Those for what the player has reached at the start are over. */
const showings = part('limited gifts', (player) => {
  const ofArena = role(player).userLv < arenaLevel() ? [] : gifts.filter(({ type }) => type === giftKind.feature);
  const past = [...ofArena, ...milestonesPassed(player)];
  const running = gifts.filter(({ type }) => player.isVeteran && (type === HERO_HELP || type === TRAINING));
  // Starts from the finished entries and adds, for a veteran only, the two groups that are on sale
  // right away.
  return { entries: running.reduce((entries, gift) => withShowing(entries, gift, player.now), past.map(ended)) };
});

const entryOf = (player: Player, { id }: Gift) => showings(player).entries.find(({ giftId }) => giftId === id);

/**
 * Begins the sale of those gifts that have no entry yet. Calling it again with the same gifts
 * changes nothing, so a sale that runs or is over is not prolonged.
 */
function show(player: Player, shown: readonly Gift[]): void {
  const state = showings(player);
  for (const gift of shown.filter((it) => !entryOf(player, it)))
    state.entries = withShowing(state.entries, gift, player.now);
}

// Notes what was reached since the last login. Milestones from before the state was first made
// already have ended entries and stay over.
atLogin(1000221, (player) => {
  show(player, milestonesPassed(player));
  return { userHeroGift: showings(player).entries };
});
answer(KAIFANG, ({ openId }, player) => {
  // The colon is part of the comparison, so that feature 2 doesn't match a need that ends in 12.
  show(
    player,
    gifts.filter(({ type, need }) => type === giftKind.feature && need.endsWith(`:${openId}`)),
  );
  return {};
});

sell(OrderType.limitGift, ({ id }, player) => {
  const gift = gifts.find((it) => it.id === id) ?? refuse('礼包不存在');
  const state = showings(player);
  // A gift without an entry counts as over, too.
  const isOver = (entryOf(player, gift)?.endTime ?? 0) <= player.now;
  // Only the gifts for a lost fight can come back after their time; for the other types an ended
  // entry is final.
  if (gift.type === giftKind.lostFight && isOver) state.entries = withShowing(state.entries, gift, player.now);
  // The client shows a whole group at once, so buying one gift also notes its neighbours that have
  // no entry.
  show(
    player,
    gifts.filter(({ groupId }) => groupId === gift.groupId),
  );
  // Looked up only now, because the steps above may have replaced the list of entries.
  const entry = entryOf(player, gift);
  if (!entry || entry.endTime <= player.now) refuse('礼包已过期');
  if (entry.buyNum >= gift.num) refuse('已购买该礼包');
  // The check uses nothing up: the purchase is counted when `sold` is called.
  return { topUpId: gift.topUp, award: gift.award, sold: () => entry.buyNum++ };
});
