/*
 * Lays out the main adventure screen: a land in layers where the fight takes place, with signs,
 * chapter map, chest and challenge button over it. The blocks are constants, and the view at the
 * end puts them in order from back to front. Many boxes are empty or hold samples, because code
 * fills them while the game runs. The upper blocks are placed by y and the lower ones by bottom,
 * so on a taller screen the two sets move apart instead of stretching. The gate and the black
 * picture come last because they have to cover the rest.
 */
import {
  bar,
  box,
  button,
  darkPlate,
  dot,
  figure,
  group,
  hbox,
  iconButton,
  image,
  itemIcon,
  label,
  namePlate,
  numbered,
  on,
  type Part,
  person,
  picture,
  view,
} from '../../kit/index.ts';

/**
 * One screen in the land's own coordinates. x_fightViw and x_airLife both take it, so a position
 * means the same point in both.
 */
const WORLD = { x: 0, y: 0, w: 720, h: 1280 } as const;
/**
 * The reason given for parts that reach past the 720 of width. x_skyLife, for example, runs from
 * -360 to 1080.
 */
const WIDE = 'the land goes on beside a phone';

/** Code lays copies of the layer's picture side by side, and moves them. */
function layer(as: string, number: number, y: number): Part {
  // Made before the box, so that the layer's height can be read from the picture and needs no
  // number in the calls.
  const tile = picture(`image/Adventure/idlemap1_${number}.png`, { x: 0, y: 0 });
  // The tile goes in as a sample and not as a child, since the real copies come from code.
  return box(as, [], { x: 0, y, w: 720, h: tile.h, sample: [tile], outside: WIDE });
}

/**
 * Samples of rivals for x_fightViw. They stand at x 470 and 620, across from x_player at 100, and
 * are mirrored to look the other way.
 */
const walkers = [
  person(204, { x: 470, y: 680, h: 190, mirrored: true }),
  person(501, { x: 620, y: 760, h: 190, mirrored: true }),
];

/** The land stands on the foot of the screen, so that a taller screen shows more sky. */
const land = box(
  'x_fightPanel',
  [
    image('x_sky', 'image/Adventure/idlemap1_6.png', { x: -360, y: -280, outside: WIDE }),
    layer('x_peakBox', 5, 190),
    box('x_skyLife', [], { x: -360, y: 130, w: 1440, h: 400, outside: WIDE }),
    layer('x_hillBox', 4, 290),
    layer('x_mapBox2', 3, 280),
    layer('x_mapBox1', 2, 526),
    box('x_door', [picture('Adventure/Ad_door.png', { x: 0, y: 0 })], { x: 370, y: 430, hidden: true }),
    box('x_fightViw', [figure('x_player', { x: 100, y: 800 })], { ...WORLD, sample: walkers }),
    layer('x_mapBox', 1, 760),
    box('x_airLife', [], WORLD),
  ],
  { x: 0, bottom: 40, w: 720, h: 1280, outside: 'the top bar covers its upper edge' },
);

/**
 * The dark stroke keeps light words readable over a land whose colours change beneath them. Spread
 * this first and put changes after it, as x_cleLab1 does with its colour.
 */
const outlined = { size: 18, bold: true, color: '#ffffff', stroke: 4, strokeColor: '#0f2336' } as const;
/**
 * Centres words under an icon 86 wide: 100 of width from -7 ends at 93, so the middle is 43, half
 * of 86. A change of the icon's width needs a new x here.
 */
const under = (as: string, words: string, y: number): Part =>
  label(as, words, { ...outlined, align: 'center', x: -7, y, w: 100, outside: 'words hang over their sign' });
/** A button with words below it, on which taps count for the button. */
const withWords = (button: Part, words: Part): Part => on(button, [group([words], { w: 0, h: 0, ground: 'scenery' })]);

/** The clearance awards, in the upper right corner. Activity icons stand left of them and the dispatch button. */
const clearance = box(
  'x_cleBox',
  [
    iconButton('x_cleImg1', 'image/CheckpointAward/award.png', {
      kind: 'activityIcon',
      sign: 'present:red',
      name: 'guide004',
      x: 0,
      y: 0,
      w: 86,
      // Taps on the words below count as well.
      area: [86, 136],
      dot: 'x_cleRed',
    }),
    bar('x_cleImg3', 70, { x: 4, y: 66, color: 'gold', label: 'x_cleNum', words: '10/10' }),
    hbox(
      'x_cleHbox',
      [label('x_cleLab1', '5关', { ...outlined, color: '#ffe9a6' }), label('x_cleLab2', '后领奖', outlined)],
      {
        centerX: 0,
        y: 90,
        outside: 'words hang over their sign',
      },
    ),
  ],
  { x: 620, y: 110, w: 86, h: 110 },
);
/**
 * Ends at 532 + 86 = 618, just short of the clearance box at 620, and shares its y and size so
 * that the two read as a row. The bar is laid beside the button, not on it, so withWords covers
 * the words alone.
 */
const dispatch = box(
  'x_bountyBox',
  [
    withWords(
      iconButton('x_bountyBtn', 'Adventure/icon.png', {
        sign: 'scroll-unfurled:paper',
        name: 'guide059',
        x: 0,
        y: 0,
        w: 86,
        dot: 'x_bountyRed',
      }),
      under('', '派遣', 90),
    ),
    bar('x_bountyImg2', 70, { x: 4, y: 66, color: 'blue', label: 'x_bountyNum', words: '2000' }),
  ],
  { x: 532, y: 110, w: 86, h: 110 },
);

/**
 * The place of one box in the column at the right. From y 232 it ends at 336 and from 350 at 454,
 * which leaves 14 between the two and keeps both clear of x_secretMax at 460.
 */
const inColumn = (y: number) => ({ x: 623, y, w: 86, h: 104 });
/**
 * x_onlineTime lies on a button that starts at x 1, so its -1 brings the 86 wide words back to the
 * edge of the box. x_onlineRewards has no picture at first, so its size is fixed here; 15 + 56 / 2
 * = 43 puts it in the middle of the icon.
 */
const column = [
  box(
    'x_onlineBox',
    [
      withWords(
        iconButton('x_onlineImg', 'Adventure/onlineGift.png', { kind: 'disc', x: 1, y: 0, w: 84, dot: 'x_onlineRed' }),
        label('x_onlineTime', '00:00:00', {
          ...outlined,
          color: '#8ee88f',
          align: 'center',
          x: -1,
          y: 86,
          w: 86,
          outside: 'words hang over their sign',
        }),
      ),
      image('x_onlineRewards', '', { x: 15, y: 12, w: 56, h: 56, sample: 'image/PropIcon/prop_1.png' }),
      under('', '在线奖励', 64),
    ],
    inColumn(232),
  ),
  box(
    'x_qmBox',
    [
      iconButton('x_qmBtn', 'QuanMinAward/HeavenWarToken_4.png', {
        sign: 'three-friends:gold',
        x: 0,
        y: 0,
        w: 86,
        dot: 'x_qmRed',
      }),
      under('', '全民奖励', 66),
    ],
    inColumn(350),
  ),
  iconButton('x_secretMax', 'Adventure1/secreMaxAward.png', { x: 630, y: 460, words: '秘境已满', hidden: true }),
];

/** The task stands below the lane, because the activity icons take the top of the screen. */
const task = box(
  'x_taskBox',
  [
    darkPlate({ as: 'x_taskBgImg', x: 44, y: 14, w: 330, h: 38, touch: true }),
    hbox(
      'x_taskInfo',
      [
        label('x_taskInfoLab1', '将一名英雄升至20级', { size: 18, color: '#ffffff' }),
        label('x_taskInfoLab2', '(0/0)', { size: 18, bold: true, color: '#ff8d7d' }),
      ],
      { x: 74, y: 24, gap: 6 },
    ),
    iconButton('x_taskBtn', 'Adventure/taskMianIcon.png', { name: 'guide018', x: 0, y: 0, w: 66, dot: 'x_taskRed' }),
  ],
  { x: 6, bottom: 454, h: 66 },
);

/**
 * The plate starts at 44 so that the item icon overlaps its left end. At a scale of 0.66 an icon
 * of 94 takes about 62, from 2 to 64, and the bar at 66 and the name at 70 just clear it. The
 * name's 108 ends at 178, inside the plate's end at 182.
 */
const realm = box(
  'x_leadBox',
  [
    darkPlate({ as: 'x_leadBg', x: 44, y: 4, w: 138, h: 58, touch: true }),
    label('x_leadName', '九转还魂丹', { size: 18, color: '#ffe9a6', x: 70, y: 11, w: 108 }),
    bar('x_leadSpeed', 104, { x: 66, y: 35, color: 'gold', label: 'x_leadSpeedLab', words: '4/4' }),
    itemIcon('x_leadAward', { x: 2, y: 2, scale: 0.66 }),
    dot('x_leadRed', { top: -6, right: -8 }),
  ],
  { x: 6, y: 212, w: 182, h: 66 },
);

/**
 * The const keeps kind as the literal 'sign' instead of a plain string, so the result still fits
 * where a fixed set of kinds is asked for.
 */
const sign = (motif: string) => ({ kind: 'sign', sign: motif }) as const;
/**
 * At 36 wide in steps of 40, neighbouring floors stay 4 apart. The entry under also is keyed by
 * picture path and gives the finished floor its own look.
 */
const floor = { kind: 'greyDisc', w: 36, also: { 'Adventure/mapFloorDone.png': { kind: 'disc' } } } as const;
/**
 * A mark is 28 wide on a floor of 36 with the same centre, so a rim of 4 shows around it. The look
 * at the top goes with mapFight.png, the picture set where the marks are made; the other pictures
 * find theirs by path under also.
 */
const mark = {
  ...sign('crossed-swords:steel'),
  w: 28,
  also: {
    'Adventure/mapQuiz.png': sign('tied-scroll:paper'),
    'Adventure/mapChest.png': sign('chest:wood'),
    'Adventure/mapBoss.png': sign('spiked-dragon-head:red'),
    'Adventure/mapDone.png': { kind: 'tick' },
    'Adventure/mapStep.png': { kind: 'goldSignal' },
    'Adventure/mapStepAhead.png': { kind: 'greySignal' },
  },
} as const;
/**
 * The centre of a cell, used for both the floor and its mark so that they can't drift apart.
 * Indexes 0 to 9 give x from 20 to 380, which leaves 20 at both ends of the 400 wide map, and 48
 * is half its height.
 */
const inRow = (index: number) => ({ x: 20 + 40 * index, y: 48, anchor: 0.5 });

/** The chapter's checkpoints; code puts them on their cells and draws the way between them. */
const chapterMap = box(
  'x_panel',
  [
    darkPlate({ x: 0, y: 18, w: 420, h: 150, touch: true }),
    box(
      'x_smallMap',
      [
        box('x_way', [], { x: 0, y: 0, w: 400, h: 96 }),
        ...numbered('x_di', 10, (as, i) => image(as, 'Adventure/mapFloor.png', { ...floor, ...inRow(i) }), 0),
        ...numbered('x_map', 10, (as, i) => image(as, 'Adventure/mapFight.png', { ...mark, ...inRow(i) }), 0),
        image('x_playerImg1', '', { x: 32, y: 16, anchor: 0.5, w: 46, h: 46, outside: 'it stands over its cell' }),
      ],
      { x: 10, y: 40, w: 400, h: 96 },
    ),
    on(namePlate({ centerX: 0, y: 0, w: 220, h: 38 }), [
      label('x_smallLab', '第1-1层', { bold: true, color: '#ffe9a6', align: 'center', top: 8 }),
    ]),
    ...numbered('x_icon', 4, (as, i) => image(as, '', { x: 12 + 101 * i, y: 138, w: 24, h: 24 }), 0),
    ...numbered(
      'x_awardLab',
      4,
      (as, i) => label(as, '+560/分', { size: 18, color: '#e6e6ff', x: 38 + 101 * i, y: 141 }),
      0,
    ),
  ],
  { x: 150, bottom: 272, w: 420, h: 168 },
);

/**
 * x_gjBox is a mere point, in the middle of the chest's width and level with the top of the time
 * plate. The button has no picture at first, so its own w and h give it a size. With bottom 158
 * and 108 of height the chest ends at 266, 6 below the chapter map.
 */
const chest = box(
  'x_awardBox',
  [
    box('x_gjBox', [], { x: 60, y: 80, w: 1, h: 1 }),
    image('x_awardBtn', '', { name: 'guide016', x: 0, y: 0, w: 120, h: 108, touch: true }),
    on(darkPlate({ x: 6, y: 80, w: 108, h: 28 }), [
      label('x_awardTime', '00:00:00', { size: 18, bold: true, color: '#ffe9a6', align: 'center', top: 5 }),
    ]),
    dot('x_awardRed', { top: 4, right: 6 }),
  ],
  { x: 98, bottom: 158, w: 120, h: 108 },
);

/**
 * The time plate is hidden at first and carries its label, so showing or hiding x_chaFloor takes
 * care of both. It reaches from -4 to 24 and so overlaps the top of the button, which starts at
 * 12.
 */
const challenge = box(
  'x_challengeBox',
  [
    button('x_challengeBtn', 'yellow', '挑战首领', { name: 'guide001', size: 32, x: 0, y: 12, w: 240, h: 80 }),
    on(
      darkPlate({ as: 'x_chaFloor', centerX: 0, y: -4, w: 110, h: 28, hidden: true, outside: 'it sits on the edge' }),
      [label('x_chaLab', '00:00', { size: 18, bold: true, color: '#ffe9a6', align: 'center', top: 5 })],
    ),
  ],
  { x: 240, bottom: 166, w: 240, h: 92 },
);

/**
 * Touch is on the whole box, so a tap on the words works like one on the square. The tick repeats
 * the square's x, y and w; move them together.
 */
const auto = box(
  'x_atuoBox',
  [
    darkPlate({ as: 'x_autoBg', x: 0, y: 0, w: 132, h: 64 }),
    picture('SetUser/checkBox.png', { kind: 'checkBox', x: 8, y: 12, w: 40 }),
    image('x_autoTick', 'SetUser/tick.png', { kind: 'tick', x: 8, y: 12, w: 40, hidden: true }),
    label('', '自动挑战', { size: 18, bold: true, color: '#ffffff', x: 50, y: 10 }),
    label('x_autoLab', '(3秒)', { size: 18, color: '#ffe9a6', align: 'center', x: 50, y: 36, w: 72 }),
  ],
  { x: 500, bottom: 176, touch: true },
);

/** They point at the chest while the player lacks the level for the next checkpoint. Code moves the hand there. */
const advice = [
  on(image('x_handImg', 'Adventure/bubble.png', { x: 130, bottom: 250, w: 200, h: 84, hidden: true }), [
    label('x_handLab', '快速挂机可获得大量', { size: 18, align: 'center', top: 12 }),
    label('x_handLab0', '升级经验', { style: 'good', align: 'center', top: 36 }),
  ]),
  image('x_hand', 'Guide/img_hand.png', { kind: 'guideHand', mirrored: true, x: 64, bottom: 164, w: 64, hidden: true }),
];

/** The walk through the gate of a new chapter. */
const chapterGate = box(
  'x_chapterBox',
  [
    image('x_bgImage0', 'Adventure1/Ad_enterBg1.jpg', {
      x: 360,
      y: 640,
      anchor: 0.5,
      scale: 1.25,
      touch: true,
      outside: 'it covers taller screens too',
    }),
    image('x_bgImage1', 'Adventure/Ad_door.png', { x: 360, y: 930, anchor: [0.5, 1], w: 560 }),
    group(
      [
        label('x_chapterLab', '第12章 青竹林', {
          style: 'title',
          size: 48,
          align: 'center',
          stroke: 6,
          x: 0,
          y: 0,
          w: 720,
        }),
      ],
      {
        x: 0,
        y: 230,
        ground: 'scenery',
      },
    ),
  ],
  { x: 0, centerY: 0, w: 720, h: 1280, hidden: true },
);

/**
 * The order is the stacking order. x_effectViw has the same frame as the land, bottom 40 and 720
 * by 1280, so effects can use the land's positions. x_black is three screens wide, from -720 to
 * 1440, and starts at alpha 0, so it is there from the start but can't be seen until it is faded
 * in.
 */
export default view([
  land,
  clearance,
  dispatch,
  ...column,
  task,
  realm,
  chapterMap,
  chest,
  challenge,
  auto,
  ...advice,
  box('x_effectViw', [], { x: 0, bottom: 40, w: 720, h: 1280, outside: 'it lies over the land' }),
  chapterGate,
  image('x_black', 'Adventure/ad_black.png', { x: -720, top: 0, bottom: 0, w: 2160, alpha: 0, outside: WIDE }),
]);
