/** A few things of this area, so that awards can show them. */
import type { Rows } from '../../area.ts';

/**
 * Fixed rows for two pieces, with the attributes and the suit they refer to. Both name pool 1 for
 * the main attribute, which holds the values 1200 and 1680, and pools 2 and 3 for the minor ones.
 * Their suit, number 1, has steps at two and four pieces. A changed pool or suit number has to be
 * changed on both sides.
 */
export const rows: Rows = {
  equipConfig: [
    {
      id: 1,
      equipType: 1,
      name: '玄铁重剑',
      quality: 3,
      type: 1,
      needLv: 6,
      attributeMain: 1,
      attributeMinor: '2#3',
      icon: 'image/PropIcon/props46.png',
      image: 'image/PropIcon/props46.png',
      suitId: '1',
      source: '2#4',
    },
    {
      id: 2,
      equipType: 2,
      name: '昆吾割玉刀',
      quality: 5,
      type: 1,
      needLv: 12,
      attributeMain: 1,
      attributeMinor: '2#3',
      icon: 'image/PropIcon/props98.png',
      image: 'image/PropIcon/props98.png',
      suitId: '1',
      source: '4#7',
    },
  ],
  equipAttributeConfig: [
    { attributeId: 1, type: 2, value: 1200, text: '攻击' },
    { attributeId: 1, type: 2, value: 1680, text: '攻击' },
    { attributeId: 2, type: 5, value: 6, text: '暴击率' },
    { attributeId: 2, type: 5, value: 10, text: '暴击率' },
    { attributeId: 3, type: 4, value: 24, text: '速度' },
  ],
  equipSuitConfig: [
    { suitId: 1, name: '玄铁', num: 2, text: '生命提升百分之八' },
    { suitId: 1, name: '玄铁', num: 4, text: '攻击提升百分之十二' },
  ],
};
