import {
  box,
  button,
  iconButton,
  image,
  label,
  list,
  type Part,
  piece,
  rowGround,
  tabs,
  text,
} from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { costRow } from '../../shared/cost.ts';
import { galleryPage, galleryScreen, starRow } from '../../shared/gallery.ts';

const SKILL = '飞剑斩向随机两名敌人，造成130%攻击的伤害；之后有一半的机会再斩最虚弱的敌人。';

/** The skill, in the lower half of a page; a tap opens its levels. */
function skill(field: string): Part[] {
  const node = piece(field);
  return [
    node('ground', (as) => rowGround({ as, x: 12, y: 126, w: 640, h: 110, touch: true })),
    node('icon', (as) => image(as, 'image/SkillIcon/skill_icon1.png', { x: 26, y: 138, w: 82 })),
    node('name', (as) => label(as, '青锋剑匣 Lv.5', { style: 'heading', x: 122, y: 140 })),
    node('text', (as) => label(as, SKILL, { size: 18, lines: 2, x: 122, y: 172, w: 514 })),
  ];
}

const heading = (as: string, words: string): Part => label(as, words, { style: 'heading', x: 24, y: 14 });
const note = (): Part => text('属性对全体英雄生效', { style: 'note', align: 'right', right: 20, y: 16, w: 220 });

const info = galleryPage(
  'x_infoBox',
  [heading('x_lvLab', '等级: 100/100'), note(), attributeChanges('x_lvList', 2, { y: 44 }), ...skill('skill')],
  costRow({ field: 'levelCosts' }),
  [button('x_okBtn', 'blue', '一键强化'), button('x_lvBtn', 'yellow', '强化', { dot: 'x_lvRed' })],
);

const star = galleryPage(
  'x_starBox',
  [
    starRow('x_starNow', 28, { x: 150, y: 10 }),
    image('x_starArrow', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 11, h: 26 }),
    starRow('x_starNext', 28, { x: 374, y: 10 }),
    attributeChanges('x_starList', 2, { y: 44 }),
    ...skill('starSkill'),
  ],
  costRow({ field: 'starCosts' }),
  [button('x_starBtn', 'yellow', '升星', { dot: 'x_starRed' })],
  { hidden: true },
);

const talent = galleryPage(
  'x_talentBox',
  [
    heading('x_talentLab', '附灵: 10/10'),
    label('x_talentNeed', '法宝达到100级可继续附灵', { style: 'bad', align: 'right', right: 20, y: 15, w: 320 }),
    attributeChanges('x_talentList', 2, { y: 44 }),
    rowGround({ x: 12, y: 126, w: 640, h: 110 }),
    list('x_talents', { cell: 'Talisman/TalismanLine', x: 28, y: 134, w: 608, h: 90 }),
  ],
  costRow({ field: 'talentCosts' }),
  [button('x_talentBtn', 'yellow', '附灵', { dot: 'x_talentRed' })],
  { hidden: true },
);

export default galleryScreen({
  title: '九龙神火罩',
  figure: { scale: 1.7, bottom: 130 },
  tabs: tabs('x_tab', ['强化', '升星', '附灵']),
  pages: [info, star, talent],
  preview: [heading('', '初始属性'), note(), attributeChanges('x_baseList', 2, { y: 44 }), ...skill('firstSkill')],
  around: [
    box(
      'x_dressBox',
      [
        iconButton('x_dressBtn', 'Talisman/dress.png', {
          kind: 'roundButton',
          sign: 'fire-ring:fire',
          words: '佩戴',
          w: 62,
          dot: 'x_dressRed',
        }),
      ],
      { right: 22, top: 8 },
    ),
  ],
  guide: { look: 'guide041', unlock: 'guide042' },
});
