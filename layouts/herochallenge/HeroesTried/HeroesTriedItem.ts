/*
 * Lays out a chapter's levels: the boss on a stage, a row of level heads, and the rewards of a
 * level below. The foot holds the unlock hint, the guide and the challenge button. Four heads of
 * 160 with gaps of 6 take 658 of the row's 664.
 */
import {
  box,
  button,
  figurePanel,
  flatList,
  group,
  image,
  label,
  list,
  listGround,
  namePlate,
  on,
  person,
  picture,
  text,
} from '../../kit/index.ts';

/** A taller screen shows more of the sky. */
const grove = { left: 0, bottom: 0, touch: true, outside: 'a taller screen shows more of it' } as const;

/**
 * The boss has two holders on the same spot, a 1 by 1 anchor for a figure and a picture that
 * starts hidden. The name plate ends 54 above the stage's lower edge, so it stays clear of both,
 * at 68 and 60.
 */
const stage = [
  box('x_bossBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.48, sample: person(17, { x: 0, y: 0, h: 800 }) }),
  image('x_bossImg', '', { centerX: 0, bottom: 60, w: 320, h: 360, hidden: true }),
  on(namePlate({ as: 'x_nameDb', centerX: 0, bottom: 10, w: 300, h: 44 }), [
    label('x_nameLab', '降龙尊者', { style: 'name', align: 'center', top: 9 }),
  ]),
];

/** The levels of a heroes-tried chapter, each kept by somebody. */
export default figurePanel(
  {
    ground: picture('HeroesTried/HeroesTried_bg.jpg', grove),
    title: { as: 'x_title', text: '初入江湖 10/10' },
    foot: [
      label('x_tishi', '通关上一关卡解锁', 'bad'),
      button('x_strategy', 'blue', '攻略'),
      button('x_fight', 'yellow', '挑战', { dot: 'x_challengeRed' }),
    ],
  },
  stage,
  [
    list('x_panel', { cell: 'HeroesTried/HeroesTriedItemHead', rows: 1, gap: 6, w: 664, h: 150 }),
    group(
      [
        listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
        text('通关奖励', { style: 'heading', x: 18, y: 45 }),
        flatList('x_panel1', { cell: 'HeroesTried/HeroesTriedIcon', rows: 1, gap: 6, x: 128, y: 9, w: 520, h: 94 }),
      ],
      { w: 664, h: 112 },
    ),
  ],
);
