import type { Fight } from './Fight.ts';
import type { FightNpcInfo } from './FightNpcInfo.ts';
import { CERTAIN } from './vocabulary.ts';

/** Whether something with this chance happens. What is certain takes no random number. */
export function passes(fight: Fight, chance: number): boolean {
  if (chance >= CERTAIN) return true;
  const draw = fight.random.getRandom();
  fight.log.write(draw, '<=', chance);
  return draw <= chance;
}

/** Takes a random number even if there is no chance at all; only a certain critical hit takes none. */
export function isCrit(
  attacker: Pick<FightNpcInfo, 'crit'> | undefined,
  defender: Pick<FightNpcInfo, 'icrit'> | undefined,
  fight: Fight,
): boolean {
  const percent = (attacker?.crit ?? 0) - (defender?.icrit ?? 0);
  if (percent >= 100) return true;
  const draw = Math.floor(fight.random.getRandom());
  fight.log.write(draw, '<=暴击', percent * 100);
  return draw <= percent * 100;
}

/** Picks without putting back. A list that is short enough is returned itself, and takes no random numbers. */
export function getRandomArr<T>(list: readonly T[], count: number, fight: Fight): readonly T[] {
  if (list.length <= count) return list;
  const left = [...list];
  const picked: T[] = [];
  while (picked.length < count) picked.push(...left.splice(fight.random.getRandom(left.length), 1));
  return picked;
}
