import { button, column, inset, list, type Part, piece, row, type Spot } from '../kit/index.ts';
import { typingField } from './typing.ts';

const LONGEST = 30;

/** The chat beside the bets of a contest; it takes the room that there is: `new ContestChatBox(this.chat, chat)`. */
export function contestChat(spot: Spot = {}): Part {
  const node = piece('chat');
  const lines = node('list', (as) => list(as, { cell: 'Chat/ContestChatLine', empty: '还没有人发言，来说两句吧' }));
  return column(
    [
      inset(lines, { pad: 10 }),
      row(
        [
          typingField('', '点击输入文字', { w: 0, h: 54, max: LONGEST, role: 'chat.input' }),
          node('send', (as) => button(as, 'yellow', '发送', { w: 136 })),
        ],
        { w: 0, h: 54 },
      ),
    ],
    { gap: 8, w: 0, h: 0, ...spot },
  );
}
