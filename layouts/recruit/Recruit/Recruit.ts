/*
 * Builds the recruiting scene, in which one stage shows either three heroes or the choice of a
 * race. Both boxes fill the same area and the race box starts hidden. Behind them two backgrounds
 * lie side by side, and below come the tabs, the buttons and the fragments. Most of the lower
 * parts are measured from the bottom edge, so they stay together on screens of different height.
 */
import {
  awaited,
  bar,
  box,
  dot,
  group,
  iconButton,
  image,
  label,
  namePlate,
  numbered,
  on,
  person,
  picture,
  placed,
  richText,
  text,
} from '../../kit/index.ts';
import { scene } from '../../kit/scenes.ts';
import {
  altarButtons,
  altarTitle,
  arrowButton,
  cornerButton,
  footGround,
  inScenery,
  pointsEntry,
  scenery,
  sceneryPicture,
  stand,
  tipLine,
  turningLight,
} from '../../shared/altar.ts';
import { tickBox } from '../../shared/tickBox.ts';

/**
 * Boxes of no size only mark a point, and what is put into them is placed relative to it.
 */
const POINT = { w: 0, h: 0 } as const;

/**
 * The remainder merely varies the sample person by position: 140 gives 4, 580 gives 2 and 360
 * gives 3.
 */
const hero = (as: string, x: number, y: number, scale: number) =>
  box(as, [], { x, y, scale, ...POINT, sample: [person(x % 17, { x: 0, y: 0, h: 800 })] });

/**
 * The middle hero and his stand come last, so they lie in front of the two at the sides.
 */
const heroes = [
  stand(140, 606, 220),
  stand(580, 606, 220),
  hero('x_hero2', 140, 602, 0.38),
  hero('x_hero3', 580, 602, 0.38),
  stand(360, 640, 320),
  hero('x_hero1', 360, 634, 0.52),
];

const RACES = ['天庭', '幽冥', '蓬莱', '人间洪荒'];
/**
 * Numbers start at 1 and give 120, 280, 440 and 600, which is even around the middle of 720.
 */
const raceX = (number: number) => 120 + 160 * (number - 1);
/**
 * Gates, signs and names all take their height from this, so they move together.
 */
const RACE_Y = 586;
/**
 * The fourth sign stands for two races and uses picture 99 instead of 4. The sign is centred on
 * its point by half its 72, and the ring of 92 reaches 10 beyond it on each side. The area of 130
 * stays below the step of 160 between signs.
 */
const raceSign = (as: string, number: number) =>
  on(
    iconButton(as, `PublicImage/img_race_${number === 4 ? 99 : number}.png`, {
      ...(number === 4 && { sign: 'moon:gold' }),
      x: raceX(number) - 36,
      y: RACE_Y - 36,
      w: 72,
      area: [130, 130],
    }),
    [
      picture('PublicImage/img_select.png', {
        x: -10,
        y: -10,
        w: 92,
        h: 92,
        hidden: true,
        outside: 'it lies around the sign',
      }),
    ],
  );
/**
 * The names come from an array that counts from 0, hence the i + 1 to match the signs.
 */
const races = [
  box('x_centreGate', [], { x: 360, y: 380, scale: 1.2, ...POINT }),
  image('x_chosenRace', 'PublicImage/public_wenHao.png', { x: 360, y: 380, w: 96, anchor: 0.5 }),
  hero('x_raceHero', 360, 500, 0.34),
  on(namePlate({ centerX: 0, y: 498, w: 200, h: 38 }), [
    label('x_raceTitle', '请选择种族', { style: 'name', size: 22, align: 'center', top: 8 }),
  ]),
  ...numbered('x_gate', 4, (as, number) => box(as, [], { x: raceX(number), y: RACE_Y, ...POINT })),
  ...numbered('x_race', 4, raceSign),
  ...RACES.map((words, i) => text(words, { bold: true, x: raceX(i + 1), y: RACE_Y + 48, anchor: [0.5, 0] })),
];

/** Code puts a `RecruitTabUI` into each. */
const strip = numbered('x_tab', 3, (as, number) =>
  box(as, [], { x: 68 + 200 * (number - 1), y: 0, w: 184, h: 140, touch: true }),
);

/**
 * The whole box takes the touch, not just the icon.
 */
const fragments = box(
  'x_fragmentBox',
  [
    text('招募碎片', { style: 'minor', x: 0, y: 4 }),
    bar('x_propProgress', 200, { label: 'x_propLab', words: '128/50', x: 0, y: 28, h: 24 }),
    image('x_propImg', 'image/PropIcon/props12.png', { x: 216, y: 0, w: 60 }),
    dot('x_propRed'),
  ],
  { right: 28, bottom: 106, touch: true, ground: 'azure' },
);

export default scene(
  'activity',
  [
    scenery('x_bgBox', [
      sceneryPicture('x_bg', 'Recruit/RecruitPosImg1.jpg'),
      sceneryPicture('x_nextBg', 'Recruit/RecruitPosImg2.jpg', { x: 799 }),
    ]),
    inScenery('x_stage', [
      turningLight('x_light', 360, 400, 560),
      box('x_heroBox', heroes, { x: 0, y: 0, w: 720, h: 700 }),
      box('x_raceBox', races, { x: 0, y: 0, w: 720, h: 700, hidden: true }),
    ]),
    altarTitle(),
    pointsEntry('积分招募', 'Recruit1/pointsChest.png', {
      kind: 'chest',
      quality: 4,
      also: { 'Recruit1/points.png': { kind: 'sign', sign: 'token:gold' } },
    }),
    cornerButton('x_ruleBtn', '概率', 'scroll-unfurled:paper', { right: 24, top: 176 }),
    cornerButton('x_shopBtn', '商店', 'two-coins:gold', { right: 24, top: 268, hidden: true }),
    footGround(548),
    tipLine('x_tipLab', '可获得所选种族的史诗、传说、神话英雄', 552, richText),
    ...altarButtons({ words: ['招募一次', '招募十次'], guides: ['guide015', ''], bottom: 388 }),
    awaited(
      label('x_firstLab', '首次元宝十连必得传说及以上英雄', {
        style: 'name',
        size: 18,
        align: 'center',
        centerX: 150,
        bottom: 364,
        w: 320,
      }),
    ),
    // Swipes count between 226 and 418 below the top of this box.
    box(
      'x_qtBox',
      [
        box('x_strip', strip, { x: 0, y: 262, w: 720, h: 140 }),
        arrowButton('x_left', { x: 12, y: 308, mirrored: true }),
        arrowButton('x_right', { x: 660, y: 308 }),
      ],
      { x: 0, bottom: 190, w: 720, h: 418 },
    ),
    group([placed({ x: 0, y: 0 }, tickBox({ as: 'x_skipBox', tick: 'x_skipImg', words: '跳过动画' }))], {
      x: 140,
      bottom: 114,
      ground: 'azure',
    }),
    fragments,
  ],
  { ground: 'scenery' },
);
