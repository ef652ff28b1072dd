/** Treasure maps, which are made of three materials, and the prizes to which they lead. */
import { answer, grant, itemType, type Pictures, pay, type Rows, refuse, rowOf, rowsOf, times } from '../../area.ts';
import { wayTo } from '../common/ways.ts';

const [COMPOSE_MAPS, USE] = [31054, 31055] as const;

const MAP = 28;
/** The way to the pop-up that makes maps. */
const COMPOSE = 4207;
const WAY_ICON = 'image/gainWay/composeMap.png';

/** The prizes. Rare ones lie on every board and are announced when they are found. */
const prizes: readonly (readonly [award: string, weight: number, isRare?: boolean])[] = [
  ['2:1:200000', 2000],
  ['1:1:50', 1500],
  ['3:5:2', 1500],
  ['103:5:3', 1200],
  ['104:5:3', 900],
  ['31:5:1', 800],
  ['4:1:500', 800],
  ['1:5:20', 700],
  ['105:5:1', 200, true],
  ['1:1:500', 150, true],
  ['32:5:1', 120, true],
  ['13:5:1', 80, true],
  ['1:1:1888', 50, true],
];

export const rows: Rows = {
  sunvoFigureConfig: prizes.map(([award, weight, isRare], i) => ({
    id: i + 1,
    award,
    probilityShow: weight,
    showProbability: weight * 1000,
    probilityShow1: isRare ? 1 : 0,
    type: isRare ? 2 : 1,
    show1: isRare ? 1 : 0,
  })),
  gainWayConfig: [wayTo(COMPOSE, '合成藏宝图', { icon: WAY_ICON })],
};
export const pictures: Pictures = { [WAY_ICON]: { kind: 'sign', sign: 'treasure-map:paper' } };

answer(COMPOSE_MAPS, ({ num }, player) => {
  if (num < 1 || num > 99) refuse('数量有误');
  const cost = pay(player, times(rowOf('propsConfig', MAP)!.cost, num));
  return { cost, award: grant(player, `${MAP}:${itemType.prop}:${num}`) };
});
answer(USE, (_, player) => {
  const cost = pay(player, `${MAP}:${itemType.prop}:1`);
  const prize = player.random.weighted(rowsOf('sunvoFigureConfig'), ({ probilityShow }) => probilityShow);
  return { cost, award: grant(player, prize.award), recruitId: prize.id };
});
