/** The rules of bets on the throne war. */
import { type PhaseNow, phaseAt } from '../../../game/common/phases.ts';

/** The groups to bet on. Each is a pair of players. */
export const GROUPS = [1, 2, 3] as const;
export type Group = (typeof GROUPS)[number];

/** Ours: what bet tasks count, by the column `type` of their table. */
export const quizTask = { bet: 1, right: 2, chat: 3 } as const;

/** Bets are taken from eight in the morning until two. */
export const betPhase = (now: number): PhaseNow<'bets' | 'settlement'> =>
  phaseAt([['settlement', 8] as const, ['bets', 14] as const, ['settlement', 32] as const], now)!;
