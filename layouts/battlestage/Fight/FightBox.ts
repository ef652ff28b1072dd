import {
  box,
  darkPlate,
  digits,
  group,
  iconButton,
  image,
  label,
  namePlate,
  numbered,
  on,
  type Part,
  picture,
  text,
  view,
} from '../../kit/index.ts';

const SEGMENT = 66;

const heads = [7, 14, 33, 9, 46, 21, 17, 39].map((hero, i) => {
  const place = i ? { x: 58 * i - 20, w: 56 } : { x: -50, w: 76 };
  return picture(`image/HeroHead/herocircle${hero}.png`, { ...place, y: 0, anchor: 0.5 });
});
const first = { hidden: true, outside: 'the first head stands to the left of the corner' };

/** Which unit acts when. Code puts the heads into the group. */
const turnOrder = [
  darkPlate({ x: 90, top: 98, w: 540, h: 66, alpha: 0.75 }),
  box(
    'allHeroSp',
    [
      image('shengWuImg', 'PublicImage/img_head_bg.png', { x: -84, y: -2, w: 34, ...first }),
      image('shengWuIcon', '', { x: -82, y: 0, w: 30, h: 30, ...first }),
      text('行动中', { size: 18, bold: true, tone: 'title', x: -74, y: 41, outside: 'it stands below the plate' }),
    ],
    { x: 191, top: 131, w: 430, h: 33, sample: heads },
  ),
];

/** Five segments that fill one after another; what they hold turns into mana. */
const actionBar = [
  ...numbered('mpImg', 5, (as, i) =>
    image(as, 'Fight/mpBar.png', { kind: 'blueBar', x: 38 + 72 * (i - 1), y: 14, w: SEGMENT, h: 16, sample: i < 4 }),
  ),
  ...numbered('mpTop', 5, (as, i) =>
    image(as, 'Fight/mpTop.png', {
      kind: 'selection',
      x: 35 + 72 * (i - 1),
      y: 11,
      w: SEGMENT + 6,
      h: 22,
      sample: i < 4,
    }),
  ),
];

const mana = box(
  'bottomBox',
  [
    ...numbered('', 5, (_, i) =>
      picture('PublicSource/barGround.png', { kind: 'barGround', x: 34 + 72 * (i - 1), y: 10, w: SEGMENT + 8, h: 24 }),
    ),
    ...actionBar,
    image('chiLunSp', 'Fight/chiLun.png', { kind: 'sign', sign: 'big-gear:steel', x: 218, y: 82, anchor: 0.5, w: 100 }),
    picture('Fight/manaDisc.png', { kind: 'disc', x: 186, y: 50, w: 64 }),
    label('mpLabel', '3', { size: 34, bold: true, color: '#e4e4ff', stroke: 5, align: 'center', x: 174, y: 64, w: 88 }),
    digits('addMpLabel', 'x_fntRunTime', '+3', { x: 268, y: 72 }),
    text('灵力', { size: 18, bold: true, tone: 'title', x: 122, y: 74 }),
  ],
  { x: 0, bottom: 0, w: 420, h: 132 },
);

/** Shown while the player chooses what a unit does. */
const choice = [
  image('heroImg', '', { x: 20, bottom: 12, w: 84, h: 84, hidden: true }),
  box(
    'skillSp',
    [
      ...numbered('skill', 4, (as, i) => skill(as, i), 0),
      label('selectStarTimeLabel', '30', { size: 40, bold: true, tone: 'title', stroke: 6, x: 440, y: 24 }),
    ],
    { x: 20, bottom: 140, w: 520, h: 126, hidden: true },
  ),
];
function skill(as: string, i: number): Part {
  return group(
    [
      iconButton(as, '', { x: 0, y: 0, w: 94, h: 94, sample: `image/SkillIcon/skill${i * 5 + 2}.png` }),
      image(`skillCd${i}`, 'PublicImage/img_public_mask.png', { x: 0, y: 0, w: 94, h: 94, hidden: true }),
      darkPlate({ x: 22, y: 82, w: 50, h: 30 }),
      label(`skillCostLabel${i}`, '3', {
        size: 22,
        bold: true,
        color: '#ffffff',
        align: 'center',
        x: 22,
        y: 86,
        w: 50,
      }),
    ],
    { x: 104 * i, y: 0 },
  );
}

const control = (as: string, path: string, words: string, x: number, name = ''): Part =>
  on(iconButton(as, path, { x, bottom: 42, name }), [
    text(words, { bold: true, centerX: 0, y: 84, outside: 'it stands below the sign' }),
  ]);
const small = (as: string, path: string, x: number): Part => iconButton(as, path, { x, top: 16, w: 62 });

const damage = [
  on(darkPlate({ as: 'allHitBg', x: 452, top: 190, w: 280, h: 44, hidden: true, outside: 'it ends at the edge' }), [
    text('总伤害', { style: 'heading', tone: 'title', x: 16, y: 10 }),
  ]),
  label('allHitNumLabel', '128460', { size: 26, bold: true, x: 582, top: 200, hidden: true }),
];

export default view([
  ...turnOrder,
  namePlate({ centerX: 0, top: 16, w: 150, h: 46 }),
  label('roundLabel', '15/15回', { size: 22, bold: true, color: '#ffe9a6', centerX: 0, top: 27 }),
  small('goToOutBtn', 'Fight/FightImg32.png', 12),
  small('stateBtn', 'Fight/FightImg29.png', 576),
  small('x_fightExplain', 'Fight/FightImg30.png', 646),
  ...damage,
  darkPlate({ x: -12, bottom: -14, w: 744, h: 154, outside: 'its corners lie beyond the screen' }),
  mana,
  box('selfHeroSp', [text('自动战斗中', { bold: true, tone: 'title' })], { x: 160, bottom: 142 }),
  ...choice,
  control('spBtn', 'Fight/FightX2.png', '加速', 428),
  control('autoBtn', 'Fight/FightImg10.png', '自动', 524, 'AutoFight'),
  control('returnBtn', 'Fight/FightReturn.png', '跳过', 620),
  label('testPower', '', { size: 18, x: 12, top: 240 }),
]);
