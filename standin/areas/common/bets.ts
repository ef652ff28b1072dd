/** What contests have around their bets: levels, tasks, supporters and a chat. Each contest keeps the bets itself. */
import { entrants, type Player, part, Random, rowsOf } from '../../area.ts';
import { serverOfOther } from '../social/people.ts';
import { contestChats } from '../social/talk.ts';
import { claim } from './deals.ts';
import { checkWords } from './typed.ts';

interface Prize {
  id: number;
  award: string;
}

/** The experience from bets, and the awards of its levels. `exp` is what a level needs in all. */
export function betLevels(name: string, rows: () => readonly (Prize & { exp: number })[]) {
  const state = part(`${name} bet levels`, () => ({ exp: 0, claimed: [] as number[] }));
  return {
    state,
    claim(player: Player, id: number): string {
      const row = rows().find((it) => it.id === id);
      return claim(player, state(player).claimed, row, state(player).exp >= (row?.exp ?? 0));
    },
  };
}

/** Tasks such as betting five times. `key` is what a task counts, `need` how often. */
export function betTasks(name: string, rows: () => readonly (Prize & { key: number; need: number })[]) {
  const state = part(`${name} bet tasks`, () => ({ counts: {} as Record<number, number>, claimed: [] as number[] }));
  return {
    state,
    did(player: Player, key: number): void {
      const { counts } = state(player);
      counts[key] = (counts[key] ?? 0) + 1;
    },
    claim(player: Player, id: number): string {
      const { counts, claimed } = state(player);
      const row = rows().find((it) => it.id === id);
      return claim(player, claimed, row, row !== undefined && (counts[row.key] ?? 0) >= row.need);
    },
  };
}

/** The rows of one type in the table of tasks, for `betTasks`. */
export const tasksOfType = (wanted: number) => () =>
  rowsOf('taskConfig')
    .filter(({ type }) => type === wanted)
    .map(({ id, award, taskCondition: key, conditionNum }) => ({
      id,
      award,
      key,
      need: Number(conditionNum.split(':')[1]),
    }));

/** The backers of each of two candidates, their ids joined by ":" as in replies. `backed` is whom the player backs. */
export function supporters<Id extends number | string>(
  player: Player,
  seed: string,
  candidates: readonly [one: Id, other: Id],
  backed?: Id,
): { key: string; value: string }[] {
  const random = new Random(`${seed} supporters`);
  const isCandidate = (userId: number) => candidates.some((it) => it === userId);
  const crowd = random.some(entrants, random.between(12, 40)).filter(({ userId }) => !isCandidate(userId));
  const share = random.between(25, 75) / 100;
  const sides = crowd.map(({ userId }) => [userId, random.next() < share ? candidates[0] : candidates[1]] as const);
  const own = backed === undefined ? [] : [[player.userId, backed] as const];
  return candidates.map((candidate) => ({
    key: String(candidate),
    value: [...sides, ...own].flatMap(([userId, on]) => (on === candidate ? userId : [])).join(':'),
  }));
}

const ANSWERS = ['稳了稳了', '我押对面', '这把有悬念', '赢了请客', '战力说明不了一切'];

interface BetChat {
  /** Pushes a line to the player. */
  say(player: Player, line: string): void;
  /** Called when the player has written something. */
  spoke?(player: Player): void;
  /** Writes a line as the client does. */
  lineOf?(text: string, serverId: number, name: string): string;
  /** The words of such a line. */
  wordsOf?(line: string): string;
}
const asJson = (text: string, serverId: number, name: string): string => JSON.stringify({ text, serverId, name });
const fromJson = (line: string): string => JSON.parse(line).text;

/** The chat beside the bets: what the player writes comes back to him, and somebody answers. */
export function betChat(type: number, { say, spoke, lineOf = asJson, wordsOf = fromJson }: BetChat): void {
  contestChats.set(type, (player, text) => {
    checkWords(wordsOf(text));
    spoke?.(player);
    say(player, text);
    const other = player.random.pick(entrants);
    say(player, lineOf(player.random.pick(ANSWERS), serverOfOther(player, other), other.name));
  });
}
