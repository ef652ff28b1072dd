import {
  box,
  button,
  group,
  image,
  label,
  list,
  namePlate,
  on,
  type Part,
  person,
  picture,
  rowGround,
  text,
} from '../../../kit/index.ts';
import { drawPage } from '../../../shared/drawPage.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/** Leads to the skills of a step of ascension. */
const skills = (as: string, badge: number, words: string, place: { left?: number; right?: number }): Part =>
  on(rowGround({ as, ...place, bottom: 286, w: 341, h: 116, touch: true }), [
    image('', `HeroDengXian/img_dengxian_${badge}.png`, { x: 24, y: 24, w: 66 }),
    text(words, { style: 'name', x: 112, y: 28 }),
    text('点击预览', { style: 'minor', x: 112, y: 66 }),
  ]);

/** A new hero on the drill ground. */
export default drawPage(
  {
    backdrop: 'NewCardTast/ground.jpg',
    place: 'drums',
    h: 548,
    grows: true,
    onStage: [
      picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 596, w: 360 }),
      box('x_heroBox', [], { x: 360, y: 636, w: 0, h: 0, scale: 0.56, sample: [person(30, { x: 0, y: 0, h: 800 })] }),
      on(namePlate({ centerX: 0, y: 652, w: 300, h: 46 }), [
        label('x_name', '瑶光仙子', { style: 'name', align: 'center', centerY: 0 }),
      ]),
    ],
    inCorners: [
      timeLeft('x_time', { words: '剩余时间:', x: 40, y: 190 }),
      image('x_race', 'PublicImage/img_race_3.png', { x: 40, y: 236, w: 56 }),
      image('x_class', 'PublicImage/img_class_1.png', { x: 104, y: 236, w: 56 }),
      label('x_type', '爆发输出/控制', { style: 'strong', x: 40, y: 304 }),
    ],
    window: ['定制', '新英'],
  },
  [
    group(
      [
        rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
        text('技能', { style: 'heading', tone: 'caption', x: 24, centerY: 0 }),
        list('x_skillList', { cell: 'Hero/HeroTipsItem', rows: 1, gap: 30, x: 110, y: 18, w: 550, h: 106 }),
      ],
      { x: 15, bottom: 410, w: 690, h: 142, ground: 'silk' },
    ),
    skills('x_halfBtn', 27, '半仙祝福', { left: 15 }),
    skills('x_fullBtn', 18, '真仙法门', { right: 15 }),
    button('x_fightBtn', 'yellow', '试玩', { w: 240, centerX: 0, bottom: 218 }),
  ],
);
