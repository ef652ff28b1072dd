/*
 * Lays out the marriage screen: two figures on a bridge, a sheet with the state of the bond, and a
 * row of buttons. It covers both the married and the single player. The partner's figure has a
 * vacant outline and an add button as hidden counterparts, and the button to the wall of proposals
 * is hidden likewise, so code switches between the two states by visibility.
 */
import {
  box,
  button,
  column,
  figure,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  namePlate,
  on,
  picture,
  plateName,
  ribbon,
  roomGround,
  sheet,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/**
 * Ground line of the scene; stands, plates, figures and the partner's touch area are all placed
 * from it.
 */
const FEET = 430;
/**
 * The two add up to 720, the group's width, so the pair stands evenly about the middle at 360,
 * where the heart is centred too.
 */
const [LEFT, RIGHT] = [200, 520];

const seat = (x: number, as: string) => [
  picture('Hero/heroStand.png', { kind: 'heroStand', x: x - 130, y: FEET - 30, w: 260 }),
  on(namePlate({ x: x - 110, y: FEET + 44, w: 220, h: 40 }), [
    plateName(as, '一剑霜寒十四州', { left: 24, right: 24, top: 9 }),
  ]),
];

const pair = group(
  [
    ...seat(LEFT, 'x_name1'),
    ...seat(RIGHT, 'x_name2'),
    image('x_heart', 'Marriage/hearts.png', { kind: 'sign', sign: 'hearts:red', x: 305, y: 10, w: 110 }),
    figure('x_user1', { x: LEFT, y: FEET, scale: 1.3 }),
    figure('x_user2', { x: RIGHT, y: FEET, scale: 1.3 }),
    box('x_partnerArea', [], { x: RIGHT - 100, y: FEET - 300, w: 200, h: 300, touch: true }),
    image('x_vacant', 'ArenaUi/Sheet/img_arena_11.png', {
      x: RIGHT,
      y: FEET + 8,
      anchor: [0.5, 1],
      w: 210,
      h: 280,
      hidden: true,
    }),
    iconButton('x_addBtn', 'PublicImage/btn_count_add.png', {
      kind: 'plusSign',
      x: RIGHT - 36,
      y: FEET - 150,
      w: 72,
      area: [200, 260],
      hidden: true,
    }),
  ],
  { x: 0, bottom: 540, w: 720, h: 530, ground: 'scenery' },
);

/**
 * The sheet's top lies at 202 + 326 = 528 from the bottom, 12 below the scenery group, which
 * begins at 540.
 */
export default scene('panel', [
  roomGround('loversBridge'),
  ribbon('姻缘', { centerX: 0, top: 106, w: 380 }),
  rulesButton('x_helpBtn', { right: 24, top: 120 }),
  pair,
  sheet({ left: 8, right: 8, bottom: 202, h: 326 }),
  column(
    [
      label('x_state', '与 一剑霜寒十四州 结缘第 128 天', { style: 'name', align: 'center', h: 36, valign: 'middle' }),
      inset(
        label('x_text', '两人同心，其利断金。\n携手挑战情缘副本，赢取红豆，可在情缘商店换取珍宝。', {
          lines: 2,
          align: 'center',
        }),
      ),
    ],
    { left: 44, right: 44, bottom: 336, h: 160 },
  ),
  hbox(
    '',
    [
      button('x_leaveBtn', 'red', '和离'),
      button('x_shopBtn', 'blue', '情缘商店'),
      button('x_dungeonBtn', 'yellow', '情缘副本'),
      button('x_wallBtn', 'yellow', '征婚墙', { hidden: true }),
    ],
    { centerX: 0, bottom: 256, gap: 16 },
  ),
]);
