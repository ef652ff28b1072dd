import { getInstance } from '../../../core/registry.ts';

/** The experience gained in the player's level, and how much the level takes. In the last level, the bar is full. */
export function getExpWidth(): { exp: number; exp1: number } | undefined {
  const player = getInstance('UserDataModel');
  const [level, next] = [player.getLvConfig(), player.getLvConfig(1)];
  if (!level) return undefined;
  if (player.userLv >= player.getMaxLv()) return { exp: 1, exp1: 1 };
  if (!next) return undefined;
  return { exp: Math.max(0, player.userExp - level.exp), exp1: Math.max(0, next.exp - level.exp) };
}
