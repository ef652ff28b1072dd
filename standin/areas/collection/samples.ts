/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * Supplies fixed rows for a single stag mount: its form, three bloodlines and its fragment. They
 * are tied together by mount id 1, and the 50 at the end of `compound` is the number the
 * introduction promises.
 */
export const rows: Rows = {
  mountConfig: [{ id: 1, name: '踏云白鹿', quality: 4, hp: 128_600, atk: 12_860, starSkill: '0:2:1' }],
  mountHxConfig: [
    {
      id: 1,
      mountId: 1,
      hxId: 1,
      quality: 4,
      name: '初形',
      icon: 'image/PropIcon/stag.png',
      image: 'image/mount/mount4.sk',
      nextId: -1,
    },
  ],
  mountBloodConfig: [
    { mountId: 1, quality: 3, name: '赤焰血脉', text: '全体攻击提升百分之六' },
    { mountId: 1, quality: 4, name: '寒霜血脉', text: '全体生命提升百分之八' },
    { mountId: 1, quality: 5, name: '天雷血脉', text: '首回合全体速度提升二十点' },
  ],
  mountDebrisConfig: [
    {
      id: 1,
      name: '白鹿灵种',
      quality: 4,
      compound: '1:11:1:50',
      icon: 'image/PropIcon/stag.png',
      source: '5#7',
      intro: '集齐 50 枚，可唤来踏云白鹿。',
    },
  ],
};

/**
 * The form and the fragment share this icon path, so one picture serves both.
 */
export const pictures: Pictures = {
  'image/PropIcon/stag.png': { sign: 'stag-head:wood' },
};
