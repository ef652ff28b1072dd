/*
 * Sends text that breaks the limits straight through `SocketControl`, past the checks in the
 * client's own input forms, and expects a refusal. Each case gives a command, its fields and a
 * part of the expected reason.
 */
import { expect, test } from 'vitest';
import { SocketControl } from '../../../src/core/SocketControl.ts';
import type { Requests } from '../../../src/schema/types.ts';
import { enterGame } from '../../../test/support/enterGame.ts';

const line = (text: string) => ({ type: 1, text, targetUserId: 0, isShare: 0 });
const rename = (petName: string) => ({ petName, type: 1, sexId: 1 });

test.each<[string, keyof Requests, object, string]>([
  ['a name of seven characters', 32100, rename('一二三四五六七'), '4-12位'],
  ['a name with a sign that nobody sees', 32100, rename('云游\u200b仙友'), '4-12位'],
  ["a guild's name of one character", 31717, { type: '1', name: '云' }, '4-12位'],
  ['a line of 31 characters', 31601, line('长'.repeat(31)), '不能超过30个字'],
  ['a line that nobody sees', 31601, line('\u200b\u200d \u2060'), '请输入内容'],
  ['a marriage notice of 101 characters', 21705, { text: '长'.repeat(101), awardId: 1 }, '不能超过100个字'],
  ['a comment of 51 characters', 30127, { heroId: 101, text: '长'.repeat(51) }, '不能超过50个字'],
])('the server refuses %s, whatever the client lets through', async (_, command, fields, reason) => {
  const game = await enterGame();
  const answers: string[] = [];
  // Both callbacks write to `answers`, so a command that is accepted shows up as 'taken' and fails
  // the comparison, as would a second answer.
  SocketControl.send(
    command,
    fields as never,
    () => answers.push('taken'),
    game,
    (text) => answers.push(text),
  );
  await game.settle();
  expect(answers).toEqual([expect.stringContaining(reason)]);
});
