/*
 * The page of a wished-for hero. The hero and the bar towards the sure prize stand on the stage;
 * below come the prize shelf, the wait for a free draw, and buttons for one or ten draws.
 */
import { bar, box, darkPlate, digits, hbox, iconButton, label, person, picture } from '../../kit/index.ts';
import { drawButtons, drawPage, prizeShelf } from '../../shared/drawPage.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const corners = [
  darkPlate({ x: 27, y: 180, w: 240, h: 40 }),
  timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 40, y: 190 }),
  iconButton('x_ruleBtn', 'PublicImage/img_tip_btn.png', { x: 631, y: 184, w: 42, area: [64, 64] }),
];

/**
 * x_heroBox has no size: it is a point at 360, 626 from which the figure is placed. At a scale of
 * 0.55 the 800 high sample comes to 440.
 */
const hero = [
  picture('PublicSource/rays.png', { centerX: 0, y: 190, w: 420 }),
  picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 588, w: 340 }),
  box('x_heroBox', [], { x: 360, y: 626, w: 0, h: 0, scale: 0.55, sample: [person(5, { x: 0, y: 0, h: 800 })] }),
  darkPlate({ x: 27, y: 672, w: 666, h: 86 }),
  label('x_djLab', '累计召唤必得【灵珠童子】', { style: 'name', size: 22, align: 'center', x: 40, y: 684, w: 640 }),
  bar('x_luckyProgressT', 600, { color: 'gold', x: 56, y: 718, h: 26 }),
  digits('x_fnt2', 'x_fntRunTime', '120/100', { x: 280, y: 721, w: 160, pack: 'middle' }),
];

/**
 * Just the single draw has a dot. The free time stands in a box of its own, so code can hide both
 * its labels at once.
 */
export default drawPage(
  {
    backdrop: 'Customize/wishPeaks4.jpg',
    place: 'signs',
    h: 600,
    grows: true,
    onStage: hero,
    inCorners: corners,
    window: ['心愿'],
  },
  [
    prizeShelf('x_ylLab', 344),
    hbox('x_freeBox', [label('x_syTime', '23:59:59', 'good'), label('x_txLab', '后免费', 'minor')], {
      gap: 4,
      centerX: -150,
      bottom: 316,
    }),
    ...drawButtons(
      { words: '召唤一次', dot: 'x_redImg', price: { icon: 'x_propImg1', amount: 'x_oneLab' } },
      { words: '召唤十次', price: { icon: 'x_propImg2', amount: 'x_tenLab' } },
    ),
  ],
);
