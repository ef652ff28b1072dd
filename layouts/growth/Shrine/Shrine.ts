/*
 * Builds a full panel from two boxes that fill the same area: one for picking things and
 * previewing what they return, and one for the hall of five heroes. The hall starts hidden, so
 * showing it calls for hiding the other. A row of six tabs is added after the panel's own parts,
 * outside the group that holds the two boxes.
 */
import {
  box,
  button,
  figure,
  fullPanel,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  listGround,
  namePlate,
  on,
  type Part,
  picture,
  text,
} from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { framedTab } from '../../shared/tab.ts';

/**
 * Pins a part to all four edges; the hall adds its hidden flag on top of this.
 */
const FULL = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * Pins the sides alone, so each user adds its own vertical place.
 */
const WIDE = { left: 0, right: 0 } as const;

/** The button that recycles by quality. */
const BY_QUALITY = { right: 6, top: -4, w: 127, h: 46, outside: 'it stands clear of the list' } as const;

/**
 * The two recycle buttons share one position, and the second starts hidden, so they take turns
 * there. Lower down the offsets count from the bottom edge: the award ground runs from 66 to 210
 * and its list from 78 to 198, which leaves 12 free above and below. Change one of these and the
 * other must follow.
 */
const pages = box(
  'x_shrineBox',
  [
    hbox(
      '',
      [
        list('x_btnList', { cell: 'Shrine/ShrineBtnItem', rows: 1, gap: 4, w: 262, h: 46 }),
        label('x_title', '选择要分解的战魂', { style: 'heading', tone: 'caption' }),
      ],
      { x: 8, y: 0, h: 46, gap: 12 },
    ),
    iconButton('x_fenJieBtn', 'Pack/PackImg11.png', BY_QUALITY),
    iconButton('x_relicsBtn', 'Pack/PackImg13.png', { ...BY_QUALITY, hidden: true }),
    inset(list('x_list', { cell: 'Shrine/ShrineItem', columns: 5, gap: 4, empty: '这里暂时没有可以选择的' }), {
      ...WIDE,
      top: 44,
      bottom: 258,
      pad: 14,
    }),
    text('返还预览', { style: 'heading', left: 8, bottom: 220 }),
    hbox(
      'x_fenJieBox',
      [text('已选择:', 'caption'), label('x_fenJieNum', '15', 'good'), label('x_fenJieAllNum', '/15', 'strong')],
      {
        right: 12,
        bottom: 220,
        w: 200,
        gap: 4,
        pack: 'end',
      },
    ),
    listGround({ ...WIDE, bottom: 66, h: 144 }),
    list('x_awardList', {
      cell: 'PublicIcon/PublicIconNameList',
      rows: 1,
      gap: 8,
      centerX: 0,
      w: 604,
      h: 120,
      bottom: 78,
    }),
    label('x_zanWuBox', '选择后在此预览返还', { tone: 'minor', align: 'center', bottom: 128, hidden: true }),
    hbox(
      '',
      [
        costLine({ caption: '消耗', words: '12580/50', names: { box: 'x_box' }, hidden: true }),
        button('x_btn0', 'blue', '快速选中'),
        button('x_btn1', 'red', '取消选中'),
        button('x_btn2', 'yellow', '分解', { name: 'guide083' }),
      ],
      { ...WIDE, bottom: 0, w: 664, h: 54, gap: 24, pack: 'middle' },
    ),
  ],
  FULL,
);

/** Where the top heroes stand, the first in the middle. */
const STANDS = [
  [332, 318],
  [200, 296],
  [464, 296],
  [76, 318],
  [588, 318],
] as const;

/**
 * The sign is 34 wide but is given an area of 52 by 52, larger than the picture.
 */
const plus = (as: string): Part =>
  iconButton(as, 'PublicImage/btn_count_add.png', { kind: 'plusSign', w: 34, area: [52, 52] });

/**
 * Figures get their numbers before the order is reversed, so x_hero0 still takes the middle stand
 * but comes last in the group, after its neighbours. Level labels are 120 wide and start 60 left
 * of the stand: for x 332 that is 272 to 392, centred on the hero. The slot list below fits five
 * cells exactly: 5 × 124 plus 4 gaps of 4 is 636, which is 664 less 14 on both sides.
 */
const hall = box(
  'x_godOfWarBox',
  [
    group(
      [
        picture('Shrine/hallGround.jpg', { kind: 'view', sign: 'guardians', x: 0, y: 0, w: 664, h: 364 }),
        ...STANDS.map(([x, y], i) => figure(`x_hero${i}`, { x, y })).reverse(),
        ...STANDS.map(([x, y], i) =>
          label(`x_heroLvLab${i}`, '等级:200', { bold: true, align: 'center', x: x - 60, y: y + 12, w: 120 }),
        ),
        on(namePlate({ centerX: 0, y: 12, w: 300, h: 46 }), [
          hbox('', [text('武神殿', { style: 'name' }), label('x_godofwarLab', '等级:200', 'heading')], {
            x: 0,
            y: 0,
            w: 300,
            h: 46,
            gap: 12,
            pack: 'middle',
          }),
        ]),
        iconButton('x_tipBtn', 'PublicImage/public_wenHao.png', { right: 12, y: 14, w: 42, area: [60, 60] }),
      ],
      { x: 0, y: 0, w: 664, h: 364, ground: 'scenery' },
    ),
    label('x_smLab', '放入槽位的英雄，共享五位武神中最低的等级与突破', { style: 'caption', align: 'center', y: 378 }),
    hbox(
      '',
      [text('槽位', 'heading'), label('x_caoNumLab', '10/10', { style: 'heading', tone: 'good' }), plus('x_addBtn2')],
      {
        x: 12,
        y: 410,
        h: 40,
        gap: 10,
      },
    ),
    hbox(
      'x_propBox',
      [
        image('x_propIcon', 'image/smallIcon/smallIcon1_1.png', { w: 36 }),
        label('x_propNum', '12800', 'heading'),
        plus('x_addBtn1'),
      ],
      { right: 12, y: 410, w: 220, h: 40, gap: 10, pack: 'end' },
    ),
    inset(list('x_godofwarList', { cell: 'Shrine/GodOfWarList', columns: 5, gap: 4 }), {
      ...WIDE,
      top: 458,
      bottom: 0,
      pad: 14,
    }),
  ],
  { ...FULL, hidden: true },
);

/**
 * Rows stand in display order, while the number picks the pictures and goes to framedTab. The two
 * differ: number 4 comes last, after 5 and 6, so don't renumber by position.
 */
const TABS = [
  ['x_heroBtn', 1, '英雄', 'visored-helm:steel'],
  ['x_equipBtn', 2, '装备', 'chest-armor:gold'],
  ['x_artifactBtn', 3, '圣物', 'jeweled-chalice:gold'],
  ['x_zhanHunBtn', 5, '战魂', 'spiked-dragon-head:red'],
  ['x_transformBtn', 6, '转换', 'yin-yang:steel'],
  ['x_godOfWarBtn', 4, '武神殿', 'pagoda:red'],
] as const;

/**
 * Both pictures of a tab get the same word and sign; number 3 yields shrine_tab3_0.png and
 * shrine_tab3_1.png. Spreading false adds nothing, so the dot goes to x_godOfWarBtn alone.
 */
const tabs = TABS.map(([as, number, word, sign]) =>
  framedTab(
    iconButton(as, `Shrine/shrine_tab${number}_0.png`, {
      word,
      sign,
      w: 96,
      also: { [`Shrine/shrine_tab${number}_1.png`]: { word, sign } },
      ...(as === 'x_godOfWarBtn' && { dot: 'x_redImg' }),
    }),
    number,
  ),
);

const panel = fullPanel({ underStrip: true }, [group([pages, hall], { w: 0, h: 0 })]);

/**
 * Six tabs of 96 and five gaps of 4 make exactly the 596 given here; another tab needs a new
 * width.
 */
export default {
  ...panel,
  parts: [...panel.parts, hbox('', tabs, { right: 12, bottom: 97, w: 596, gap: 4, pack: 'end' })],
};
