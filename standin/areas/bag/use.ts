/** What using a prop gives. */
import type { Replies, Requests } from '../../../src/schema/types.ts';
import {
  answer,
  elementsOf,
  grant,
  itemType,
  joined,
  type Player,
  pay,
  type Random,
  refuse,
  rowOf,
  times,
} from '../../area.ts';

const USE_PROP = 20802;

interface Use {
  award: string;
  count: number;
  /** "place:count", joined by "#". */
  picks: string;
  random: Random;
}

const everything = ({ award, count }: Use): string => times(award, count);

/** If more boxes are opened at once, each draw counts for several of them. */
const MOST_DRAWS = 1000;

function byChance({ award, count, random }: Use): string {
  const elements = elementsOf(award);
  const draws = Math.min(count, MOST_DRAWS);
  const draw = (_: unknown, index: number) => {
    const won = random.weighted(elements, ({ odds }) => odds);
    return { ...won, num: won.num * Math.ceil((count - index) / draws) };
  };
  return joined(Array.from({ length: draws }, draw));
}

function picked({ award, count, picks }: Use): string {
  const chosen = picks.split('#').map((pick) => pick.split(':').map(Number));
  if (chosen.reduce((sum, [, num = 0]) => sum + Math.abs(num), 0) !== count) refuse('数量有误');
  return joined(
    chosen.map(([place = 0, num = 0]) => {
      const element = elementsOf(award)[place - 1] ?? refuse('没有这样的奖励');
      return { ...element, num: element.num * num };
    }),
  );
}

/** What using a prop gives, by its kind. Props of other kinds can't be used in the bag. */
const gives: Readonly<Record<number, (use: Use) => string>> = {
  2: everything,
  3: byChance,
  4: picked,
  8: everything,
  16: everything,
};

type OwnUse = (request: Requests[20802], player: Player) => Replies[20802];
const ownUses = new Map<number, OwnUse>();

/** For a kind of prop that another area uses up with the same request. */
export function onUse(kind: number, use: OwnUse): void {
  ownUses.set(kind, use);
}

answer(USE_PROP, (request, player) => {
  const { propId, propNum, optionalAward } = request;
  const prop = rowOf('propsConfig', propId) ?? refuse('没有这样的道具');
  const ownUse = ownUses.get(prop.type);
  if (ownUse) return ownUse(request, player);
  const give = gives[prop.type] ?? refuse('此道具不能直接使用');
  if (propNum < 1) refuse('数量有误');
  const isInCost = elementsOf(prop.cost).some(({ id, type }) => id === propId && type === itemType.prop);
  const costOfOne = isInCost ? prop.cost : joined([prop.cost, `${propId}:${itemType.prop}:1`]);
  const award = give({ award: prop.award, count: propNum, picks: optionalAward, random: player.random });
  return { cost: pay(player, times(costOfOne, propNum)), award: grant(player, award) };
});
