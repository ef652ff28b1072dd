/*
 * Builds the config rows of avatar frames and chat bubbles from two ordered lists. `columns` turns
 * an entry into the fields that both tables share and takes its id from its place in the list, so
 * the order is itself data. The tables then add their own picture paths. `deedFrames` gives other
 * code the ids of frames that are earned and not bought.
 */
import type { Rows } from '../../area.ts';

const ingots = (count: number) => `1:1:${count}`;
/** The prop that most frames cost. */
const dew = (count: number) => `8:5:${count}`;
const charms = (count: number) => `7:5:${count}`;
/** The cost of what can't be bought, because only the server grants it. */
const GRANTED = '0';

/**
 * These keys become columns of the row as they are, so renaming one renames a column.
 */
type Bonus = Partial<Record<'leadingHp' | 'leadingAtk' | 'leadingSp' | 'talismanDamage' | 'talismanCrit', number>>;
/**
 * `days` is how long the ornament lasts once owned, with 0 for no end. It ends up in the row as
 * `time`.
 */
type Ornament = readonly [name: string, quality: number, days: number, cost: string, text: string, bonus: Bonus];

/**
 * New frames belong at the end. One put in the middle would shift the later ids, and with them the
 * picture numbers and the meaning of `deedFrames`: 论剑 is the eighth entry, which is why
 * `arenaSeason` is 8.
 */
const frames: readonly Ornament[] = [
  ['素心', 1, 0, GRANTED, '初入云阙即可佩戴', {}],
  ['青竹', 2, 0, ingots(100), '花费元宝激活', { leadingHp: 200 }],
  ['流云', 2, 0, ingots(300), '花费元宝激活', { leadingHp: 300, leadingAtk: 30 }],
  ['晨露', 2, 7, ingots(50), '花费元宝激活，有效七天', { leadingAtk: 20 }],
  ['落霞', 3, 0, dew(5), '集齐 5 瓶改颜露激活', { leadingHp: 500, leadingAtk: 50 }],
  ['寒潭映月', 3, 0, dew(10), '集齐 10 瓶改颜露激活', { leadingHp: 800, leadingSp: 5 }],
  ['赤焰', 3, 30, dew(8), '集齐 8 瓶改颜露激活，有效三十天', { leadingAtk: 90 }],
  ['论剑', 4, 0, GRANTED, '竞技场赛季结束时排名前一百', { leadingAtk: 160, talismanDamage: 2 }],
  ['登天', 4, 0, GRANTED, '首次登上通天塔顶层', { leadingHp: 1600, talismanDamage: 2 }],
  ['瑶池', 4, 0, dew(30), '集齐 30 瓶改颜露激活', { leadingHp: 1500, leadingAtk: 150 }],
  ['千里同心', 4, 0, GRANTED, '与心仪的仙友喜结连理', { leadingHp: 1200, leadingSp: 8 }],
  ['紫微', 5, 0, dew(80), '集齐 80 瓶改颜露激活', { leadingHp: 3600, talismanCrit: 3 }],
  ['中秋望月', 5, 30, dew(40), '集齐 40 瓶改颜露激活，有效三十天', { leadingHp: 2000, leadingAtk: 200 }],
  ['王座之主', 6, 7, GRANTED, '在王座巅峰中夺得赛季冠军', { leadingAtk: 600, talismanDamage: 5 }],
  ['云海仙踪', 6, 0, dew(200), '集齐 200 瓶改颜露激活', { leadingHp: 12000, leadingAtk: 1200 }],
  ['鸿蒙初辟', 7, 0, dew(1280), '集齐 1280 瓶改颜露激活', { leadingHp: 123456, talismanDamage: 12 }],
];
/** The ids of the frames that are granted for deeds. */
export const deedFrames = { arenaSeason: 8, towerTop: 9, wedding: 11, throneChampion: 14 } as const;
/** Frames that move. */
const moving = new Set(['王座之主', '鸿蒙初辟']);

/**
 * Bubbles are numbered separately from frames, so the same id can mean one of each.
 */
const bubbles: readonly Ornament[] = [
  ['白云', 1, 0, GRANTED, '初入云阙即可使用', {}],
  ['青瓷', 2, 0, ingots(100), '花费元宝激活', { leadingHp: 200 }],
  ['荷风', 2, 7, ingots(50), '花费元宝激活，有效七天', { leadingHp: 100 }],
  ['金笺', 3, 0, charms(1), '集齐 1 张传音符激活', { leadingHp: 500, leadingAtk: 50 }],
  ['桃夭', 3, 0, charms(10), '集齐 10 张传音符激活', { leadingAtk: 80 }],
  ['紫烟', 4, 0, charms(30), '集齐 30 张传音符激活', { leadingHp: 1500, leadingAtk: 150 }],
  ['朱砂令', 5, 30, charms(60), '集齐 60 张传音符激活，有效三十天', { leadingAtk: 260 }],
  ['天书残页', 6, 0, charms(200), '集齐 200 张传音符激活', { leadingHp: 12000, talismanCrit: 4 }],
];

/**
 * The second frame becomes id 2 with `time` 0, cost '1:1:100' and `leadingHp` 200. Bonuses that an
 * entry lacks leave no column at all.
 */
const columns = ([name, quality, time, cost, text, bonus]: Ornament, index: number) => ({
  id: index + 1,
  name,
  quality,
  time,
  cost,
  text,
  sequence: index + 1,
  ...bonus,
});

/**
 * Picture numbers start at 1 for frames but at 0 for bubbles: frame 1 uses frameimage1, bubble 1
 * uses bubble0. Frames in `moving` point to a json file instead of a png, so frame 14 has
 * frameimage14.json.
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
  gameConfig: [{ name: 'default_frame', value: '1' }],
};
