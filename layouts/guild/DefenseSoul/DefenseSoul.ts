/*
 * Shows the soul's level and figure, what it adds to three attributes, four skills and the cost of
 * the next level. The panel is built first; the skills and their shared tip are then added to its
 * parts in a box of their own. Skills and tip take their places from the same anchors, so that the
 * tip can stand right above an icon.
 */
import {
  box,
  button,
  darkPlate,
  figurePanel,
  group,
  hbox,
  iconButton,
  image,
  label,
  listGround,
  on,
  type Part,
  person,
  richText,
  roomGround,
  text,
  times,
} from '../../kit/index.ts';

/**
 * One sign for each skill, by the same index from 0 to 3 that picks the anchor, the picture and
 * the field names. A fifth skill needs an entry here and in the anchors, and a higher count where
 * the skills are made.
 */
const SKILLS = ['crossed-swords:fire', 'checked-shield:blue', 'healing:leaf', 'winged-sword:gold'] as const;

/** Code places the tip of a skill by these. */
const ANCHORS = [34, 160, 284, 407] as const;
/**
 * The line on which the tip ends. The icons begin 8 below it, at y 232, and with a width of 92
 * they stay within the box's height of 332.
 */
const ANCHOR_Y = 224;

/**
 * An icon with its lock on top. The lock hangs 4 over the lower right corner, so the part has to
 * say that it lies outside on purpose.
 */
const skill = (i: number): Part =>
  on(
    iconButton(`x_skillIcon${i}`, `DefenseSoul/DS_skill${i}_0.png`, {
      kind: 'skill',
      sign: SKILLS[i]!,
      x: ANCHORS[i]!,
      y: ANCHOR_Y + 8,
      w: 92,
    }),
    [image(`x_lock${i}`, 'PublicImage/img_unlock.png', { right: -4, bottom: -4, w: 40, outside: 'on the rim' })],
  );

/**
 * One tip serves all four skills. It starts hidden at the first anchor, and its y is the anchor
 * line less its own height, 224 - 180 = 44, so it ends just above the icons. A new height must be
 * changed in the plate, in the box and in that sum.
 */
const tip = box(
  'x_tipBox',
  [
    darkPlate({ as: 'x_tipDb', x: 0, y: 0, w: 280, h: 180 }),
    label('x_nameLab', '破阵', { style: 'name', ground: 'azure', x: 18, y: 16 }),
    label('x_lab3', '（被动）', { size: 18, tone: 'caption', ground: 'azure', x: 180, y: 20 }),
    label('x_infoLab', '进攻城池时，全队攻击提升百分之五。', {
      size: 18,
      wraps: true,
      leading: 6,
      ground: 'azure',
      x: 18,
      y: 54,
      w: 244,
    }),
    label('x_lockLab', '军魂祝福10级开启', { size: 18, bold: true, ground: 'azure', x: 18, y: 140 }),
  ],
  { x: ANCHORS[0], y: ANCHOR_Y - 180, w: 280, h: 180, hidden: true },
);

/**
 * An attribute's icon with its words. The index sets the column, 216 wide: 0, 1 and 2 stand at x
 * 16, 232 and 448.
 */
const value = (icon: string, as: string, name: string, i: number): Part =>
  hbox('', [image(icon, `image/attIcon/${name}.png`, { w: 34 }), label(as, '生命 128600', { bold: true })], {
    gap: 8,
    x: 16 + 216 * i,
    y: 0,
  });

/**
 * One of the two costs of a level. The number goes into the field names and the icon's path. Icon,
 * gap and text take 32 + 6 + 150 = 188 of the 200 that the foot allows for each.
 */
const cost = (i: 1 | 2): Part =>
  hbox(
    `x_numBox${i}`,
    [
      image(`x_propImg${i}`, `image/smallIcon/smallIcon1_${i}.png`, { w: 32 }),
      richText(`x_cost${i}`, '128万/12800', { size: 20, bold: true, w: 150, h: 20 }),
    ],
    { gap: 6, w: 200, h: 34 },
  );

/**
 * After the options come the parts around the figure, then those on the sheet. In the foot the
 * costs are moved to x 0 and 200, their own width apart, and fill the group's 400.
 */
const panel = figurePanel(
  {
    ground: roomGround('spirits'),
    title: { as: 'x_lab', text: '军魂祝福' },
    foot: [
      group(
        [cost(1), cost(2)].map((it, i) => ({ ...it, place: { ...it.place, x: 200 * i, y: 10 } })),
        { w: 400, h: 54 },
      ),
      button('x_lvUpBtn', 'yellow', '升级', { series: 'level', dot: 'x_red' }),
    ],
    window: ['天下', '军魂'],
  },
  [
    box('x_dbBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.5, sample: person(69, { x: 0, y: 0, h: 800 }) }),
    on(darkPlate({ centerX: 0, top: 76, w: 140, h: 40 }), [
      label('x_lvLab', '等级128', { bold: true, tone: 'title', align: 'center', left: 0, right: 0, top: 10 }),
    ]),
    iconButton('x_lookBtn', 'DefenseSoul/look.png', {
      kind: 'roundButton',
      sign: 'upgrade:gold',
      words: '总览',
      right: 22,
      top: 8,
      w: 62,
    }),
  ],
  [
    group(
      [
        label('x_lab1', '属性加成', { style: 'caption', x: 16, y: 4 }),
        text('进攻城池时生效', { style: 'minor', right: 16, y: 6 }),
        listGround({ x: 0, y: 34, w: 664, h: 60 }),
        group(
          [
            value('x_attImg', 'x_attLab', 'atk', 0),
            value('x_hpImg', 'x_hpLab', 'hp', 1),
            value('x_defImg', 'x_defLab', 'def', 2),
          ],
          { x: 0, y: 46, w: 664, h: 34 },
        ),
        label('x_lab2', '魂殿技能', { style: 'caption', x: 16, y: 110 }),
      ],
      { w: 664, h: 130 },
    ),
  ],
);

/** The skills stand on the sheet; the tip lies over all that is above them. */
export default {
  ...panel,
  parts: [...panel.parts, box('x_skills', [...times(4, skill), tip], { x: 92, bottom: 332, w: 620, h: 332 })],
};
