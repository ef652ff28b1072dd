import { darkPlate, group, image, label, on, popup, richText, scroll, text } from '../../kit/index.ts';

/** A skill of a boss. */
export default popup({ title: '技能详情', w: 640 }, [
  on(darkPlate({ w: 568, h: 116 }), [
    image('x_icon', 'image/SkillIcon/skill12.png', { x: 14, y: 12, w: 92 }),
    label('x_name', '九天雷动', { style: 'name', x: 126, y: 24 }),
    label('x_type', '主动技能', { size: 18, x: 126, y: 66 }),
    label('x_type1', '伤害', { size: 18, tone: 'title', x: 290, y: 66 }),
  ]),
  on(darkPlate({ w: 568, h: 260 }), [
    text('详情', { bold: true, tone: 'title', x: 16, y: 12 }),
    group(
      [
        scroll('x_group', [richText('x_info', '对敌方全体造成180%攻击的伤害', { w: 532, lines: 3, x: 0, y: 0 })], {
          x: 16,
          y: 44,
          w: 536,
          h: 200,
        }),
      ],
      { x: 0, y: 0, w: 568, h: 260 },
    ),
  ]),
]);
