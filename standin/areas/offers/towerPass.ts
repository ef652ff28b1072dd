/*
 * Runs two passes whose awards unlock as the player clears floors of the main tower. `tracks` ties
 * each pass to its config table, its order type and the award for buying it, so the rows, the sale
 * and the claim work from the same entry. What a player has claimed is kept in `marks` under the
 * same keys, 1 and 2. The two answers send those marks, and `claimTowerPass` hands them to
 * `claimPassRow` with the floor and purchase checks.
 */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, type Pictures, type Player, part, type Rows, refuse, rowOf } from '../../area.ts';
import { builtIn, pagePictures } from '../activity/listing.ts';
import { claimPassRow, marksAsTexts, noMarks } from '../common/pass.ts';
import { OrderType, sell, timesBought } from '../recharge/orders.ts';
import { mainTower } from '../tower/main.ts';

const [GET_MSG, GET_H_MSG] = [21711, 21712] as const;

/**
 * Part of the setting names as well as of the rows, as in `permit_babel_award2`, so both change
 * together.
 */
const VERSION = 2;
const PRICE = 68;
/** The two passes, by the `type` in the request that claims an award. */
const tracks = {
  1: { table: 'permitBabelConfig', orderType: OrderType.towerPass, award: '1:1:680#2:5:100' },
  2: { table: 'permitBabelHighConfig', orderType: OrderType.highTowerPass, award: '1:1:680#3:5:20' },
} as const;
type Track = keyof typeof tracks;

builtIn([ActivityCMD.HEAVENWARTOKEN]);
export const pictures: Pictures = pagePictures('HeavenWarToken/page', 'HeavenWarToken/pageTitle.png', {
  name: '通天战令',
  word: '登塔',
  sign: 'pagoda:red',
});

/**
 * Ids count from 1 in each table, and awards alternate: floor 10 of the first pass has index 2, so
 * it is row 3 with '1:1:30'.
 */
const rowsFor = (floors: readonly number[]) =>
  floors.map((levelId, i) => ({
    id: i + 1,
    levelId,
    award: i % 2 ? '2:5:10' : '1:1:30',
    superAward: i % 2 ? '1:1:150#2:5:60' : '31:5:3#1:5:150',
    version: VERSION,
  }));

export const rows: Rows = {
  permitBabelConfig: rowsFor([3, 6, 10, 14, 18, 22, 26, 30]),
  permitBabelHighConfig: rowsFor([35, 40, 45, 50, 55, 60]),
  gameConfig: [
    { name: `permit_babel_award${VERSION}`, value: tracks[1].award },
    { name: `permit_babel_award_high${VERSION}`, value: tracks[2].award },
    { name: `permit_babel_top_up${VERSION}`, value: String(PRICE) },
  ],
};

const marks = part('towerPass', ({ isVeteran }) => ({
  1: isVeteran ? { common: [1, 2, 3], advanced: [] } : noMarks(),
  2: noMarks(),
}));

for (const { orderType, award } of Object.values(tracks)) {
  // An earlier purchase refuses the order, so each pass is sold once to a player.
  sell(orderType, (_, player) => ({
    topUpId: timesBought(player, orderType) ? refuse('已经购买') : PRICE,
    award,
  }));
}

answer(GET_MSG, (_, player) => marksAsTexts(marks(player)[1]));
answer(GET_H_MSG, (_, player) => marksAsTexts(marks(player)[2]));

/** Claims an award. `recharge/passes.ts` answers the request, because its command also serves other awards. */
export function claimTowerPass(player: Player, track: Track, awardId: number) {
  const { table, orderType } = tracks[track];
  const row = rowOf(table, awardId) ?? refuse('奖励不存在');
  const has = { isReached: mainTower(player).cleared >= row.levelId, isBought: timesBought(player, orderType) > 0 };
  const own = marks(player)[track];
  // Properties are evaluated in order, so the marks are turned into texts after `claimPassRow` has
  // run.
  return { award: claimPassRow(player, own, row, has), ...marksAsTexts(own) };
}
