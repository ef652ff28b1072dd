import {
  button,
  column,
  darkPlate,
  flatList,
  fullPanel,
  group,
  headIcon,
  image,
  inset,
  label,
  list,
  numbered,
  on,
  text,
} from '../../../kit/index.ts';
import { attemptsLine } from '../../../shared/starTemple.ts';

/** The temple's guardian: his skills, and what he is like. */
const guardian = on(darkPlate({ h: 148 }), [
  image('x_npcImg', 'image/zwsd/boss1.png', { x: 12, y: 8, w: 106, h: 132 }),
  text('首领特点', { style: 'heading', tone: 'title', x: 138, y: 22 }),
  ...numbered('x_skill', 4, (as, i) =>
    image(as, 'image/skill/skill1.png', { kind: 'skill', x: 200 + 64 * i, y: 8, w: 54 }),
  ),
  ...numbered('x_addlab', 3, (as, i) => label(as, '弱点：', { style: 'caption', size: 18, x: 138, y: 72 + 24 * i }), 0),
  ...numbered(
    'x_addlab_',
    3,
    (as, i) => label(as, '持续伤害，第五回合后攻击翻倍', { size: 18, x: 222, y: 72 + 24 * i, w: 430 }),
    0,
  ),
]);

/** Who leads in the temple, and what everybody gains by it. */
const blessing = on(darkPlate({ h: 188 }), [
  group(
    [
      headIcon('x_user', { x: 58, y: 10, w: 74 }),
      label('x_leader', '云海听风孤客', { bold: true, tone: 'title', align: 'center', x: 0, y: 92, w: 190 }),
      label('x_leaderPower', '战力：12亿8650万', { size: 18, align: 'center', x: 0, y: 118, w: 190 }),
      label('x_leaderFloor', '首通：第一百二十八重', { size: 18, align: 'center', x: 0, y: 142, w: 190 }),
    ],
    { x: 6, y: 0, w: 190, h: 188 },
  ),
  label('x_noLeader', '暂无人通关\n虚位以待', { align: 'center', lines: 2, x: 6, y: 74, w: 190, hidden: true }),
  image('x_byImg', 'image/skill/skill2.png', { kind: 'skill', x: 206, y: 10, w: 60 }),
  text('神殿庇护', { style: 'strong', tone: 'title', x: 278, y: 12 }),
  label('x_byLab4', '累计通关120重：全体英雄攻击提升 12%', { size: 18, lines: 2, leading: 4, x: 278, y: 36, w: 376 }),
  flatList('x_byList', {
    cell: 'Game2/ZiWeiShenDian/ShenDianCopyByItem',
    gap: 6,
    x: 200,
    y: 82,
    w: 460,
    h: 96,
  }),
]);

/** One temple: its guardian, who leads in it, and its floors. */
export default fullPanel(
  {
    title: { as: 'x_title', text: '中天神殿' },
    foot: [
      button('x_dayBox', 'blue', '今日宝箱', { small: true }),
      button('x_records', 'blue', '通关记录', { small: true }),
      button('x_first', 'yellow', '首通奖励', { small: true, dot: 'x_firstRed' }),
    ],
  },
  [
    column(
      [
        guardian,
        blessing,
        inset(
          list('x_list', {
            cell: 'Game2/ZiWeiShenDian/ShenDianCopyItem',
            gap: 6,
            w: 636,
            centerX: 0,
            top: 4,
            bottom: 4,
          }),
          {
            pad: 8,
          },
        ),
        attemptsLine({}),
      ],
      { gap: 8 },
    ),
  ],
);
