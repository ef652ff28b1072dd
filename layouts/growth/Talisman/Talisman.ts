/*
 * Builds a talisman screen on the shared gallery frame from three pages: strengthening, stars and
 * talents. The first page shows at the start and the other two are hidden. A separate preview
 * lists first attributes and skill, and the wear button floats at the upper right.
 */
import { box, button, iconButton, label, list, roomGround, rowGround, tabs } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { costRow } from '../../shared/cost.ts';
import { galleryPage, galleryScreen } from '../../shared/gallery.ts';
import { forAllHeroes, pageHeading, skillCard, starStep } from '../../shared/growthPages.ts';

/**
 * Cost rows and skill cards carry their own field names on each page, so the copies stay apart;
 * levelCosts belongs here.
 */
const info = galleryPage(
  'x_infoBox',
  [
    pageHeading('x_lvLab', '等级: 100/100'),
    forAllHeroes(),
    attributeChanges('x_lvList', 2, { y: 44 }),
    skillCard('skill'),
  ],
  costRow({ field: 'levelCosts' }),
  [button('x_okBtn', 'blue', '一键强化'), button('x_lvBtn', 'yellow', '强化', { series: 'level', dot: 'x_lvRed' })],
);

const star = galleryPage(
  'x_starBox',
  [...starStep(), attributeChanges('x_starList', 2, { y: 44 }), skillCard('starSkill')],
  costRow({ field: 'starCosts' }),
  [button('x_starBtn', 'yellow', '升星', { dot: 'x_starRed' })],
  { hidden: true },
);

/**
 * The talent list is 90 high, enough for three TalismanLine rows of 30. It runs from y 134 to 224,
 * inside the ground that spans 126 to 236.
 */
const talent = galleryPage(
  'x_talentBox',
  [
    pageHeading('x_talentLab', '附灵: 10/10'),
    label('x_talentNeed', '法宝达到100级可继续附灵', { style: 'bad', align: 'right', right: 20, y: 15, w: 320 }),
    attributeChanges('x_talentList', 2, { y: 44 }),
    rowGround({ x: 12, y: 126, w: 640, h: 110 }),
    list('x_talents', { cell: 'Talisman/TalismanLine', x: 28, y: 134, w: 608, h: 90 }),
  ],
  costRow({ field: 'talentCosts' }),
  [button('x_talentBtn', 'yellow', '附灵', { dot: 'x_talentRed' })],
  { hidden: true },
);

/**
 * Tab words and pages are listed in the same order, so a new page needs its word at the same
 * position.
 */
export default galleryScreen({
  ground: roomGround('cavern'),
  title: '九龙神火罩',
  figure: { scale: 1.7, bottom: 130 },
  tabs: tabs('x_tab', ['强化', '升星', '附灵']),
  pages: [info, star, talent],
  preview: [
    pageHeading('', '初始属性'),
    forAllHeroes(),
    attributeChanges('x_baseList', 2, { y: 44 }),
    skillCard('firstSkill'),
  ],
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
