import { box, button, hbox, image, inset, label, numbered, popup } from '../../kit/index.ts';

const choice = (as: string, i: number) =>
  box(
    as,
    [
      image(`x_skillIcon${i}`, 'image/SkillIcon/skill12.png', { x: 27, y: 4 }),
      image(`x_xianImg${i}`, 'HeroDengXian/img_dengxian_18.png', { x: 102, y: 0, w: 42 }),
      label(`x_skillName${i}`, '万劫不磨', { style: 'heading', align: 'center', x: 0, y: 120, w: 160 }),
    ],
    { w: 160, h: 146 },
  );

/** The skills among which a slot that has just opened lets the player choose. */
export default popup(
  {
    ...{ title: '仙法解锁', w: 640, paper: 'x_paper' },
    foot: [button('x_backBtn', 'blue', '返回'), button('x_okBtn', 'yellow', '知道了')],
  },
  [
    inset(hbox('', numbered('x_skill', 3, choice), { gap: 20, w: 528, pack: 'middle' })),
    label('', '点击技能栏，可从中任选其一，随时更换', { style: 'caption', align: 'center' }),
  ],
);
