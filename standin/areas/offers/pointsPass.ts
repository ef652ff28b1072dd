/** Passes whose rows are reached by points. */
import { answer, grant, itemKind, joined, type Player, pay, type Rows, refuse, rowsOf } from '../../area.ts';
import { claimPassRow, noMarks } from '../common/pass.ts';
import { type OrderType, sell } from '../recharge/orders.ts';
import { type Season, seasons } from './season.ts';

interface PointsPass {
  name: string;
  days: number;
  /** The item type of its points. */
  item: number;
  table: 'activityWarmakesDayConfig' | 'activityWarmakesQimenConfig';
  commands: { state: 31844 | 33701; claim: 31845 | 33703; points: 31846 | 33702 };
  orderType: OrderType;
  topUpId: number;
  /** The names of settings: award and price of the advanced tier, and the points of one purchase with their price. */
  settings: readonly [award: string, price: string, points: string, pointsPrice: string];
  /** How many points lie between two rows. */
  step: number;
  awards: readonly (readonly [common: string, advanced: string])[];
  veteranPoints: number;
}

const ROWS = 30;
const VERSION = 1;
const POINTS = 20;
const POINTS_PRICE = 40;
const BONUS = 150;

interface PointsSeason extends Pick<PointsPass, 'name' | 'days' | 'item' | 'orderType' | 'topUpId' | 'veteranPoints'> {
  /** What its advanced tier brings at once. */
  award: string;
  /** The rows whose common awards the veteran has. */
  veteranIds: readonly number[];
}

/** The seasons of a pass whose points have an item type of their own, and the sale of its advanced tier. */
export function pointsSeasons(pass: PointsSeason) {
  const { item, topUpId, award } = pass;
  const season = seasons<Season>(pass.name, pass.days, ({ isMidway }) => ({
    marks: isMidway ? { common: [...pass.veteranIds], advanced: [] } : noMarks(),
    isBought: false,
    points: isMidway ? pass.veteranPoints : 0,
  }));
  itemKind(item, {
    ids: [1],
    count: (player) => season.of(player).points,
    add: (player, _, num) => {
      season.of(player).points += num;
    },
  });
  sell(pass.orderType, (_, player) => ({
    topUpId: season.of(player).isBought ? refuse('已经购买') : topUpId,
    award,
    sold: () => {
      season.of(player).isBought = true;
    },
  }));
  return season;
}

/** Answers the requests of a pass, and returns its rows for the tables. */
export function pointsPass(pass: PointsPass): Rows {
  const { item, table, commands, step, awards, settings, topUpId } = pass;
  const own = `1:1:${topUpId * 10}#1:${item}:${BONUS}`;
  const season = pointsSeasons({ ...pass, award: own, veteranIds: [1, 2, 3, 4] });

  answer(commands.state, (_, player: Player) => {
    const { marks, isBought, points } = season.of(player);
    return {
      exp: points,
      awardId: marks.common.join(':'),
      surAwardId: marks.advanced.join(':'),
      isBuy: Number(isBought),
      version: VERSION,
      ...season.timesOf(player),
    };
  });
  answer(commands.claim, ({ ids }, player: Player) => {
    const { marks, isBought, points } = season.of(player);
    const rows = rowsOf(table).filter(({ id }) => ids.split(':').includes(String(id)));
    if (!rows.length) refuse('奖励不存在');
    return {
      award: joined(rows.map((row) => claimPassRow(player, marks, row, { isReached: points >= row.exp, isBought }))),
    };
  });
  answer(commands.points, ({ costNum }, player: Player) => {
    if (costNum <= 0 || costNum % POINTS_PRICE) refuse('数量有误');
    pay(player, `1:1:${costNum}`);
    grant(player, `1:${item}:${(costNum / POINTS_PRICE) * POINTS}`);
    return {};
  });

  const [award, price, points, pointsPrice] = settings;
  return {
    [table]: Array.from({ length: ROWS }, (_, i) => {
      const [common, advanced] = awards[i % awards.length]!;
      return { id: i + 1, exp: step * (i + 1), award: common, superAward: advanced, version: VERSION };
    }),
    gameConfig: [
      { name: award, value: own },
      { name: price, value: String(topUpId) },
      { name: points, value: `1:${item}:${POINTS}` },
      { name: pointsPrice, value: `1:1:${POINTS_PRICE}` },
    ],
  };
}
