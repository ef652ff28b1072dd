/*
 * Shows the core as a figure with its halo, and below it a block with the attribute changes and a
 * row of skills. The level has no label of its own: it is the panel's title, named `x_lv`. The
 * foot pairs the cost row with the upgrade button and its dot, and the tab words come from the
 * machine screen, so both keep the same window.
 */
import {
  button,
  dot,
  figurePanel,
  flatList,
  group,
  image,
  listGround,
  on,
  picture,
  roomGround,
  text,
} from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { costRow } from '../../../shared/cost.ts';
import { MACHINE_WINDOW } from '../Appliance/ApplianceView.ts';

/**
 * The halo is listed before the core, as grounds elsewhere in these layouts come before what
 * stands on them.
 */
const around = [
  picture('Appliance/coreHalo.png', { kind: 'rays', centerX: 0, bottom: 70, w: 420 }),
  image('x_core', 'Appliance/core.png', {
    kind: 'sign',
    sign: 'floating-crystal:violet',
    centerX: 0,
    bottom: 150,
    w: 230,
  }),
];

/** The core of all machines: its level and its skills. */
export default figurePanel(
  {
    ground: roomGround('workshop'),
    title: { as: 'x_lv', text: '核心 10 级' },
    window: MACHINE_WINDOW,
    foot: [costRow(), on(button('x_upBtn', 'yellow', '升级', { series: 'level' }), [dot('x_upRed')])],
  },
  around,
  [
    group(
      [
        listGround({ x: 0, y: 0, w: 664, h: 150 }),
        text('属性对全体英雄生效', { style: 'note', align: 'center', y: 8 }),
        attributeChanges('x_attList', 3, { y: 30 }),
        text('核心技能', { style: 'heading', x: 20, y: 200 }),
        flatList('x_skillList', {
          cell: 'Game2/ApplianceNucleus/ApplianceNucleusSkItem',
          rows: 1,
          gap: 28,
          x: 150,
          y: 166,
          w: 500,
          h: 106,
        }),
      ],
      { w: 664, h: 290 },
    ),
  ],
);
