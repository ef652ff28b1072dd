/*
 * Builds a full panel with a search row, headings over a list of guilds, and a foot with the
 * applications left today.
 */
import { button, flatList, fullPanel, group, inset, label, row, text } from '../../../kit/index.ts';
import { typingField } from '../../../shared/typing.ts';

/**
 * Spread first, so the left two headings can replace the centred align. Name, power and level
 * stand 20 further right than in GuildListItem (70 to 90, 206 to 226, 328 to 348), half of what a
 * cell of 624 leaves in 664.
 */
const head = { style: 'caption', align: 'center', y: 0 } as const;

/** The guilds, for players without one. */
export default fullPanel(
  {
    title: '公会',
    foot: [label('x_countLab', '今日还可申请 5 次', 'heading'), button('x_createBtn', 'yellow', '创建公会')],
  },
  [
    row([typingField('x_input', '请输入公会名称', { max: 12, w: 494, h: 54 }), button('x_searchBtn', 'blue', '搜索')]),
    group(
      [
        text('公会名称', { ...head, align: 'left', x: 90, w: 120 }),
        text('加入战力', { ...head, align: 'left', x: 226, w: 100 }),
        text('等级', { ...head, x: 348, w: 60 }),
        text('成员', { ...head, x: 424, w: 80 }),
      ],
      { w: 664, h: 24 },
    ),
    inset(flatList('x_list', { cell: 'Guild/GuildCreate/GuildListItem', gap: 6, empty: '没有找到这样的公会' })),
  ],
);
