/*
 * Lays out the summon scene, in which one set of pieces serves several kinds of summon. The mounts
 * and the prize arts lie in two boxes over the same stage; the mounts start visible, while each
 * art starts hidden, as do the count and luck bars. The list `x_panel` at the bottom offers the
 * summons to choose from. Pieces in the scenery are placed from the top, many of the controls
 * below by `bottom`.
 */
import { bar, box, darkPlate, hbox, image, label, list, numbered, on, picture, text, vbox } from '../../kit/index.ts';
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

const POINT = { w: 0, h: 0 } as const;
/**
 * `prizes` takes just the x from here, since each chief prize brings its own height; the effect
 * box takes both.
 */
const CENTRE = { x: 360, y: 420 } as const;

const STAGE = { x: 0, y: 0, w: 720, h: 760 } as const;
/** Where the lesser prizes stand: two on the clouds and two on the plinths of the ground's picture. */
const LESSER_PLACES = [
  { x: 116, y: 404, w: 120 },
  { x: 604, y: 404, w: 120 },
  { x: 92, y: 680, w: 150 },
  { x: 628, y: 680, w: 150 },
] as const;

/**
 * The box is empty and has no size, so x and y are a point, and the scale applies to whatever is
 * put into it.
 */
const mount = (as: string, x: number, y: number, scale: number) => box(as, [], { x, y, scale, ...POINT });

/**
 * Order is depth: the stands come first, then the side mounts 1 and 3, then the larger mount 2 in
 * the middle, over both.
 */
const mounts = [
  stand(126, 596, 190),
  stand(594, 596, 190),
  stand(360, 640, 380),
  mount('x_mount1', 126, 590, 0.8),
  mount('x_mount3', 594, 590, 0.8),
  mount('x_mount2', 360, 640, 1.5),
  arrowButton('x_left', { x: 150, y: 640, mirrored: true }),
  arrowButton('x_right', { x: 522, y: 640 }),
  on(darkPlate({ as: 'x_yuLanLab', centerX: 0, y: 700, w: 280, h: 44, touch: true }), [
    hbox('', [label('x_mountName', '踏云花鹿', 'name'), text('坐骑预览', { tone: 'good', underline: true })], {
      gap: 12,
      centerX: 0,
      centerY: 0,
    }),
  ]),
];

/** Pictures are a little higher than wide, so that they are drawn in their size and not enlarged. */
const thing = (sign: string, w: number) => ({ kind: 'thing', sign, w, h: w + 10 }) as const;
const BESIDE = 'it stands beside the chief prize';

/** The chief prize, whose middle is at this height, with the lesser ones that the altar shows around it. */
function prizes(as: string, sign: string, [y, w]: readonly [y: number, w: number], lesser: readonly string[] = []) {
  // For the talisman, [345, 250] gives the corner (360 - 125, 345 - 125) = (235, 220).
  const corner = { x: CENTRE.x - w / 2, y: y - w / 2 };
  const around = lesser.map((other, i) => {
    // The index picks both the place and the picture's number, so the order of `lesser` matters.
    // There are four places; a fifth prize would find none and fail on `place.x`.
    const place = LESSER_PLACES[i]!;
    // The places are given on the stage, but children count from the chief's corner, so the corner
    // is subtracted. The talisman's first lesser prize gets 116 - 235 = -119 and 404 - 220 = 184.
    const at = { x: place.x - corner.x, y: place.y - corner.y, anchor: 0.5, outside: BESIDE };
    return picture(`RecruitMount/${as}${i + 1}.png`, { ...thing(other, place.w), ...at });
  });
  // The lesser prizes have no names of their own; as children of the chief picture they are hidden
  // and shown with it.
  return on(image(as, `RecruitMount/${as}.png`, { ...thing(sign, w), ...corner, hidden: true }), around);
}

/** A child on a leaf. `x` is where its feet stand, from the corner of the picture of the child on the lotus. */
const child = (look: number, x: number) =>
  picture(`RecruitMount/hero${look}.png`, {
    kind: 'largeFigure',
    anchor: [0.5, 0.955],
    x,
    y: 489,
    h: 290,
    outside: BESIDE,
  });
/**
 * On the stage the two children stand at 218 - 94 = 124 and 218 + 378 = 596, both 236 from the
 * middle at 360, with their feet at 247 + 489 = 736.
 */
const children = on(
  image('x_childArt', 'RecruitMount/hero50.png', { kind: 'largeFigure', x: 218, y: 247, h: 380, hidden: true }),
  [child(74, -94), child(119, 378)],
);

const arts = [
  prizes(
    'x_talismanArt',
    'winged-sword:steel',
    [345, 250],
    ['ringing-bell:gold', 'lotus:pink', 'pagoda:gold', 'porcelain-vase:jade'],
  ),
  prizes(
    'x_relicArt',
    'crystal-ball:violet',
    [432, 250],
    ['prayer-beads:wood', 'big-diamond-ring:gold', 'drum:gold', 'jeweled-chalice:jade'],
  ),
  children,
  prizes('x_warSoulArt', 'dragon-head:violet', [450, 320]),
  prizes('x_applianceArt', 'battle-mech:wood', [470, 340]),
];

/**
 * Middles of the orbs, in mirrored pairs about x 360: 130 + 590 and 240 + 480 both make 720.
 */
const ORBS = [
  [130, 540],
  [240, 610],
  [480, 610],
  [590, 540],
] as const;
const orb = (as: string, number: number) => {
  // Numbers run from 1 and the table from 0. More orbs than pairs would make this line fail.
  const [x, y] = ORBS[number - 1]!;
  return image(as, `RecruitMount/qiu${number}.png`, { x, y, w: 76, anchor: 0.5 });
};

/**
 * The width that the count bar reckons for one entry. The list gets 5 × 104 = 520 and the bar 512;
 * the list starts half a step after the bar, at 96 + 52 = 148.
 */
const STEP = 104;
const counts = box(
  'x_countBox',
  [
    darkPlate({ x: 0, y: 0, w: 680, h: 118 }),
    label('x_countLab', '累计\n128次', { style: 'name', size: 22, align: 'center', x: 8, centerY: 0, w: 88 }),
    bar('x_countProgressT', 5 * STEP - 8, { color: 'gold', x: 96, y: 88 }),
    list('x_countList', {
      cell: 'AntiHeavenWarSoul/AntiHeavenWarSoulItem',
      rows: 1,
      x: 148,
      y: 2,
      w: 5 * STEP,
      h: 114,
    }),
  ],
  { x: 20, bottom: 442, ground: 'azure', hidden: true },
);
/**
 * The bar is centred: 150 + 420 + 150 = 720. The count box ends at 442 + 118 = 560 from the
 * bottom, so this one, from 568, clears it.
 */
const luck = box(
  'x_luckBox',
  [
    bar('x_luckyProgressT', 420, { color: 'blue', label: 'x_luckLab', words: '100/100', x: 150, y: 0, h: 24 }),
    text('每次开启获得幸运值+1，幸运值满必出大奖', { size: 18, bold: true, align: 'center', y: 30 }),
  ],
  { x: 0, bottom: 568, w: 720, h: 50, hidden: true },
);

/**
 * Describes the pictures that `btn2` can take besides its own; they differ just in the sign.
 */
const gifts = (sign: string) => ({ kind: 'roundButton', sign }) as const;
/** At the upper right. Each summon has some of them, which stand without gaps. */
const corner = [
  cornerButton('x_ruleBtn', '概率', 'scroll-unfurled:paper'),
  cornerButton('x_prizesBtn', '奖池', 'chest:wood:gold:t', { hidden: true }),
  cornerButton('btn2', '礼包', 'present:red', {
    also: {
      'RecruitMount/zhaohuanlibao.png': gifts('present:red'),
      'RecruitMount/zhilianlibao.png': gifts('present:jade'),
      'RecruitMount/RecruitFaBao7.png': gifts('present:pink'),
      'ActivTreasure/img_trea_12.png': gifts('present:violet'),
      'ThronePeak/img_tp_2.png': gifts('present:wood'),
    },
  }),
  cornerButton('x_recordBtn', '记录', 'tied-scroll:paper', { hidden: true }),
];

/**
 * Six summons fill `x_panel` exactly: 6 × 100 + 5 × 2 = 610.
 */
export default scene(
  'activity',
  [
    scenery('', [sceneryPicture('imBg', 'RecruitMount/RecruitMount5.jpg')]),
    inScenery('', [
      turningLight('x_light', CENTRE.x, 370, 350),
      box('x_mountBox', mounts, STAGE),
      box('x_artBox', arts, STAGE),
      ...numbered('x_qiu', 4, orb),
      image('x_baoImg0', 'RecruitMount/RecruitFaBao6.png', { x: 466, y: 326, rotation: 12, hidden: true }),
      box('x_effectBox', [], { ...CENTRE, ...POINT }),
    ]),
    altarTitle(),
    pointsEntry('积分召唤', 'RecruitMount/RecruitMount7.png'),
    vbox('', corner, { gap: 24, right: 24, top: 176, ground: 'scenery' }),
    cornerButton('x_limitStore', '限时商店', 'two-coins:gold', { x: 28, top: 176, hidden: true }),
    footGround(394),
    tipLine('x_tips', '消耗1000积分，必得珍稀坐骑', 398),
    counts,
    luck,
    label('x_applianceLab', '今日元宝研究次数剩余 50/50', { bold: true, align: 'center', bottom: 570, hidden: true }),
    ...altarButtons({ words: ['召唤一次', '召唤十次'], guides: ['', 'guide054'], bottom: 268 }),
    list('x_panel', { cell: 'RecruitMount/RecruitMountList', rows: 1, gap: 2, x: 104, bottom: 98, w: 610, h: 126 }),
  ],
  { ground: 'scenery' },
);
