/** Chests from adventure fights, which unlock one after the other. */
import {
  answer,
  daily,
  grant,
  itemType,
  MINUTE,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowsOf,
} from '../../area.ts';

const [INFO, UNLOCK, SPEED_UP, OPEN] = [31050, 31051, 31052, 31053] as const;

const EARLY_OPENINGS = 10;

/**
 * Name, minutes to unlock, and award. The position plus 1 serves as id and as quality, so the
 * order matters to `iconOf` and to UNLOCK.
 */
const kinds = [
  ['青竹宝箱', 15, '2:1:100000#3:5:2'],
  ['玄铁宝箱', 60, '2:1:300000#1:1:50#103:5:2'],
  ['紫檀宝箱', 240, '1:1:150#31:5:1#104:5:3'],
  ['龙纹宝箱', 480, '1:1:300#32:5:1#105:5:2'],
] as const;
const iconOf = (quality: number): string => `image/Treasure/chest${quality}.png`;

export const rows: Rows = {
  treasureConfig: kinds.map(([treasureName, minutes, propAward], i) => ({
    id: i + 1,
    treasureName,
    qualityTreasure: i + 1,
    timeTreasure: minutes * 60,
    costTimeTreasure: `1:${itemType.currency}:1`,
    propAward,
    icon: iconOf(i + 1),
    treasureAction: 'image/Treasure/open-treasure-chest_gold.sk',
  })),
  gameConfig: [{ name: 'treasure_speed_num', value: String(EARLY_OPENINGS) }],
  tipsConfig: [
    { id: 210, text: '请先选择一个宝箱' },
    { id: 211, text: '今日提前解锁次数已用完' },
    { id: 212, text: '请先开启正在解锁的宝箱' },
  ],
};
export const pictures: Pictures = Object.fromEntries(
  kinds.map((_, i) => [iconOf(i + 1), { kind: 'treasureChest', quality: i + 1 }]),
);

/**
 * In boxList, a `state` of 0 means locked; any other value is the time at which the unlocking
 * ends.
 */
const chests = part('treasureChests', ({ isVeteran }) => ({
  boxList: isVeteran ? kinds.map((_, i) => ({ id: i + 1, state: 0, boxQuality: i + 1 })) : [],
  /** 1 once the free early opening is used. */
  first: 0,
}));
const today = daily('treasureChestsToday', () => ({ count: 0 }));

/**
 * Returns the live entry, so UNLOCK can set its state directly.
 */
const chestOf = (player: Player, boxId: number) =>
  chests(player).boxList.find(({ id }) => id === boxId) ?? refuse('宝箱不存在');
/**
 * Leaves the check of the time to its callers. It replaces boxList with a new array, so an answer
 * has to read the list again afterwards, as both callers do.
 */
function open(player: Player, boxId: number): string {
  const state = chests(player);
  const { boxQuality } = chestOf(player, boxId);
  state.boxList = state.boxList.filter(({ id }) => id !== boxId);
  return grant(player, rowsOf('treasureConfig').find((row) => row.qualityTreasure === boxQuality)!.propAward);
}

answer(INFO, (_, player) => ({ ...chests(player), ...today(player) }));
answer(UNLOCK, ({ boxId }, player) => {
  const { boxList } = chests(player);
  const chest = chestOf(player, boxId);
  // A chest that has finished but isn't opened yet still has a time here, so it has to be opened
  // before the next can start.
  if (boxList.some(({ state }) => state > 0)) refuse('已有宝箱正在解锁');
  // The table holds minutes: quality 2 takes 60 of them from now.
  chest.state = player.now + kinds[chest.boxQuality - 1]![1] * MINUTE;
  return { boxList };
});
answer(SPEED_UP, ({ boxId }, player) => {
  const state = chests(player);
  const left = chestOf(player, boxId).state - player.now;
  // Covers both a locked chest, whose 0 lies far before now, and one that is already done.
  if (left <= 0) refuse('宝箱没有在解锁');
  if (today(player).count >= EARLY_OPENINGS) refuse('今日提前解锁次数已用完');
  // The first time is free; later each started minute costs one, so 90 seconds cost 2. The free
  // opening counts towards the daily limit as well.
  const cost = state.first ? pay(player, `1:${itemType.currency}:${Math.ceil(left / MINUTE)}`) : '';
  state.first = 1;
  today(player).count++;
  const award = open(player, boxId);
  return { cost, award, first: 1, ...today(player), boxList: state.boxList };
});
answer(OPEN, ({ boxId }, player) => {
  const { state } = chestOf(player, boxId);
  // The test for 0 is needed, since a locked chest would otherwise pass as one whose time is over.
  if (!state || state > player.now) refuse('宝箱尚未解锁');
  const award = open(player, boxId);
  return { award, boxList: chests(player).boxList };
});
