/** Servers may join lists of ids, such as those of claimed awards, with any separator. The game shows the same. */
import { expect, test, vi } from 'vitest';
import { answers, loginPushes } from '../standin/server/areas.ts';
import { type Field, readSchema } from '../tools/schema/read.ts';
import { enterGame, reloadPage } from './support/enterGame.ts';
import { changesBetween, lookAt, openEveryWindow, PARTS, takeWhatIsOffered } from './support/everyWindow.ts';

const messages = new Map(readSchema().messages.map((it) => [it.name, it.fields]));

/** Whether a field lists ids. Pairs such as "slot:piece" and the skills of a fighter need their own separators. */
const listsIds = ({ comment, name }: Field): boolean =>
  /\bids\b|claimed|bought|opened|taken|liked/.test(comment ?? '') &&
  !/\w:\w/.test(comment ?? '') &&
  !['allSkill', 'autofight', 'skillId'].includes(name);

const otherwise = (text: string): string => text.replace(/[:#]/g, ',');

/** A copy of a record with commas between the ids of its lists. */
function rejoined<Value>(value: Value, type: string, isList = false): Value {
  if (Array.isArray(value)) return value.map((it) => rejoined(it, type, isList)) as Value;
  if (isList && typeof value === 'string') return otherwise(value) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const fields = new Map(messages.get(type)?.map((it) => [it.name, it]));
  const entries = Object.entries(value).map(([name, held]) => {
    const field = fields.get(name);
    const lists = (field && listsIds(field)) || (isList && name === 'value');
    return [name, field ? rejoined(held, field.type, lists) : held];
  });
  return Object.fromEntries(entries) as Value;
}

/** From now on, the stand-in joins ids by commas. The end of the test undoes it. */
function joinOtherwise(): void {
  for (const [command, entry] of loginPushes) {
    const { push } = entry;
    vi.spyOn(entry, 'push').mockImplementation((player) => rejoined(push(player), `S${command}`));
  }
  const { get } = answers;
  vi.spyOn(answers, 'get').mockImplementation((command) => {
    const answer = get.call(answers, command);
    return answer && ((request, player) => rejoined(answer(request, player), `S${command}`));
  });
}

test.each(PARTS)('another separator changes nothing in the windows whose names match %s', async (part) => {
  const game = await enterGame({ has: '1:1:9000000' });
  const lookAround = async () => {
    await reloadPage(game);
    await game.passTime(4000);
    const windows = await openEveryWindow(game, part);
    const sights = lookAt(windows);
    windows.close();
    return sights;
  };
  await takeWhatIsOffered(game, part);
  const usual = await lookAround();

  joinOtherwise();

  expect(changesBetween(await lookAround(), usual).join('\n')).toBe('');
});
