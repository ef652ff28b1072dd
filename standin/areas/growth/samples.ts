/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * The last number of the first `compound` is the 40 pieces that its `intro` promises, so the two
 * must change together.
 */
export const rows: Rows = {
  childrenConfig: [
    { id: 1, name: '灵珠子', quality: 5, icon: 'image/PropIcon/child.png', image: 'hero14.sk', hp: 5200, atk: 610 },
  ],
  childrenDebrisConfig: [
    {
      id: 1,
      name: '灵珠碎片',
      quality: 5,
      compound: '1:15:1:40',
      source: '7',
      intro: '集齐 40 片，可迎来仙童灵珠子。',
    },
  ],
  childrenEquipConfig: [
    { id: 1, name: '长命金锁', quality: 4, type: 1, icon: 'image/PropIcon/lock.png', source: '7', hp: 800 },
  ],
  childrenEquipDebrisConfig: [
    { id: 1, name: '金锁残片', quality: 4, icon: 'image/PropIcon/lock.png', compound: '1:40:1:10' },
  ],
};

/**
 * The keys must equal the `icon` paths above. The equipment and its fragment share `lock.png`, so
 * one sign serves both.
 */
export const pictures: Pictures = {
  'image/PropIcon/child.png': { sign: 'baby-face:peach' },
  'image/PropIcon/lock.png': { sign: 'gem-pendant:gold' },
};
