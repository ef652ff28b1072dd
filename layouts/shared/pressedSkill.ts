import { box, darkPlate, label, type Part, type Place } from '../kit/index.ts';

const WIDTH = 620;
const SAMPLE = '麒麟踏火：对敌方全体造成120%攻击的伤害，并有30%的机会使其灼烧两回合。灼烧的敌人每回合损失生命。';

/** What the skill under the player's finger does: `showPressedSkill(this, …)`. It stands above `bottom` and grows upwards. */
export const pressedSkill = (place: Place): Part =>
  box(
    'x_skillBox',
    [
      darkPlate({ as: 'x_skillImg', left: 0, bottom: 0, w: WIDTH + 30, h: 69 }),
      label('x_skillTxt', SAMPLE, { size: 20, lines: 2, leading: 6, left: 15, bottom: 9, w: WIDTH }),
    ],
    { w: WIDTH + 30, h: 69, centerX: 0, hidden: true, ground: 'azure', ...place },
  );
