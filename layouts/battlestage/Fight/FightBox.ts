/*
 * Draws everything that stands over the battlefield: the two leaders, the order of turns, the
 * round, the mana, the choice of a skill and the controls. Parts are fixed to the top or the
 * bottom edge, so both ends keep their distances on a screen of another height. Several parts
 * begin unseen and share space with others: the choice, the total damage and the round banner. The
 * small functions turn an index or a side into positions and names, which keeps repeated parts in
 * step.
 */
import {
  box,
  darkPlate,
  digits,
  hbox,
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

/**
 * Width of the filled part of a segment. Its ground is 8 wider, 4 at each end, which makes 74 at a
 * step of 76 and leaves a gap of 2.
 */
const SEGMENT = 66;

/**
 * These are samples for the group below. Their y is 0 because the group starts at the middle line
 * of the dark plate: 98 + 66 / 2 = 131.
 */
const heads = [7, 14, 33, 9, 46, 21, 17, 39].map((hero, i) => {
  // Index 0 is falsy, so the first head gets the large place at -50, apart from the queue. The
  // others have their centres at 38, 96 and so on to 386, in steps of 58 for a width of 56.
  const place = i ? { x: 58 * i - 20, w: 56 } : { x: -50, w: 76 };
  return picture(`image/HeroHead/herocircle${hero}.png`, { ...place, y: 0, anchor: 0.5 });
});
/**
 * Shared by the frame and the icon within it. Their negative x is intended, and the icon is 2
 * smaller on each side so that the frame shows around it.
 */
const first = { hidden: true, outside: 'the first head stands to the left of the corner' };

/** Which unit acts when. Code puts the heads into the group. */
const turnOrder = [
  darkPlate({ x: 90, top: 98, w: 540, h: 66, alpha: 0.6 }),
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

/** Who leads a camp and how it stands. Camp 1's is mirrored, so that its bar empties towards the edge. */
function camp(side: 0 | 1): Part[] {
  // Measures from the camp's own edge, so one number places a part on both sides.
  const at = (distance: number) => (side ? { right: distance } : { left: distance });
  const align = side ? 'right' : 'left';
  // Fits into the ground of 180 by 20 with 4 to spare on each side.
  const fill = (as: string, color: 'gold' | 'green' | 'red') =>
    image(as, `PublicSource/${color}Bar.png`, { kind: `${color}Bar`, x: 4, y: 4, w: 172, h: 12 });
  const ground = picture('PublicSource/barGround.png', { kind: 'barGround', x: 0, y: 0, w: 180, h: 20 });
  // The trail comes first and the health over it, so gold appears only where the health is already
  // shorter than the trail.
  const fills = [fill(`x_trail${side}`, 'gold'), fill(`x_hp${side}`, side ? 'red' : 'green')];
  return [
    image(`x_head${side}`, '', {
      ...at(10),
      top: 10,
      w: 76,
      h: 76,
      sample: `image/HeroHead/herocircle${side + 3}.png`,
    }),
    label(`x_name${side}`, '七个字的长名字', { bold: true, align, ...at(96), top: 14, w: 180 }),
    box('', [ground, ...fills], { x: side ? 444 : 96, y: 42, mirrored: side === 1 }),
    label(`x_share${side}`, '100%', { size: 18, bold: true, tone: 'title', align, ...at(96), top: 67, w: 80 }),
  ];
}

/** Five segments that fill one after another; what they hold turns into mana. */
const actionBar = [
  ...numbered('mpTop', 5, (as, i) =>
    image(as, 'PublicSource/barGround.png', { kind: 'barGround', x: 16 + 76 * (i - 1), y: 102, w: SEGMENT + 8, h: 22 }),
  ),
  ...numbered('mpImg', 5, (as, i) =>
    image(as, 'Fight/mpBar.png', { kind: 'blueBar', x: 20 + 76 * (i - 1), y: 106, w: SEGMENT, h: 14, sample: i < 4 }),
  ),
];

/**
 * The gear, the disc and the number have one centre at x 66; the label gets there with 36 + 60 /
 * 2. The box ends at 420, where the first control begins.
 */
const mana = box(
  'bottomBox',
  [
    ...actionBar,
    image('chiLunSp', 'Fight/chiLun.png', { kind: 'sign', sign: 'big-gear:gold', x: 66, y: 50, anchor: 0.5, w: 100 }),
    image('x_manaDisc', 'Fight/manaDisc.png', { kind: 'disc', x: 66, y: 50, anchor: 0.5, w: 68 }),
    label('mpLabel', '3', { size: 36, bold: true, color: '#e4e4ff', stroke: 5, align: 'center', x: 36, y: 31, w: 60 }),
    text('法力', { size: 24, bold: true, tone: 'title', x: 126, y: 30 }),
    text('每五次行动', { size: 18, x: 126, y: 68 }),
    digits('addMpLabel', 'x_fntRunTime', '+3', { x: 222, y: 67 }),
    box('selfHeroSp', [text('自动战斗中', { size: 18, bold: true, tone: 'good' })], { x: 190, y: 35 }),
  ],
  { x: 0, bottom: 0, w: 420, h: 140 },
);

/** The tutorial points at the normal attack and at the big skill. */
const GUIDE_NAMES = ['guidSkill1', 'guidSkill3'];

/**
 * The index runs from 0, as the call of numbered asks. Signs start at 140, 256, 372 and 488; the
 * last ends at 584, before the countdown at 590. Only the first two have a guide name, and the
 * fallback gives the others an empty one. The cost disc (60 + 36 = 96) sits in the lower right
 * corner of the sign.
 */
const skill = (as: string, i: number): Part =>
  on(
    iconButton(as, '', {
      x: 140 + 116 * i,
      y: 10,
      w: 96,
      h: 96,
      name: GUIDE_NAMES[i] ?? '',
      sample: `image/SkillIcon/skill${i * 5 + 2}.png`,
    }),
    [
      image(`skillCd${i}`, 'Fight/skillBarred.png', { kind: 'greyDisc', x: 0, y: 0, w: 96, alpha: 0.72, hidden: true }),
      label(`skillCdLabel${i}`, '', { size: 40, bold: true, stroke: 6, align: 'center', x: 0, y: 28, w: 96 }),
      on(picture('Fight/manaDisc.png', { kind: 'disc', x: 60, y: 60, w: 36 }), [
        label(`skillCostLabel${i}`, '3', { size: 22, bold: true, color: '#ffffff', align: 'center', y: 7 }),
      ]),
      label(`skillName${i}`, '九日连珠', { bold: true, centerX: 0, y: 100, outside: 'it stands below the sign' }),
    ],
  );

/** Shown while the player chooses what a unit does. */
const choice = box(
  'skillSp',
  [
    darkPlate({ x: 0, y: 0, w: 696, h: 142, alpha: 0.9 }),
    image('heroImg', '', { x: 18, y: 14, w: 88, h: 88, sample: 'image/HeroHead/herocircle7.png' }),
    text('选择技能', { bold: true, tone: 'title', x: 22, y: 110 }),
    ...numbered('skill', 4, skill, 0),
    label('selectStarTimeLabel', '30', {
      size: 44,
      bold: true,
      tone: 'title',
      stroke: 6,
      align: 'center',
      x: 590,
      y: 32,
      w: 96,
    }),
    text('秒后自动', { size: 18, align: 'center', x: 590, y: 88, w: 96 }),
  ],
  { x: 12, bottom: 146, w: 696, h: 142, hidden: true },
);

/**
 * A caption without a name keeps its fixed words. The automatic battle passes one, so that code
 * can reach its label, and also a name for the button itself.
 */
const control = (as: string, path: string, words: string, x: number, caption = '', name = ''): Part =>
  on(iconButton(as, path, { x, bottom: 40, name }), [
    label(caption, words, { bold: true, centerX: 0, y: 86, outside: 'it stands below the sign' }),
  ]);
/**
 * At x 14 on the left and 642 on the right, a width of 64 leaves the same margin of 14 on a screen
 * of 720, and both stay clear of the plate with the heads (90 to 630).
 */
const small = (as: string, path: string, x: number, top: number): Part => iconButton(as, path, { x, top, w: 64 });

/**
 * Centred on x 360 like the round banner, which it overlaps. This one starts hidden, while the
 * banner starts with an alpha of 0, so each is brought up in its own way.
 */
const damage = on(darkPlate({ as: 'allHitBg', x: 170, top: 226, w: 380, h: 46, hidden: true }), [
  hbox(
    '',
    [
      label('x_hitOwner', '云游仙友', { bold: true }),
      text('总伤害', { size: 18 }),
      label('allHitNumLabel', '12846000', { size: 28, bold: true }),
    ],
    { x: 0, y: 5, w: 380, h: 36, gap: 8, pack: 'middle' },
  ),
]);

/** Announces a round. It has the same place as the total damage, and each hides the other when it appears. */
const roundBanner = on(
  image('x_roundBanner', 'Fight/roundBanner.png', {
    kind: 'toast',
    x: 360,
    y: 256,
    anchor: 0.5,
    w: 320,
    h: 60,
    alpha: 0,
  }),
  [label('x_roundWords', '第15回合', { style: 'title', size: 34, align: 'center', y: 12 })],
);

/**
 * The shades come first so that they darken the field but not the writing. The plate of the round
 * stands before its label for the same reason, and the damage and the banner come after the heads.
 */
export default view([
  picture('Fight/topShade.png', { kind: 'topShade', x: 0, top: 0, w: 720, h: 200 }),
  picture('Fight/bottomShade.png', { kind: 'bottomShade', x: 0, bottom: 0, w: 720, h: 220 }),
  ...camp(0),
  ...camp(1),
  ...turnOrder,
  namePlate({ centerX: 0, top: 16, w: 150, h: 46 }),
  label('roundLabel', '15/15回', { size: 22, bold: true, color: '#ffe9a6', centerX: 0, top: 27 }),
  small('goToOutBtn', 'Fight/FightImg32.png', 14, 99),
  small('stateBtn', 'Fight/FightImg29.png', 642, 99),
  small('x_fightExplain', 'Fight/FightImg30.png', 642, 169),
  damage,
  roundBanner,
  mana,
  choice,
  control('spBtn', 'Fight/FightX2.png', '加速', 420),
  control('autoBtn', 'Fight/FightImg10.png', '自动', 518, 'autoLabel', 'AutoFight'),
  control('returnBtn', 'Fight/FightReturn.png', '跳过', 616),
]);
