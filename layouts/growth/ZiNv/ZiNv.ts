/*
 * Builds the child screen on the same gallery frame as the talismans, with a feeding page and a
 * star page, the latter hidden at first. A preview gives first attributes and talent. Around the
 * figure stand round buttons and an empty box for equipment.
 */
import { box, button, label, roomGround, roundButtons, tabs } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { costRow } from '../../shared/cost.ts';
import { galleryPage, galleryScreen } from '../../shared/gallery.ts';
import { forAllHeroes, pageHeading, skillCard, starStep } from '../../shared/growthPages.ts';

/**
 * Keeps the folder and width in one place for the three round buttons below.
 */
const round = roundButtons('ZiNv', { w: 62 });

const info = galleryPage(
  'x_infoBox',
  [
    pageHeading('x_lvLab', '等级: 100/100'),
    forAllHeroes(),
    attributeChanges('x_lvList', 2, { y: 44 }),
    skillCard('talent'),
  ],
  costRow({ field: 'levelCosts' }),
  [button('x_okBtn', 'blue', '一键喂养'), button('x_lvbtn', 'yellow', '喂养', { series: 'level', dot: 'x_lvRed' })],
);

/**
 * The level requirement sits in the foot beside the button, as part of the action row.
 */
const star = galleryPage(
  'x_starBox',
  [...starStep(), attributeChanges('x_starList', 2, { y: 44 }), skillCard('starTalent')],
  costRow({ field: 'starCosts' }),
  [
    label('x_starNeed', '需要子女达到100级', { style: 'bad', align: 'right', w: 200 }),
    button('x_starBtn', 'yellow', '升星', { dot: 'x_starRed' }),
  ],
  { hidden: true },
);

/**
 * Tabs and pages follow one order. The equipment box is 720 by 400, the height of the
 * ZiNvEquipSlots view.
 */
export default galleryScreen({
  ground: roomGround('courtyard'),
  title: '善财龙女',
  figure: { scale: 0.44, bottom: 76 },
  tabs: tabs('x_tab', ['喂养', '升星']),
  pages: [info, star],
  preview: [
    pageHeading('', '初始属性'),
    forAllHeroes(),
    attributeChanges('x_baseList', 2, { y: 44 }),
    skillCard('firstTalent'),
  ],
  around: [
    round('x_tipImg', '详情', 'scroll-unfurled:paper', { right: 100, top: 8 }),
    round('x_dressBtn', '布阵', 'three-friends:gold', { right: 22, top: 8 }),
    box(
      'x_ziNvBox',
      [
        box('x_equipBox', [], { x: 0, y: 0, w: 720, h: 400 }),
        round('x_reImg', '重生', 'lotus:pink', { x: 35, y: 312 }),
      ],
      { x: 0, bottom: 24 },
    ),
  ],
});
