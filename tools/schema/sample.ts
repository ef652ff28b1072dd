/*
 * Makes up records for any message of a schema. `record` fills each field through `value`, which
 * calls `record` again for a type that isn't a scalar. All choices draw on one random source whose
 * state runs on, so the same seed repeats the records only if the calls come in the same order.
 */
import type { Field, Schema } from './read';

/** Whole numbers below a limit, the same sequence for the same seed. */
export type Random = (limit: number) => number;

export function seededRandom(seed: number): Random {
  let state = seed;
  return (limit) => {
    state = (state + 0x6d2b79f5) | 0;
    const mixed = Math.imul(state ^ (state >>> 15), state | 1);
    // `>>> 0` makes the mixed bits unsigned, so the quotient lies from 0 up to but not including
    // 1: a quotient of 0.5 with limit 40 gives 20.
    return ((((mixed ^ (mixed >>> 13)) >>> 0) / 2 ** 32) * limit) | 0;
  };
}

const hanzi =
  '将军攻击敌方全体武将造成伤害并恢复生命值提升速度暴击每回合开始时获得护盾持续两回合若目标已死亡则随机选择';

/** Records filled as the game fills them: awards, paths and Chinese texts, small numbers and some large ones. */
export function sampler(schema: Schema, random: Random) {
  const messages = new Map(schema.messages.map((message) => [message.name, message]));
  const times = <T>(count: number, make: (index: number) => T) =>
    Array.from({ length: count }, (_, index) => make(index));

  // `textOf` picks by position: `id` gives (2 * 7 + 105) % 6 = 5, a long Chinese text.
  const texts = [
    () => '',
    () => String(random(2000)),
    () => times(1 + random(4), () => `${random(9000)}:${random(40)}:${random(100_000)}`).join('#'),
    () => `image/PropIcon/item_${random(9999)}.png`,
    () => times(2 + random(4), () => hanzi[random(hanzi.length)]).join(''),
    () => times(12 + random(50), () => hanzi[random(hanzi.length)]).join(''),
  ];
  const scalars: Record<string, () => unknown> = {
    int32: () => (random(8) === 0 ? -1 : random(5000)),
    sint32: () => (random(8) === 0 ? -1 : random(5000)),
    // A quarter are 0; the others need more than 32 bits but are still exact as numbers.
    int64: () => (random(4) === 0 ? 0 : 1_700_000_000_000 + random(2 ** 30)),
    double: () => random(10_000) / 100,
    bool: () => random(2) === 1,
  };

  /** A column holds texts of one kind. */
  const textOf = ({ name }: Field) => texts[(name.length * 7 + name.charCodeAt(0)) % texts.length]!();

  const value = (field: Field): unknown =>
    field.type === 'string' ? textOf(field) : (scalars[field.type]?.() ?? record(field.type));

  function record(name: string): Record<string, unknown> {
    const { fields } = messages.get(name)!;
    return Object.fromEntries(
      fields.map((field) => [field.name, field.repeated ? times(random(4), () => value(field)) : value(field)]),
    );
  }

  return { record, list: (name: string, count: number) => times(count, () => record(name)) };
}
