/*
 * Builds the table rows for avatar frames, chat bubbles and the two props that pay for some of
 * them. Each ornament is written as a short tuple; `columns` turns it into the fields that both
 * kinds share, and `rows` adds the pictures, whose paths follow from the position in the list.
 */
import type { Rows } from '../server/archive.ts';

/** Props that are spent on nothing else. */
const SILK = 9101;
const INK = 9102;
/**
 * A cost is three parts joined by colons, with the count last: `ingots(100)` gives `1:1:100`, and
 * `silk(5)` gives `9101:5:5`.
 */
const ingots = (count: number) => `1:1:${count}`;
const silk = (count: number) => `${SILK}:5:${count}`;
const ink = (count: number) => `${INK}:5:${count}`;
/** Only the server grants it. */
const GRANTED = '0';
const EVENT = '在限时活动中获得';

type Bonus = Partial<Record<'leadingHp' | 'leadingAtk' | 'leadingSp' | 'talismanDamage' | 'talismanCrit', number>>;
type Ornament = readonly [name: string, quality: number, days: number, cost: string, text: string, bonus: Bonus];

/**
 * The order fixes the ids, so a new frame belongs at the end: an insertion would shift the id and
 * picture of all that follow. Where a text names a count of props, it repeats the cost by hand, so
 * change both together.
 */
const frames: readonly Ornament[] = [
  ['素心', 1, 0, GRANTED, '初入云阙即可佩戴', {}],
  ['青竹', 2, 0, ingots(100), '花费元宝激活', { leadingHp: 200 }],
  ['流云', 2, 0, ingots(300), '花费元宝激活', { leadingHp: 300, leadingAtk: 30 }],
  ['晨露', 2, 7, ingots(50), '花费元宝激活，有效七天', { leadingAtk: 20 }],
  ['落霞', 3, 0, silk(5), '集齐 5 匹云锦激活', { leadingHp: 500, leadingAtk: 50 }],
  ['寒潭映月', 3, 0, silk(10), '集齐 10 匹云锦激活', { leadingHp: 800, leadingSp: 5 }],
  ['赤焰', 3, 30, silk(8), '集齐 8 匹云锦激活，有效三十天', { leadingAtk: 90 }],
  ['论剑', 4, 0, GRANTED, '竞技场赛季结束时排名前一百', { leadingAtk: 160, talismanDamage: 2 }],
  ['登天', 4, 0, GRANTED, '首次登上通天塔第一百层', { leadingHp: 1600, talismanDamage: 2 }],
  ['瑶池', 4, 0, silk(30), '集齐 30 匹云锦激活', { leadingHp: 1500, leadingAtk: 150 }],
  ['千里同心', 4, 0, GRANTED, '与心仪的仙友喜结连理', { leadingHp: 1200, leadingSp: 8 }],
  ['紫微', 5, 0, silk(80), '集齐 80 匹云锦激活', { leadingHp: 3600, talismanCrit: 3 }],
  ['中秋望月', 5, 30, GRANTED, EVENT, { leadingHp: 2000, leadingAtk: 200 }],
  [
    '王座之主',
    6,
    7,
    GRANTED,
    '在跨服王座之战中随公会夺得王座，并在城中坚守三日',
    { leadingAtk: 600, talismanDamage: 5 },
  ],
  ['云海仙踪', 6, 0, silk(200), '集齐 200 匹云锦激活', { leadingHp: 12000, leadingAtk: 1200, talismanCrit: 6 }],
  ['鸿蒙初辟', 7, 0, silk(1280), '集齐 1280 匹云锦激活', { leadingHp: 123456, talismanDamage: 12 }],
];
/** These move. */
const moving = new Set(['王座之主', '鸿蒙初辟']);

/**
 * Numbered separately from the frames, so both lists have an id 1.
 */
const bubbles: readonly Ornament[] = [
  ['白云', 1, 0, GRANTED, '初入云阙即可使用', {}],
  ['青瓷', 2, 0, ingots(100), '花费元宝激活', { leadingHp: 200 }],
  ['荷风', 2, 7, ingots(50), '花费元宝激活，有效七天', { leadingHp: 100 }],
  ['金笺', 3, 0, ink(5), '集齐 5 方云墨激活', { leadingHp: 500, leadingAtk: 50 }],
  ['桃夭', 3, 0, ink(10), '集齐 10 方云墨激活', { leadingAtk: 80 }],
  ['紫烟', 4, 0, ink(30), '集齐 30 方云墨激活', { leadingHp: 1500, leadingAtk: 150 }],
  ['朱砂令', 5, 30, GRANTED, EVENT, { leadingAtk: 260 }],
  ['天书残页', 6, 0, ink(200), '集齐 200 方云墨激活', { leadingHp: 12000, talismanCrit: 4 }],
];

/**
 * A bonus that an ornament lacks adds no column at all, rather than a zero.
 */
const columns = ([name, quality, time, cost, text, bonus]: Ornament, index: number) => ({
  ...{ id: index + 1, name, quality, time, cost, text, sequence: index + 1 },
  ...bonus,
});
const prop = { type: 7, quality: 4, useNum: 0 } as const;

/**
 * Frame pictures count from 1 but bubble pictures from 0: the bubble with id 1 uses `bubble0.png`,
 * while the frame with id 14 uses `frameimage14.json`, because its name is in `moving`.
 */
export const rows: Rows = {
  frameConfig: frames.map((frame, index) => ({
    ...columns(frame, index),
    icon: `image/frame/frameimage${index + 1}.${moving.has(frame[0]) ? 'json' : 'png'}`,
    measure: '-13:-13',
  })),
  bubbleConfig: bubbles.map((bubble, index) => ({
    ...columns(bubble, index),
    icon: `image/bubble/bubble${index}.png`,
    bg: `image/bubble/bubble${index}.png`,
  })),
  propsConfig: [
    {
      id: SILK,
      name: '云锦',
      intro: '天孙织就的锦缎，可激活头像框。',
      icon: `image/PropIcon/props${SILK}.png`,
      ...prop,
    },
    {
      id: INK,
      name: '云墨',
      intro: '研磨时有云气升起，可激活聊天气泡。',
      icon: `image/PropIcon/props${INK}.png`,
      ...prop,
    },
  ],
  gameConfig: [{ name: 'default_frame', value: '1' }],
};
