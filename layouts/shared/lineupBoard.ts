/** The board on which a line-up is arranged: tools at the top, the field, the heroes to choose from, two buttons. */
import { type BoardLook, FIELD, wideLook } from '../../src/game/lineup/board/looks.ts';
import {
  awaited,
  box,
  button,
  darkPlate,
  digits,
  flatList,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  namePlate,
  numbered,
  on,
  type Part,
  type Place,
  panelGround,
  person,
  picture,
  ribbon,
  type Scene,
  sheet,
  vbox,
} from '../kit/index.ts';
import { scene } from '../kit/scenes.ts';
import { heroFilter } from './heroFilter.ts';

const EMPTY = 'PublicImage/img_quality_00.png';
/**
 * Slots filled in the samples only, counted from 1: there they get a plate of state 2 and a
 * person, while the real plates all start in state 1.
 */
const FORMATION = [1, 3, 5, 7, 9];

interface BoardOptions {
  /**
   * Gives the coordinate of a slot, the width of a plate and the scale of the figures, so that
   * plates, lights and heroes agree on where a slot is.
   */
  look: BoardLook;
  scenery: string;
  /** Folder of its plates and lights. */
  folder: string;
  /** The names by which the tutorial finds the two buttons. */
  guide: { oneKey?: string; save: string };
  /** What lies on the field below the player's heroes. */
  field?: readonly Part[];
  /** What stands on the line between field and list. */
  powers: readonly Part[];
  /** What stands below the buttons. */
  below?: readonly Part[];
}

/**
 * The heights depend on each other. The sheet ends at 202 + 358 = 560, the field starts just above
 * it at 562, and the band of powers, from 546 to 592, lies across that edge. The chooser, from 222
 * to 540, keeps 20 inside the sheet above and below. Whoever moves the sheet has to move the
 * others too.
 */
export function lineupBoard({ look, scenery, folder, guide, field = [], powers, below = [] }: BoardOptions): Scene {
  const parts = [
    panelGround(),
    picture(scenery, { x: 0, bottom: 250, w: 720, outside: 'taller screens show more of its sky' }),
    group([...plates(look, folder), ...field, heroes(look), names], { ...FIELD, x: 0, bottom: 562 }),
    ribbon({ as: 'x_name', text: '布阵' }, { centerX: 0, top: 106, w: 330 }),
    ...tools,
    box('x_extraBox', [], { left: 0, right: 0, top: 0, bottom: 0 }),
    sheet({ left: 8, right: 8, bottom: 202, h: 358 }),
    group(powers, { x: 0, w: 720, bottom: 546, h: 46 }),
    group(chooser, { left: 28, right: 28, bottom: 222, h: 318, ground: 'silk' }),
    conditions,
    group(foot(guide), { left: 112, right: 30, bottom: 118, h: 54, ground: 'azure' }),
    ...below,
  ];
  return scene('panel', parts, { ground: 'scenery' });
}

/**
 * The digits are centred, as 24 + 216 leaves 24 of the 264 on the right. `place` is spread last
 * and may replace the size of the plate, but the digits keep theirs.
 */
export const powerPlate = (as: string, writer: string, place: Place): Part =>
  on(namePlate({ w: 264, h: 46, ...place }), [
    digits(as, writer, 'z1y2865w', { font: 'POWER1', size: 28, x: 24, y: 9, w: 216, pack: 'middle' }),
  ]);

/**
 * Has to stand below `powerPlate`, a const that is called here while the module loads.
 */
export const wideBoard: BoardOptions = {
  look: wideLook,
  scenery: 'HeroDmbl/img_dmbl_bg.jpg',
  folder: 'HeroDmbl/DmblSheet',
  guide: { save: 'guide025' },
  powers: [powerPlate('x_power', 'x_fntRunTime', { centerX: 0 })],
};

function plates({ getCoordinate, plateWidth: w }: BoardLook, folder: string): Part[] {
  const at = (slot: number) => ({ ...getCoordinate(slot), anchor: [0.5, 0.6], w, h: Math.round(w * 0.44) }) as const;
  const plate = (state: number) => `HeroDmbl/DmblSheet/img_dmbl_noUp_${state}.png`;
  // The two series count differently: x_noUpIma starts at 0 and adds 1 to get its slot, x_light
  // starts at 1 and uses its number as it is. So x_noUpIma0 and x_light1 both belong to slot 1.
  return [
    ...numbered(
      'x_noUpIma',
      9,
      (as, i) => image(as, plate(1), { ...at(i + 1), sample: plate(FORMATION.includes(i + 1) ? 2 : 1) }),
      0,
    ),
    ...numbered('x_light', 9, (as, slot) => image(as, `${folder}/img_dmbl_light.png`, { ...at(slot), hidden: true })),
  ];
}

/**
 * The box itself has no parts; the five people are only its sample. It covers the same FIELD from
 * 0, 0 as the group around it, so that what `getCoordinate` returns holds inside it unchanged.
 */
function heroes({ getCoordinate, figureScale }: BoardLook): Part {
  const sample = FORMATION.map((slot) => person(100 + slot, { ...getCoordinate(slot), h: 210 * figureScale }));
  return box('x_heroBox', [], { x: 0, y: 0, ...FIELD, sample });
}

const names = box('x_heroNameBox', [], { x: 0, y: 0, ...FIELD });

const tool = (as: string, parts: readonly Part[], place: Place = {}): Part =>
  box(as, parts, { w: 76, h: 88, ...place });
const sign = { x: 4, y: 0, w: 68 } as const;

/** Words that code may change, below a sign. They belong to it, so that a tap on them counts. */
function captioned(button: Part, as: string, words: string): Part {
  // Counted from the sign, which itself stands at x 4 in its tool: -4 brings the caption back to
  // the tool's edge, and 76 is the tool's full width.
  const place = { x: -4, y: 66, w: 76, outside: 'words hang below their sign' };
  const caption = label(as, words, { size: 18, bold: true, align: 'center', ...place });
  return on(button, [group([caption], { w: 0, h: 0, ground: 'scenery' })]);
}

const bonds = tool('x_tramBox', [
  captioned(iconButton('x_tramBg', 'HeroDmbl/DmblSheet/img_trammelsBg.png', sign), '', '羁绊'),
  image('x_tramIcon', 'HeroDmbl/img_bond.png', { kind: 'sign', sign: 'three-friends:gold', x: 14, y: 10, w: 48 }),
  on(image('x_tramNumBg', 'HeroDmbl/DmblSheet/img_bondCount.png', { kind: 'goldTag', x: 46, y: 0, w: 30, h: 26 }), [
    label('x_tramNum', '3', { size: 18, bold: true, color: '#7e4819', stroke: 0, align: 'center', top: 4 }),
  ]),
]);

const support = tool('x_supportBox', [
  captioned(
    iconButton('x_supportIcon', EMPTY, { ...sign, sample: 'image/HeroHead/hero12_5_6.png' }),
    'x_supportImgLab',
    '助战',
  ),
  image('x_supportAdd', 'PublicImage/img_big_add.png', { ...sign, sample: false }),
]);

const machine = tool('x_applianceBox', [
  captioned(iconButton('x_applianceIcon', 'PublicImage/img_head_bg.png', sign), 'x_applianceLab', '机关'),
  image('x_applianceAdd', 'PublicImage/img_big_add.png', sign),
]);

/**
 * Icon n starts at 6 + 52 * n, so the first is at 58, behind the button that ends at 52. The plus
 * is placed by its middle: 30 + 52 = 82 is 58 plus half of 48, and 26 is 2 plus 24. Whoever moves
 * the icons has to move both.
 */
const talismans = box(
  'x_battleTalisBox',
  [
    iconButton('x_talisBtn', 'HeroDmbl/DmblSheet/img_dmbl_talis.png', { x: 0, y: 0, w: 52 }),
    ...numbered('x_battleTalisIcon', 3, (as, n) => image(as, EMPTY, { x: 6 + 52 * n, y: 2, w: 48, touch: true })),
    ...numbered('x_battleTalisImg', 3, (as, n) =>
      image(as, 'PublicImage/img_big_add.png', { x: 30 + 52 * n, y: 26, w: 40, anchor: 0.5 }),
    ),
  ],
  { centerX: 0, top: 176 },
);

const tools = [
  hbox(
    '',
    [
      tool('', [captioned(iconButton('x_btnFormation', 'HeroDmbl/DmblSheet/img_dmbl_btn_icon.png', sign), '', '阵型')]),
      bonds,
    ],
    { gap: 8, left: 12, top: 116 },
  ),
  hbox('', [support, machine], { gap: 8, right: 12, top: 116 }),
  talismans,
];

const conditionLine = (n: number): Part =>
  hbox(
    `x_condition${n}`,
    [
      image(`x_conditionIcon${n}`, 'PublicImage/img_race_1.png', { w: 26 }),
      label(`x_conditionLab${n}`, '上阵3名天庭英雄', { size: 18 }),
      label(`x_conditionNum${n}`, '2/3', { style: 'bad', size: 18 }),
    ],
    { gap: 6, h: 28 },
  );
const conditions = on(darkPlate({ as: 'x_conditionBg', right: 8, top: 232, w: 300, h: 100, hidden: true }), [
  vbox('', [1, 2, 3].map(conditionLine), { x: 12, y: 8 }),
]);

/**
 * The first tab starts with picture 1, the other two with picture 2. The third ends at 188 + 92 =
 * 280, or 286 with the 6 of its box, just short of the filter, which is 374 wide and so starts at
 * 290 in the chooser's 664.
 */
const teamTab = (as: string, n: number): Part =>
  on(image(as, `PublicImage/Img_public_tabBtn${n === 1 ? 1 : 2}.png`, { x: 94 * (n - 1), y: 0, w: 92, touch: true }), [
    label(`x_duiLab${n}`, `第${n}队`, { bold: true, align: 'center', top: 13 }),
  ]);

/**
 * The hint and the team tabs share the top left corner, and the tabs start hidden. The list begins
 * at 50, right below the filter.
 */
const chooser = [
  label('x_clickLab', '拖动英雄换位，点击英雄下阵', { style: 'minor', x: 16, y: 18 }),
  box('x_duiBox', numbered('x_dui', 3, teamTab), { x: 6, y: 8, hidden: true }),
  inset(
    flatList('x_heroBaseList', {
      cell: 'HeroDmbl/HeroIconBaseIteam',
      columns: 6,
      gap: 5,
      gapY: 0,
      empty: '没有这类英雄',
    }),
    {
      left: 0,
      right: 0,
      top: 50,
      bottom: 0,
      // Part of the third row shows, so that the player sees that the list goes on.
      pad: 5,
    },
  ),
  heroFilter({ right: 0, top: 0 }),
];

/**
 * Without `oneKey` the spread adds nothing, so that the button gets no `name` key at all, as on
 * `wideBoard`.
 */
const foot = (guide: BoardOptions['guide']): Part[] => [
  label('x_lab1', '当前阵型', { style: 'minor', x: 8, y: 2 }),
  awaited(label('x_formationLab', '天罡北斗阵', { style: 'heading', tone: 'title', x: 8, y: 27 })),
  iconButton('x_fightExplain', 'PublicImage/img_tip_btn.png', { right: 342, y: 4, w: 42 }),
  button('x_btnBattle', 'blue', '一键上阵', { right: 170, ...(guide.oneKey && { name: guide.oneKey }) }),
  button('x_btnSave', 'yellow', '保 存', { right: 0, name: guide.save }),
];
