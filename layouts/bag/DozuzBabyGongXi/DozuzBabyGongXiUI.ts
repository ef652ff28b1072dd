/*
 * Announces a relic just gained: its model, its name on a plate, then its skill with cost,
 * cooldown and description. The button over the model starts hidden.
 */
import {
  awaited,
  box,
  button,
  column,
  figure,
  group,
  image,
  inset,
  label,
  namePlate,
  popup,
  row,
  text,
} from '../../kit/index.ts';

/**
 * Labels and the icon that depend on the skill are wrapped in awaited, while the fixed words
 * beside them are not. The figure in x_mcBox is only a sample.
 */
export default popup({ title: '获得圣物' }, [
  group(
    [
      box('x_mcBox', [], { centerX: 0, top: 0, w: 300, h: 260, sample: figure('', { x: 150, y: 240 }) }),
      button('x_Btn', 'yellow', '激活', { small: true, right: 0, bottom: 0, hidden: true }),
    ],
    { w: 488, h: 260 },
  ),
  group(
    [
      namePlate(),
      label('x_name', '九霄雷音鼓', {
        style: 'name',
        tone: 'quality4',
        align: 'center',
        valign: 'middle',
        top: 0,
        h: 38,
      }),
    ],
    { centerX: 0, w: 260, h: 38, ground: 'azure' },
  ),
  inset([
    row([
      awaited(image('x_skillIcon', 'image/SkillIcon/skill_icon1.png', { w: 84 })),
      column([
        awaited(label('x_skillName', '雷动九天', 'heading')),
        row([
          text('消耗', 'caption'),
          awaited(label('x_cost', '100')),
          text('冷却', 'caption'),
          awaited(label('x_cd', '3')),
        ]),
      ]),
    ]),
    awaited(
      label('x_text', '召来天雷轰击敌方全体，造成攻击力一百八十的伤害，并有三成机会使其眩晕一回合。', { lines: 3 }),
    ),
  ]),
]);
