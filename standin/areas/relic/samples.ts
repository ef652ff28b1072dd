/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * Supplies fixed rows for two relics and one fragment, with the pictures for their icons. The
 * fragment's `compound` ends in 30, the number that its `intro` promises, so the two must change
 * together.
 */
export const rows: Rows = {
  artifactConfig: [
    {
      id: 1,
      name: '九霄雷音鼓',
      quality: 4,
      icon: 'image/PropIcon/drum.png',
      image: 'image/relic/drum_gold.sk',
      skillIcon: 'image/SkillIcon/skill_icon12.png',
      starSkill: '0:1:1',
      exp: 500,
      source: '4#7',
      text: '鼓声一响，九霄皆闻。',
      hp: 6200,
      atk: 680,
      def: 320,
      sp: 12,
    },
    {
      id: 2,
      name: '乾坤圈',
      quality: 5,
      icon: 'image/PropIcon/ring.png',
      image: 'image/relic/big-diamond-ring_gold.sk',
      skillIcon: 'image/SkillIcon/skill_icon12.png',
      starSkill: '0:1:1',
      exp: 900,
      source: '7',
      text: '圈中自有乾坤。',
      hp: 8800,
      atk: 960,
      def: 410,
      sp: 16,
    },
  ],
  artifactDebrisConfig: [
    {
      id: 1,
      name: '雷音鼓碎片',
      icon: 'image/PropIcon/drum.png',
      quality: 4,
      compound: '1:13:1:30',
      source: '4#7',
      intro: '集齐 30 片，可还原九霄雷音鼓。',
    },
  ],
};

/**
 * Keys must match the `icon` paths above letter for letter. The fragment uses the drum icon of its
 * relic and needs no entry of its own.
 */
export const pictures: Pictures = {
  'image/PropIcon/drum.png': { sign: 'drum:gold' },
  'image/PropIcon/ring.png': { sign: 'big-diamond-ring:gold' },
};
