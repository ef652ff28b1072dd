/** Props that are spent on growth. */
import { itemType, type Pictures, type Rows } from '../../area.ts';
import { wayTo } from '../common/ways.ts';

/** The row of `gainWayConfig` that leads to the shop for all of these props. */
export const ITEM_STORE = 5;

/** The rows that make a summon a source of things. Its way has the id of its skip. */
export const summonWay = (skipId: number, text: string, feature: number): Rows => ({
  skipConfig: [{ id: skipId, intro: text }],
  gainWayConfig: [wayTo(skipId, text, { systemOpenId: feature, icon: 'image/gainWay/recruit.png' })],
});

const materials = {
  jade: [2601, '炼宝灵玉', 3, 'emerald:blue', '温润通透，可滋养法宝，用于法宝强化。'],
  spirit: [2602, '器灵之息', 4, 'magic-swirl:violet', '古器中沉睡的一缕灵识，用于法宝附灵。'],
  essence: [2603, '战魂精华', 3, 'floating-crystal:violet', '战魂散去后留下的精华，用于战魂升级。'],
  seal: [2604, '武神令', 4, 'tally:gold', '持此令者，可在武神殿开启一个槽位。'],
  fruit: [2641, '人参果', 3, 'peach:peach', '三千年一熟的仙果，用于喂养子女。'],
  spring: [2642, '返童泉', 4, 'porcelain-vase:blue', '饮之可返璞归真，用于子女重生。'],
  tea: [2643, '悟道茶', 4, 'teapot-leaves:jade', '一盏清茶，可助主角参悟大道。'],
} as const;

const iconOf = (id: number): string => `image/PropIcon/growth${id}.png`;

export const material = (name: keyof typeof materials, num: number): string =>
  `${materials[name][0]}:${itemType.prop}:${num}`;

export const rows: Rows = {
  propsConfig: Object.values(materials).map(([id, name, quality, , intro]) => ({
    id,
    name,
    quality,
    intro,
    icon: iconOf(id),
    type: 1,
    award: '0',
    cost: '0',
    source: String(ITEM_STORE),
  })),
};

export const pictures: Pictures = Object.fromEntries(
  Object.values(materials).map(([id, , , sign]) => [iconOf(id), { sign }]),
);
