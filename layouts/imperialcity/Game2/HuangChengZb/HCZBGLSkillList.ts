import { flatCell, image, label, rowGround } from '../../../kit/index.ts';

/** What a guard of a city can do. */
export default flatCell(620, 136, [
  rowGround(),
  image('x_img', 'image/SkillIcon/skill12.png', { x: 16, y: 17, w: 102 }),
  label('x_name', '九天惊雷', { style: 'heading', x: 134, y: 16 }),
  label(
    'x_lab',
    '对敌方全体造成攻击 180% 的伤害，并有 35% 的概率使其眩晕 1 回合；每击倒一名敌人，自身攻击提升 12%，持续 2 回合',
    {
      size: 18,
      lines: 3,
      leading: 6,
      x: 134,
      y: 50,
      w: 466,
    },
  ),
]);
