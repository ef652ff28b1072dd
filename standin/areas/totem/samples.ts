/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

export const rows: Rows = {
  totemConfig: [
    {
      id: 1,
      type: 1,
      name: '烛龙图腾',
      quality: 5,
      icon: 'image/PropIcon/totem.png',
      hp: 4200,
      atk: 520,
      text: '睁眼为昼，闭眼为夜。',
    },
  ],
  totemDebrisConfig: [
    {
      id: 1,
      name: '烛龙残片',
      quality: 5,
      compound: '1:46:1:30',
      isShow: 1,
      source: '5',
      intro: '集齐 30 片，可重铸烛龙图腾。',
    },
  ],
};

export const pictures: Pictures = {
  'image/PropIcon/totem.png': { sign: 'snake-totem:jade' },
};
