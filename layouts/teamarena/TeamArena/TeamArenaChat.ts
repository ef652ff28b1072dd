import { button, column, group, inset, label, popup, row, scroll } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

/** What the members of the team say. */
export default popup({ title: '队伍聊天', w: 704, h: 900 }, [
  column(
    [
      inset(
        group(
          [
            scroll('x_lines', [], { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 }),
            label('x_empty', '还没有人发言，和队友打个招呼吧', { style: 'minor', align: 'center', top: 300 }),
          ],
          { w: 0, h: 0 },
        ),
        { pad: 10 },
      ),
      row(
        [
          typingField('x_input', '点击输入文字', { w: 0, h: 54, max: 30 }),
          button('x_send', 'yellow', '发送', { w: 136 }),
        ],
        { w: 0, h: 54 },
      ),
    ],
    { gap: 12, w: 0, h: 0 },
  ),
]);
