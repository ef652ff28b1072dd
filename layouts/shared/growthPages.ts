/** What the pages of talismans, children and mounts have in common. */
import { awaited, group, image, label, type Part, piece, rowGround, type Spot, text } from '../kit/index.ts';
import { starRow } from './gallery.ts';

export const pageHeading = (as: string, words: string): Part => label(as, words, { style: 'heading', x: 24, y: 14 });
export const forAllHeroes = (): Part =>
  text('属性对全体英雄生效', { style: 'note', align: 'right', right: 20, y: 16, w: 220 });

/** The stars now and after the next step. */
export const starStep = (): Part[] => [
  starRow('x_starNow', 28, { x: 150, y: 10 }),
  image('x_starArrow', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 11, h: 26 }),
  starRow('x_starNext', 28, { x: 374, y: 10 }),
];

const SKILL = '飞剑斩向随机两名敌人，造成130%攻击的伤害；之后有一半的机会再斩最虚弱的敌人。';

/** A skill or a talent, by default in the lower half of a page; a tap opens its levels. */
export function skillCard(field: string, spot: Spot & { w: number } = { x: 12, y: 126, w: 640 }): Part {
  const node = piece(field);
  return group(
    [
      node('ground', (as) => rowGround({ as, x: 0, y: 0, w: spot.w, h: 110, touch: true })),
      node('icon', (as) => image(as, 'image/SkillIcon/skill_icon1.png', { x: 14, y: 12, w: 82 })),
      node('name', (as) => awaited(label(as, '青锋剑匣 Lv.5', { style: 'heading', x: 110, y: 14 }))),
      node('text', (as) => label(as, SKILL, { size: 18, lines: 2, x: 110, y: 46, w: spot.w - 126 })),
    ],
    { ...spot, ground: 'silk' },
  );
}
