/** Two skills that the samples of relics and mounts name. */
import type { Rows } from '../../area.ts';

/**
 * What the skills do is told only in `text`; no other field holds those numbers, so a changed
 * effect means a changed sentence.
 */
export const rows: Rows = {
  skillConfig: [
    {
      id: 1,
      name: '雷动九天',
      skillId: 1,
      lv: 1,
      cost: 100,
      cd: 3,
      icon: 'image/SkillIcon/skill_icon12.png',
      text: '召来天雷轰击敌方全体，造成攻击力一百八十的伤害，并有三成机会使其眩晕一回合。',
    },
    {
      id: 2,
      name: '踏雪无痕',
      skillId: 2,
      lv: 1,
      cost: 0,
      cd: 0,
      icon: 'image/SkillIcon/skill_icon19.png',
      text: '行军时全队速度提升十二点，首回合受到的伤害降低两成。',
    },
  ],
};
