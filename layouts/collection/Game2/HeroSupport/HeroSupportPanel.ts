/*
 * Shows the support rank with its bonuses above and three skills below, while the foot holds the
 * cost and the upgrade button. The camp picture is the backdrop on which the icon, the figure box
 * and the rank plate are stacked.
 */
import {
  box,
  button,
  column,
  darkPlate,
  iconButton,
  image,
  inset,
  label,
  listGround,
  numbered,
  on,
  picture,
  popup,
  row,
  text,
} from '../../../kit/index.ts';
import { costRow } from '../../../shared/cost.ts';

/**
 * The picture x_bigIcon starts with; its `also` entry names img_support3 beside it.
 */
const LOCKED = 'HeroSupport/img_supportHui3.png';
const bonus = (as: string, words: string) => label(as, words, 'heading');

/**
 * The icon takes the ready name, while mask and label build theirs from the number, as
 * x_skillIconMask2 for the second. The mask has the icon's exact rectangle and starts visible.
 * With 28 on both sides, the 94 of the icon is centred over the 150 of the name.
 */
const skill = (as: string, n: number) =>
  box('', [
    image(as, 'image/SkillIcon/skill_icon1.png', { x: 28, y: 0, w: 94, touch: true }),
    image(`x_skillIconMask${n}`, 'PublicImage/img_skill_icon_mask.png', { x: 28, y: 0, w: 94, h: 94, alpha: 0.75 }),
    label(`x_skillName${n}`, '援军·锐', { style: 'strong', align: 'center', x: 0, y: 102, w: 150 }),
  ]);

/**
 * Everything on the camp is centred on x 134, its middle: 14 + 120 for the picture, 79 + 55 for
 * the icon, 54 + 80 for the plate. Move them together.
 */
export default popup(
  {
    title: '助战',
    w: 640,
    foot: [costRow(), button('x_upBtn', 'yellow', '升级', { series: 'level', dot: 'x_upBtnRed' })],
  },
  [
    box('', [
      listGround({ x: 0, y: 0, w: 568, h: 250 }),
      // The camp of those who come to help.
      picture('HeroSupport/camp.jpg', { kind: 'view', sign: 'camp', x: 14, y: 14, w: 240, h: 222 }),
      image('x_bigIcon', LOCKED, { x: 79, y: 48, w: 110, also: { 'HeroSupport/img_support3.png': {} } }),
      box('x_heroBox', [], { x: 134, y: 110, w: 1, h: 1 }),
      on(darkPlate({ x: 54, y: 184, w: 160, h: 40 }), [
        label('x_lv', '十阶', { style: 'name', align: 'center', left: 8, right: 8, top: 9 }),
      ]),
      column(
        [bonus('x_hpLab', '全体生命 +12000'), bonus('x_atkLab', '全体攻击 +1200'), bonus('x_defLab', '全体防御 +600')],
        {
          x: 280,
          y: 70,
          gap: 22,
        },
      ),
      iconButton('x_explain', 'HeroSupport/rules.png', {
        kind: 'roundButton',
        sign: 'scroll-unfurled:paper',
        right: 14,
        y: 14,
        w: 44,
        area: [70, 70],
      }),
    ]),
    text('助战技能', { style: 'heading', tone: 'caption', align: 'center' }),
    inset([row(numbered('x_skillIcon', 3, skill), { centerX: 0, gap: 24 })]),
  ],
);
