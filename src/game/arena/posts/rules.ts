/** How strong the guards of the official posts are. */
import type { Row } from '../../../schema/types.ts';

export type Post = Readonly<Row<'postConfig'>>;
export type StarAward = Readonly<Row<'postAwardConfig'>>;
export type Guard = Readonly<Row<'postNpcConfig'>>;
export type Difficulty = Readonly<Row<'postDifficultyConfig'>>;

/** In place of a difficulty: the fight for the post itself. */
export const HOLDER = -1;

export const bonusAttributes = ['hp', 'atk', 'def', 'sp'] as const;
export interface Bonus {
  str: (typeof bonusAttributes)[number];
  /** Percent. */
  val: number;
}

/** The attributes that a post raises, the one with the highest share first. */
export const bonusesOf = (post: Pick<Post, `${Bonus['str']}Percent`>): Bonus[] =>
  bonusAttributes
    .map((str) => ({ str, val: post[`${str}Percent`] }))
    .filter(({ val }) => val !== 0)
    .sort((a, b) => b.val - a.val);

/** A guard with the post's bonus, and then with the difficulty's factors. Each step is rounded down. */
export function strengthened(guard: Guard, bonuses: readonly Bonus[], difficulty: Difficulty | null): Guard {
  const stronger = { ...guard };
  for (const { str, val } of bonuses) stronger[str] = Math.floor(guard[str] + (guard[str] * val) / 100);
  if (!difficulty) return stronger;
  const { id, level_id, difficulty: stars, ...factors } = difficulty;
  for (const key of Object.keys(factors) as (keyof typeof factors)[]) {
    if (factors[key]) stronger[key] = Math.floor(stronger[key] * factors[key]);
  }
  return stronger;
}
