/*
 * Builds the config rows of the hints and the pictures of their icons from the one list `ways`.
 * Both take the icon's path from the position in the list, so row and picture stay in step when an
 * entry is added or moved.
 */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import { leadFeature, leadWay } from '../../../src/game/lead/features.ts';
import type { Pictures, Rows } from '../../area.ts';

const FIRST_CHARGE = 1014;

/** Ways to become stronger, which a defeat offers: the first four that are open. */
const ways = [
  { word: '首充', sign: 'present:red', skipId: 15, activityId: FIRST_CHARGE },
  { word: '升级英雄', sign: 'upgrade:gold', skipId: TO_HEROES },
  { word: '提升境界', sign: 'meditation:gold', skipId: leadWay.realm, systemOpenId: leadFeature.realm },
  { word: '挂机收益', sign: 'hourglass:wood', skipId: 1 },
  { word: '购买材料', sign: 'two-coins:gold', skipId: 3, systemOpenId: 25 },
];
const iconOf = (index: number): string => `image/activity/loseWay${index + 1}.png`;

export const pictures: Pictures = Object.fromEntries(ways.map(({ word, sign }, i) => [iconOf(i), { word, sign }]));

/**
 * `word` and `sign` only describe the picture and are kept out of the rows; the rest of an entry
 * passes through unchanged.
 */
export const rows: Rows = {
  closeWayConfig: ways.map(({ word, sign, ...way }, i) => ({ id: i + 1, icon: iconOf(i), ...way })),
  gameConfig: [{ name: 'fight_cut_popup', value: '4' }],
  tipsConfig: [
    { id: 244, text: '该玩法只能自动战斗' },
    { id: 1013, text: '下一场战斗已在后台开始' },
  ],
};
