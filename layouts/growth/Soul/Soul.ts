/*
 * Stages a hero between two columns of soul slots, with a page below for the chosen soul and a
 * foot for costs and buttons. The page holds both the soul's details and a hint to pick a slot,
 * one over the other; the hint starts hidden, so the two are meant to take turns.
 */
import {
  box,
  button,
  figurePanel,
  group,
  iconButton,
  image,
  label,
  list,
  listGround,
  roomGround,
  rowGround,
} from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { costRow } from '../../shared/cost.ts';
import { heroArrows, heroFigure, heroPower, heroRank, roundButton } from '../../shared/heroStage.ts';

/**
 * A column is 464 high, which is four SoulSlot cells of 116 without gaps.
 */
const slots = (as: string, x: number) => list(as, { cell: 'Soul/SoulSlot', x, y: 66, w: 112, h: 464 });
/**
 * The ground, the soul box and their group share this size, so they cover one another exactly.
 */
const PAGE = { w: 664, h: 280 } as const;

const soul = box(
  'x_soulBox',
  [
    rowGround({ x: 12, y: 16, w: 640, h: 122 }),
    image('x_soulIcon', 'image/PropIcon/props44.png', { x: 28, y: 28, w: 94 }),
    label('x_soulName', '白虎战魂 60/60级', { style: 'name', x: 140, y: 42 }),
    label('x_soulPower', '战力:128600', { style: 'heading', tone: 'caption', x: 140, y: 86 }),
    button('x_upSoul', 'green', '更换', { small: true, right: 32, y: 54 }),
    attributeChanges('x_attList', 2, { y: 168 }),
  ],
  { x: 0, y: 0, ...PAGE },
);

/**
 * The empty x_aniBox is a 1 by 1 point scaled to 0.6, so whatever is put in it shrinks with it.
 */
export default figurePanel(
  {
    ground: roomGround('spirits'),
    title: { as: 'x_name', text: '降龙尊者' },
    foot: [
      costRow(),
      iconButton('x_wearBtn', 'Soul/img_soul_btn_1.png', { w: 158, h: 54, dot: 'x_equipRed' }),
      button('x_upBtn', 'yellow', '升级', { series: 'level', dot: 'x_upBtnRed' }),
    ],
  },
  [
    heroFigure('x_heroBox'),
    box('x_aniBox', [], { x: 360, bottom: 240, w: 1, h: 1, scale: 0.6 }),
    ...heroRank('x_starNum'),
    ...heroPower(),
    slots('x_leftSlots', 10),
    slots('x_rightSlots', 598),
    roundButton('x_attTipBtn', '属性', 'tied-scroll:paper', { x: 130, y: 78 }),
    roundButton('x_rebornBtn', '重生', 'sprout:leaf', { x: 530, y: 78 }),
    ...heroArrows(128, 96),
  ],
  [
    group(
      [
        listGround(PAGE),
        label('x_emptyLab', '点击两侧的槽位，为英雄穿戴战魂', {
          style: 'heading',
          tone: 'minor',
          align: 'center',
          y: 128,
          hidden: true,
        }),
        soul,
      ],
      PAGE,
    ),
  ],
);
