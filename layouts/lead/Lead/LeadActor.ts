/*
 * Builds the page of the lead figure: title picture, realm and power around it, then two columns
 * of attributes on a sunken ground, and a row with a list of icons and the skill button.
 */
import {
  button,
  darkPlate,
  digits,
  figurePanel,
  group,
  image,
  inset,
  label,
  list,
  namePlate,
  on,
  type Part,
  row,
  space,
  text,
} from '../../kit/index.ts';
import { LEAD_WINDOW, leadFigure, roundButton, rulesButton } from '../../shared/leadScreen.ts';

/**
 * From one attribute to the next. Text of size 22 gets a leading of 40 - 22 = 18, so its second
 * line starts 40 lower, as the second icon does.
 */
const STEP = 40;

/**
 * Each column is one text of several lines, so `signs` must keep the order of the lines in `names`
 * and `values`: only the position ties an icon to its words.
 */
const attributes = (n: number, names: string, values: string, signs: readonly string[], x: number): Part =>
  group(
    [
      ...signs.map((sign, i) => image('', `PublicImage/attIcon/img_icon_${sign}.png`, { x: 0, y: i * STEP, w: 30 })),
      label(`x_attName${n}`, names, { size: 22, tone: 'caption', leading: STEP - 22, x: 40, y: 4 }),
      label(`x_att${n}`, values, { style: 'heading', leading: STEP - 22, x: 150, y: 4 }),
    ],
    { x, y: 0 },
  );

/**
 * The space around the figure ends 640 above the foot, where the sheet begins (202 + 438). With
 * bottom -22 and height 46, the power plate reaches 24 above that edge and 22 below it.
 */
export default figurePanel(
  { title: { as: 'x_name', text: '云游四海仙友' }, window: LEAD_WINDOW },
  [
    leadFigure(),
    image('x_titleImg', '', { centerX: 0, bottom: 420, w: 184, h: 46 }),
    rulesButton('x_explain', { x: 24, y: 24 }),
    roundButton('x_realmBtn', '境界', 'summits:jade', { x: 612, y: 90, dot: 'x_realmRed' }),
    on(darkPlate({ x: 588, y: 172, w: 120, h: 34 }), [
      label('x_realm', '金丹中期', { bold: true, tone: 'title', align: 'center', top: 7 }),
    ]),
    on(namePlate({ centerX: 0, bottom: -22, w: 280, h: 46, outside: 'it stands on the edge of the sheet' }), [
      text('主角战力', { bold: true, tone: 'title', x: 30, y: 11 }),
      digits('x_power', 'x_fntRunTime', '86.4w', { font: 'POWER', size: 30, x: 122, y: 8, w: 138 }),
    ]),
  ],
  [
    group([], { h: 4 }),
    inset(
      group([
        attributes(1, '生命\n速度\n法宝暴击\n法宝命中', '1286500\n862\n25%\n18%', ['hp', 'sp', 'crit', 'hit'], 20),
        attributes(2, '攻击\n法宝伤害\n法宝暴伤', '128650\n125%\n150%', ['atk', 'damage', 'true_damage'], 340),
      ]),
      { pad: 16 },
    ),
    row(
      [
        list('x_list', { cell: 'Lead/LeadIconItem', rows: 1, gap: 24, w: 366, h: 114 }),
        space,
        button('x_skillBtn', 'yellow', '法宝技能', { name: 'guide043', dot: 'x_red' }),
      ],
      { left: 24, right: 24, h: 140 },
    ),
  ],
);
