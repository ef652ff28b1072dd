import { button, label, popup } from '../../kit/index.ts';
import { talentChoices } from '../../shared/talentChoices.ts';

/** The skills among which a slot that has just opened lets the player choose. */
export default popup(
  {
    title: '仙法解锁',
    w: 640,
    paper: 'x_paper',
    foot: [button('x_backBtn', 'blue', '返回'), button('x_okBtn', 'yellow', '知道了')],
  },
  [talentChoices(), label('', '点击技能栏，可从中任选其一，随时更换', { style: 'caption', align: 'center' })],
);
