import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';

test('the open card follows the experience that comes from the adventure', async () => {
  const game = await enterGame({ as: 'beginner' });
  const card = makeView('SetUser');
  await game.show(card);
  const words = [card.x_expLab.text];
  for (const change of [5, -5]) {
    getInstance('UserDataModel').addExp(change);
    Message.send(MsgCMD.GOOD_NUM_REFRESH);
    words.push(card.x_expLab.text);
  }
  expect(words).toEqual([words[0], expect.not.stringMatching(`^${words[0]}$`), words[0]]);
});
