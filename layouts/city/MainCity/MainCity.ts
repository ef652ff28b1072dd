import { box, group, hbox, iconButton, image, numbered, type Part, person, view } from '../../kit/index.ts';
import { buildingName } from '../../shared/buildingName.ts';
import eventIcon from '../MainCityEvent/MainCityEventIconItem.ts';

interface Building {
  number: number;
  /** The middle of the building, the height at which its foot stands, and the scale of its picture. */
  x: number;
  foot: number;
  scale: number;
  /** Height of the picture at full size. */
  height?: number;
  as: string;
  light: string;
  name: string;
  words: string;
  red: string;
  /** The field of an extra node at which the tutorial points, where it points at neither of the pictures. */
  target?: string;
  lock?: string;
}

/** In the order of their feet: what stands nearer covers what is behind. */
const buildings: readonly Building[] = [
  {
    number: 7,
    x: 508,
    foot: 430,
    scale: 0.74,
    as: 'x_wxzhImg',
    light: 'x_wuXingImg',
    name: 'x_wxName',
    words: '五行召唤',
    red: 'x_wuXingRed',
    lock: 'x_wxzhLock',
  },
  {
    number: 5,
    x: 294,
    foot: 474,
    scale: 0.84,
    height: 270,
    as: 'x_tttImg',
    light: 'x_towerImg',
    name: 'x_ttName',
    words: '通天塔',
    red: 'x_towerRed',
    lock: 'x_tttLock',
  },
  {
    number: 6,
    x: 106,
    foot: 470,
    scale: 0.8,
    as: 'x_wsmImg',
    light: 'x_shrineBtn',
    name: 'x_wsName',
    words: '往生庙',
    red: 'x_wsRed',
    lock: 'x_wsmLock',
    target: 'x_shrineGuidImg',
  },
  {
    number: 2,
    x: 636,
    foot: 684,
    scale: 0.75,
    as: 'x_qhfImg',
    light: 'x_jishiImg',
    name: 'x_qhName',
    words: '奇货坊',
    red: 'x_shopRed',
    lock: 'x_qhfLock',
  },
  {
    number: 3,
    x: 420,
    foot: 772,
    scale: 0.86,
    as: 'x_ltImg',
    light: 'x_arenaBtn',
    name: 'x_ltName',
    words: '擂台',
    red: 'x_arenaRed',
    lock: 'x_ltLock',
    target: 'x_arenaGuidImg',
  },
  {
    number: 4,
    x: 112,
    foot: 772,
    scale: 0.86,
    as: 'x_tjpImg',
    light: 'x_equipFgImg',
    name: 'x_dzName',
    words: '锻坊',
    red: 'x_forgingRed',
    lock: 'x_dfLock',
  },
  {
    number: 8,
    x: 570,
    foot: 936,
    scale: 0.8,
    as: 'x_yysrImg',
    light: 'x_mysteryStoreImg',
    name: 'x_yyName',
    words: '云游商人',
    red: 'x_propShopRed',
    lock: 'x_yysrLock',
    target: 'x_mysyerGuidBtn',
  },
  {
    number: 1,
    x: 200,
    foot: 1004,
    scale: 1.02,
    as: 'x_fjtImg',
    light: 'x_recruitImg',
    name: 'x_fjName',
    words: '封将台',
    red: 'x_recruitRed',
    target: 'x_recruitGuideBtn',
  },
];

function standing({ number, x, foot, scale, height = 220, as, light, target }: Building): Part {
  const [w, h] = [Math.round(260 * scale), Math.round(height * scale)];
  // So that pictures of the scene show a building that is still locked.
  const sample = number === 7 ? { sample: `MainCityNew/img_grey_city${number}.png` } : {};
  const where = { x: x - w / 2, y: foot + 24 * scale - h, ...(x + w / 2 > 720 && { outside: 'a bush is cut off' }) };
  return group([
    image(light, `MainCityNew/img_guang_city${number}.png`, { ...where, w, h, alpha: 0.5 }),
    iconButton(as, `MainCityNew/img_city${number}.png`, { ...where, w, h, ...sample }),
    ...(target ? [image(target, '', { ...where, w, h })] : []),
  ]);
}

const locks = buildings.flatMap(({ lock, x, foot }) =>
  lock
    ? [
        image(lock, 'MainCityNew/img_grey_lock.png', {
          x: x - 26,
          y: foot - 110,
          w: 52,
          h: 52,
          sample: lock === 'x_wxzhLock',
        }),
      ]
    : [],
);

/** Contests that want attention now; a light turns behind each. */
const entrances = [
  { as: 'x_buttleBtn', red: 'x_buttleBtnRed', words: '公会战', sign: 'crossed-swords:steel' },
  { as: 'x_droiyanBtn', red: 'x_droiyanRed', words: '巅峰', sign: 'summits:jade' },
  { as: 'x_zhengbaBtn', red: 'x_zhengbaRed', words: '争霸', sign: 'trophy-cup:gold' },
  { as: 'x_thPeBtn', red: 'x_thPeBtnRed', words: '王座', sign: 'throne-king:gold' },
  { as: 'x_guildZBS', red: 'x_guildZBSRed', words: '演武', sign: 'flying-flag:blue' },
  { as: 'x_teamZBS', red: 'x_teamZBSRed', words: '组队', sign: 'three-friends:gold' },
].map(({ as, red, words, sign }, i) =>
  box(
    '',
    [
      image(`${as}Quan`, 'MainCity/inletLight.png', { kind: 'buildingLight', x: 42, y: 42, anchor: 0.5, w: 84, h: 84 }),
      iconButton(as, `MainCity/${as}.png`, { kind: 'activityIcon', sign, words, w: 84, dot: red }),
    ],
    { hidden: true, sample: i < 2 },
  ),
);

/** Only for pictures of the scene: in the game, code brings the people. */
const walkers = [
  { hero: 21, x: 828, y: 560, h: 68 },
  { hero: 17, x: 700, y: 584, h: 70 },
  { hero: 33, x: 596, y: 640, h: 76 },
  { hero: 30, x: 732, y: 1086, h: 88 },
].map(({ hero, ...place }) => person(hero, place));

const FAR_FEET = 500;
const far = buildings.filter(({ foot }) => foot < FAR_FEET);
const near = buildings.filter(({ foot }) => foot >= FAR_FEET);
/** A layer that code fills. */
const layer = (as: string, ...sample: Part[]): Part =>
  box(as, [], { x: 0, y: 0, w: 720, h: 1280, ...(sample.length && { sample }) });

/** A layer for people who walk about. Its points count from the left edge of the city's picture. */
const walkLayer = (as: string, ...sample: Part[]): Part =>
  box(as, [], {
    x: -360,
    y: 0,
    w: 1440,
    h: 1280,
    outside: 'roads go on beyond a phone',
    ...(sample.length && { sample }),
  });

const WIDE = 'wide windows show more of it';

export default view([
  box(
    'x_groundSp',
    [
      image('x_sky', 'MainCityNew/sky.jpg', { x: 0, y: 0 }),
      image('x_farPeaks', 'MainCityNew/farPeaks.png', { x: -30, y: 60, outside: 'they move when the city is dragged' }),
      // A dragon flies there, between the peaks.
      box('x_longBox', [], { x: 720, y: 250, w: 1, h: 1 }),
      image('x_nearPeaks', 'MainCityNew/nearPeaks.png', {
        x: -30,
        y: 170,
        outside: 'they move when the city is dragged',
      }),
      // Only wide windows show what lies beside; code loads it.
      image('x_west', '', { x: -858, y: 0, w: 860, h: 1560, outside: WIDE }),
      image('x_east', '', { x: 1438, y: 0, w: 860, h: 1560, outside: WIDE }),
      image('x_bg', 'MainCityNew/city_bg.png', { x: 0, y: 0, w: 1440, h: 1560, touch: true }),
    ],
    { centerX: 0, centerY: 0, w: 1440, h: 1560, outside: 'the city is wider than a phone' },
  ),
  box(
    'x_citySp',
    [
      layer('x_waterSp'),
      walkLayer('x_farWalkSp'),
      ...far.map(standing),
      ...far.map(buildingName),
      walkLayer('x_walkSp', ...walkers),
      ...near.map(standing),
      ...near.map(buildingName),
      layer('x_airSp'),
      box('x_lockSp', locks, { x: 0, y: 0, w: 720, h: 1280 }),
      layer('x_mainCityBox', group(eventIcon.parts, { x: 243, y: 737 })),
      iconButton('x_secretMax', 'Adventure1/secreMaxAward.png', { x: 330, y: 1060, hidden: true }),
      ...numbered(
        'redPack',
        3,
        (as) => iconButton(as, 'Marriage/marriage_img4.png', { x: 360, y: 200, anchor: 0.5, w: 80, hidden: true }),
        0,
      ),
    ],
    { x: 0, centerY: 0, w: 720, h: 1280 },
  ),
  image('x_twig', 'MainCityNew/twig.png', { x: -34, top: 92, w: 200, outside: 'it hangs in from beyond the edge' }),
  hbox('x_inletBox', entrances, { x: 90, bottom: 156, gap: 4 }),
]);
