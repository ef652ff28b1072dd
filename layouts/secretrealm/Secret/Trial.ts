/*
 * Draws the trials as a scrolled list of doors. The table doors holds what differs between them,
 * and the function door turns each entry into a button that carries awards, a line of text, a
 * lock, a tag and a dot. An entry's position in the table decides its place in the list, while its
 * number goes only into node names and its art only into picture paths. Doors can therefore change
 * places without renaming a node or a picture.
 */
import {
  awardStrip,
  dot,
  hbox,
  iconButton,
  image,
  label,
  type Names,
  on,
  type Part,
  panelGround,
  piece,
  ribbon,
  type Scene,
  scroll,
  text,
  view,
} from '../../kit/index.ts';

/**
 * The parts of a door that get a node name. An entry of the table can set the name of any of them.
 */
type Role = 'button' | 'lock' | 'awards' | 'fighting' | 'red' | 'line' | 'caption' | 'value';

interface Door {
  /** The number in the names of the door's nodes. */
  number: number;
  /** The number in the name of the door's picture. */
  art: number;
  /**
   * Lettering of the door, used for both the coloured and the grey picture.
   */
  word: string;
  sign: string;
  /** The name by which the tutorial finds the door. */
  guide?: string;
  /**
   * Node names that do not follow the numbered pattern. They win over the pattern where both name
   * the same part.
   */
  names?: Names<Role>;
  /** What the door's line says in pictures of the scene. */
  says?: readonly [caption: string, value: string];
}

/**
 * Leaves 5 free between doors, as STEP is 141. The eleven doors together take 10 * 141 + 136 =
 * 1546.
 */
const HEIGHT = 136;
/**
 * From one door to the next. At the top of the list the first six doors show, and at its end the other five: the
 * tutorial scrolls all the way.
 */
const STEP = 141;

/**
 * Builds one door with everything on it. The index counts from the top: the third entry, with
 * number 6 and art 3, lies at y 2 * 141 = 282, names its button x_btn6 and takes its picture from
 * secret_trial3.
 */
function door({ number, art, word, sign, guide = '', names, says = ['', ''] }: Door, index: number): Part {
  const own = { button: `x_btn${number}`, lock: `x_openLab${number}`, awards: `x_list${number}` };
  // The entry's names are spread last, so they replace the numbered ones. The pattern covers only
  // button, lock and awards, which is why names for the dot and the line come from the table.
  const node = piece<Role>(`door${number}`, { ...own, ...names });
  const path = `Secret/secret_trial${art}`;
  const ground = node('button', (as) =>
    iconButton(as, `${path}.png`, {
      kind: 'trialDoor',
      word,
      sign,
      also: { [`${path}_0.png`]: { kind: 'greyTrialDoor', word, sign } },
      x: 0,
      y: index * STEP,
      w: 690,
      h: HEIGHT,
      ...(guide && { name: guide }),
    }),
  );
  const fighting = image('', 'Arena/vipTag.png', { kind: 'goldTag', x: 470, y: 100, w: 84, h: 28, hidden: true });
  const mark = text('战斗中', { size: 18, bold: true, color: '#7e4819', stroke: 0, align: 'center', top: 4 });
  const line = [
    node('caption', (as) => label(as, says[0], { size: 18, bold: true })),
    node('value', (as) => label(as, says[1], { bold: true, tone: 'title' })),
  ];
  // The line and the lock lie at almost the same spot, 200, 26 and 200, 28, and the lock starts
  // hidden. Code that shows the lock has to hide the line, or the two overprint. For the tag, the
  // name is written after the spread, so that it replaces the one its picture was built with.
  return on(ground, [
    node('awards', (as) => awardStrip(as, { x: 24, y: 64, w: 300, gap: 7, scale: 0.66, sample: 3 })),
    node('line', (as) => hbox(as, line, { x: 200, y: 26 })),
    node('lock', (as) => label(as, '玩家xx级开启', { size: 18, bold: true, tone: 'bad', x: 200, y: 28, hidden: true })),
    node('fighting', (as) => ({ ...on(fighting, [mark]), as })),
    node('red', (as) => dot(as, { right: 2, top: 2 })),
  ]);
}

/**
 * The order here is the order on the screen. Each number must stay unique, since the names of the
 * buttons, locks and award strips are made from it.
 */
const doors: readonly Door[] = [
  {
    number: 1,
    art: 1,
    word: '秘境',
    sign: 'mountains:jade',
    guide: 'guide032',
    names: { red: 'x_secertRed', line: 'x_secrtBox', caption: 'x_txLab1', value: 'x_name1' },
    says: ['据点：', '云梦大泽'],
  },
  {
    number: 2,
    art: 2,
    word: '每日试炼',
    sign: 'calendar:paper',
    guide: 'guide027',
    names: { red: 'x_trialRed', caption: 'x_txLab2', value: 'x_name2' },
    says: ['今日免费次数：', '12'],
  },
  {
    number: 6,
    art: 3,
    word: '修罗战场',
    sign: 'flaming-trident:fire',
    guide: 'guide066',
    names: { red: 'x_xiuluoRed' },
  },
  {
    number: 7,
    art: 4,
    word: '异界首领',
    sign: 'spiked-dragon-head:red',
    guide: 'guide068',
    names: { red: 'x_bossRed', line: 'x_bossBox', caption: 'x_bossLab0', value: 'x_bossLab1' },
    says: ['今日挑战次数：', '3'],
  },
  { number: 8, art: 5, word: '炼狱试炼', sign: 'fire-ring:fire', guide: 'guide070', names: { red: 'x_lianYuRed' } },
  {
    number: 3,
    art: 6,
    word: '遁甲试炼',
    sign: 'yin-yang:steel',
    guide: 'guide050',
    names: { red: 'x_dunJiaRed', value: 'x_name3' },
    says: ['今日剩余重置次数：', '1'],
  },
  { number: 4, art: 7, word: '武林传奇', sign: 'three-friends:gold', guide: 'guide071' },
  {
    number: 9,
    art: 8,
    word: '仙宫寻宝',
    sign: 'chest:wood:gold:t',
    guide: 'guide077',
    names: { red: 'x_xiangongRed' },
  },
  { number: 10, art: 9, word: '阵营试炼', sign: 'flying-flag:blue', names: { red: 'x_lianYuCampRed' } },
  {
    number: 5,
    art: 10,
    word: '情缘副本',
    sign: 'hearts:red',
    names: { line: 'x_HBox_yinyuan', caption: 'x_txLab9', value: 'x_name5' },
    says: ['今日剩余次数：', '2'],
  },
  {
    number: 11,
    art: 11,
    word: '紫微神殿',
    sign: 'polar-star:gold',
    names: { red: 'x_zwsdRed', line: 'x_zwsdBox', caption: 'x_zwsdLab1', value: 'x_zwsdLab2' },
    says: ['今日挑战次数：', '5'],
  },
];

export default {
  ...view(
    [
      panelGround('Secret/secretImg2.jpg'),
      ribbon('试炼', { centerX: 0, top: 106, w: 380 }),
      scroll('x_panel', doors.map(door), { left: 15, right: 15, top: 184, bottom: 200 }),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
