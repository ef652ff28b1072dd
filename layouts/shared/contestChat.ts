import { button, column, group, inset, list, type Part, piece, row, type Spot, sheet } from '../kit/index.ts';
import { typingField } from './typing.ts';

const LONGEST = 30;

/** The chat beside the bets of a contest; it takes the room that there is: `new ContestChatBox(this.chat, chat)`. */
function contestChat(spot: Spot = {}): Part {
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

/** The lower half of a window for bets, from `top` on: buttons and the like on a sheet, and the chat below them. */
export const chatSheet = (top: number, head: readonly Part[]): Part =>
  group(
    [
      sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
      ...head,
      contestChat({ left: 24, right: 24, top: 78, bottom: 26 }),
    ],
    { x: 8, top, bottom: 202, w: 704, ground: 'silk' },
  );
