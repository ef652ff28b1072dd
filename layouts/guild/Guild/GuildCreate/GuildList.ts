import {
  button,
  flatList,
  group,
  label,
  panelGround,
  ribbon,
  row,
  type Scene,
  text,
  view,
} from '../../../kit/index.ts';
import { typingField } from '../../../shared/typing.ts';

const head = { bold: true, tone: 'title', align: 'center', y: 0 } as const;

/** The guilds, for players without one. */
export default {
  ...view(
    [
      panelGround(),
      ribbon('公 会', { centerX: 0, top: 106, w: 380 }),
      row(
        [typingField('x_input', '请输入公会名称', { max: 12, w: 486, h: 54 }), button('x_searchBtn', 'blue', '搜索')],
        {
          left: 28,
          top: 196,
        },
      ),
      group(
        [
          text('公会名称', { ...head, align: 'left', x: 74, w: 120 }),
          text('加入战力', { ...head, x: 214, w: 120 }),
          text('等级', { ...head, x: 352, w: 60 }),
          text('成员', { ...head, x: 432, w: 80 }),
        ],
        { left: 14, top: 270, w: 692, h: 20 },
      ),
      flatList('x_list', {
        cell: 'Guild/GuildCreate/GuildListItem',
        gap: 6,
        left: 14,
        right: 14,
        top: 300,
        bottom: 200,
        empty: '没有找到这样的公会',
      }),
      label('x_countLab', '今日还可申请 5 次', { left: 118, bottom: 135 }),
      button('x_createBtn', 'yellow', '创建公会', { right: 30, bottom: 118 }),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
