/*
 * Stacks the skill's icon and name, one inset for the current level and one for the next, the
 * requirement, and a plate with the costs. The cost list is 322 wide, which holds exactly three
 * 94-wide cells with gaps of 20.
 */
import { button, darkPlate, dot, flatList, image, inset, label, on, popup, row, text } from '../../../kit/index.ts';

/**
 * Both level labels use this same text; its line break gives two of the three lines they allow.
 */
const INTRO = '启动后，所有已启动机关的部件属性提高15%\n每名英雄可多驻守 2 座机关';

/** A skill of the core: what it does, and what the next level makes of it. */
export default popup(
  {
    title: { as: 'x_title', text: '核心技能' },
    foot: [on(button('x_upBtn', 'yellow', '升级', { series: 'level' }), [dot('x_upRed')])],
  },
  [
    row([image('x_icon', 'image/SkillIcon/skill12.png', { w: 94 }), label('x_name', '分身驻守 Lv.5', 'name')], {
      gap: 20,
    }),
    inset([text('当前等级', 'heading'), label('x_now', INTRO, { lines: 3 })]),
    inset([text('下一等级', 'heading'), label('x_next', INTRO, { lines: 3 })]),
    label('x_need', '需核心10级', { style: 'bad', align: 'center' }),
    on(darkPlate({ w: 488, h: 114 }), [
      flatList('x_costs', {
        cell: 'Game2/ApplianceNucleus/ApplianceNucleusSkCost',
        rows: 1,
        gap: 20,
        centerX: 0,
        y: 10,
        w: 322,
        h: 94,
      }),
    ]),
  ],
);
