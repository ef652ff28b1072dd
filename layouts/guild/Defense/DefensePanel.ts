/*
 * Builds the popup of one city from three pages that lie in the same place: the city with its
 * defender and awards, the garrison, and the beasts. Only the city page starts visible. Within it,
 * the box for a defender and the box for an empty city both begin at the top left corner, and the
 * second starts hidden. The line for a city of one's own likewise starts hidden, because it
 * crosses the strip where the cost and the attack button stand.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  figure,
  group,
  headIcon,
  iconButton,
  image,
  inset,
  label,
  list,
  type Part,
  picture,
  popup,
  tabList,
  text,
} from '../../kit/index.ts';

import { heading } from '../../shared/arenaScreen.ts';

/**
 * Place and size of all three pages. The y of 12 and height of 580 make 592, the height given to
 * the group that holds them, so a taller page needs a taller group too.
 */
const BODY = { x: 0, y: 12, w: 664, h: 580 } as const;
/** Where the defender stands, before the walls. */
const STAGE = { x: 0, y: 0, w: 190, h: 196 } as const;
/**
 * Returns a copy of a part moved to the left edge at the given y and stretched to the page's 664;
 * anything else in its place is kept. Used for the headings, each followed by a label 8 lower: the
 * heading at 208 has its words at 216, the one at 348 at 356. Move both together, and keep the
 * label after its heading.
 */
const at = (y: number, it: Part): Part => ({ ...it, place: { ...it.place, x: 0, y }, w: 664 });

/** Who defends the city, and what it brings. */
const city = box(
  'x_box1',
  [
    box(
      'x_heroBox',
      [
        picture('Defense/walls.jpg', { kind: 'view', sign: 'beacons', ...STAGE }),
        figure('x_db', { x: STAGE.w / 2, y: 178, scale: 0.6 }),
        headIcon('x_icon', { x: 206, y: 8, w: 92 }),
        label('x_name', 'S12.一剑霜寒十四州', { style: 'heading', x: 314, y: 16 }),
        { ...bar('x_hp', 260, { color: 'red', label: 'x_hpNum', words: '66.67%', h: 26, x: 314, y: 56 }) },
      ],
      { x: 0, y: 0, w: 664, h: STAGE.h },
    ),
    box(
      'x_noMan',
      [
        image('x_noManImg', 'Defense/noMan.png', { kind: 'sign', sign: 'open-gate:wood', x: 16, y: 10, w: 88 }),
        label('x_lab', '无人驻守，可直接攻占', { style: 'heading', x: 130, y: 42 }),
      ],
      { x: 0, y: 0, w: 664, h: 116, hidden: true },
    ),
    label('x_cityLv', '城池等级', { style: 'caption', x: 210, y: 126 }),
    label('x_cityLvLab', '4级', { bold: true, x: 314, y: 126 }),
    label('x_menpai', '所属公会', { style: 'caption', x: 210, y: 160 }),
    label('x_menPaiName', '四海同心盟盟', { bold: true, x: 314, y: 160, w: 340 }),
    at(208, heading('')),
    label('x_lab1', '挑战奖励', {
      style: 'heading',
      tone: 'title',
      ground: 'azure',
      align: 'center',
      x: 0,
      y: 216,
      w: 664,
    }),
    awardStrip('x_award', { size: 84, pack: 'middle', x: 0, y: 256, w: 664 }),
    at(348, heading('')),
    label('x_lab2', '攻占奖励', {
      style: 'heading',
      tone: 'title',
      ground: 'azure',
      align: 'center',
      x: 0,
      y: 356,
      w: 664,
    }),
    awardStrip('x_awardList', { size: 84, pack: 'middle', x: 110, y: 396, w: 444 }),
    iconButton('x_sAward', 'Defense/randomAward.png', {
      kind: 'roundButton',
      sign: 'present:red',
      words: '随机奖励',
      x: 574,
      y: 400,
      w: 68,
    }),
    box(
      'x_costBox',
      [
        text('消耗', { style: 'caption', x: 0, y: 7 }),
        image('x_propImg2', 'image/smallIcon/smallIcon1_1.png', { x: 50, y: 0, w: 34 }),
        label('x_costLab', '1/128', { style: 'good', x: 92, y: 7 }),
      ],
      { x: 190, y: 516, w: 160, h: 34 },
    ),
    label('x_ownLab', '这是本公会的城池', { style: 'heading', align: 'center', x: 0, y: 520, w: 664, hidden: true }),
    button('x_btn', 'yellow', '进攻', { x: 360, y: 506 }),
  ],
  BODY,
);

/** The members who guard the city. */
const garrison = box(
  'x_box2',
  [
    at(0, heading('')),
    label('x_lab3', '我的阵容（驻守于凤鸣主城）', {
      style: 'heading',
      tone: 'title',
      ground: 'azure',
      align: 'center',
      x: 0,
      y: 8,
      w: 664,
    }),
    list('x_heroList', { cell: 'Equip/EquipHeroList', rows: 1, gap: -7, x: 19, y: 46, w: 626, h: 110 }),
    label('x_lab4', '驻守队伍（12）', { style: 'caption', x: 8, y: 158 }),
    {
      ...inset(list('x_teamList', { cell: 'Defense/DefenseTeamItem', gap: 4, empty: '暂无成员驻守' }), {
        pad: 10,
        x: 0,
        y: 186,
        w: 664,
        h: 296,
      }),
    },
    button('x_btn2', 'blue', '驻守', { x: 253, y: 496, dot: 'x_cityRed' }),
  ],
  { ...BODY, hidden: true },
);

/**
 * The beasts of the guild that stand guard here. The inset runs from y 40 to 552, which leaves 28
 * free at the foot of the page.
 */
const beasts = box(
  'x_box3',
  [
    label('x_lab5', '神兽驻守后，攻城者须先击败神兽', { style: 'caption', x: 8, y: 8 }),
    inset(list('x_dogzList', { cell: 'Defense/DefenseDogzItem', gap: 4, empty: '公会还没有解锁神兽' }), {
      pad: 10,
      x: 0,
      y: 40,
      w: 664,
      h: 512,
    }),
  ],
  { ...BODY, hidden: true },
);

/**
 * The pages are given in the order of the tab words: city, garrison, beasts. A new tab needs its
 * word and its page at the same position in both lists.
 */
export default popup(
  {
    title: { as: 'x_cityName', text: '凤鸣主城' },
    w: 704,
    tabs: tabList('x_btnList', { words: ['城池', '驻守', '神兽'] }),
  },
  [group([city, garrison, beasts], { w: 664, h: 592 })],
);
