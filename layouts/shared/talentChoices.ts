/*
 * Lays out three equal boxes in a row, each with an icon, a smaller picture at its upper right and
 * a centred name below.
 */
import { box, hbox, image, inset, label, numbered, type Part } from '../kit/index.ts';

/** Up to three ascension skills side by side: `showTalentChoices`. */
export function talentChoices(icon: { touch?: boolean } = {}): Part {
  const choice = (as: string, i: number) =>
    box(
      as,
      [
        image(`x_skillIcon${i}`, 'image/SkillIcon/skill12.png', { x: 27, y: 4, ...icon }),
        image(`x_xianImg${i}`, 'HeroDengXian/img_dengxian_18.png', { x: 102, y: 0, w: 42 }),
        label(`x_skillName${i}`, '万劫不磨', { style: 'heading', align: 'center', x: 0, y: 120, w: 160 }),
      ],
      { w: 160, h: 146 },
    );
  // Three boxes of 160 and two gaps of 20 take 520 of the 528, which leaves only 8 to spare.
  return inset(hbox('', numbered('x_skill', 3, choice), { gap: 20, w: 528, pack: 'middle' }));
}
