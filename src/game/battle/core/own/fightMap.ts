/** The player's picks as the server is told them: "round:key:skill", joined by "#"; "0" without any. */
import { groupsIn } from '../Rulebook.ts';
import type { Choices } from '../setup.ts';

export function writeFightMap(choices: Choices): string {
  const picks = [...choices].flatMap(([round, picks]) => [...picks].map(([key, skill]) => `${round}:${key}:${skill}`));
  return picks.join('#') || '0';
}

export function readFightMap(text: string): Choices {
  const choices: Choices = new Map();
  for (const [round, key, skill] of groupsIn(text)) {
    if (round && key && skill) choices.set(round, (choices.get(round) ?? new Map()).set(key, skill));
  }
  return choices;
}
