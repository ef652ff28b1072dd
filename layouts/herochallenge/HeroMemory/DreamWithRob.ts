/*
 * Lays out the dream chapter screen over a full backdrop: the ranks and a scrolling list of gates
 * above, and a dark plate with tries, time left and three buttons below. The gates are drawn by
 * the DreamWithRobView cell. The list is pinned at top and bottom, so it takes up the change when
 * the screen height differs, while the controls keep their distance from the lower edge. The plate
 * and the button group are separate siblings, so they must be moved together.
 */
import {
  button,
  darkPlate,
  digits,
  group,
  hbox,
  iconButton,
  label,
  list,
  on,
  picture,
  ribbon,
  view,
} from '../../kit/index.ts';
import { dreamRanks } from '../../shared/dreamRanks.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Pins the backdrop to all four edges and also gives it a size of 720 by 1280.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0, w: 720, h: 1280 };

/** The dream chapters: a row of moon gates that leads upwards. */
export default {
  ...view([
    picture('image/activityswitching/HeroMemory_9.jpg', { kind: 'prospect', ...whole, touch: true }),
    list('x_panel', { cell: 'HeroMemory/DreamWithRobView', x: 0, top: 320, bottom: 246, w: 720 }),
    ribbon('梦境历劫', { centerX: 0, top: 106, w: 380 }),
    ...dreamRanks(184),
    on(
      iconButton('x_wishBtn', 'HeroMemory/wish.png', {
        kind: 'roundButton',
        sign: 'lotus:pink',
        words: '祝福',
        right: 20,
        top: 346,
        w: 80,
      }),
      [digits('x_fnt', 'x_fntRunTime', '19', { font: 'DISCOUNT', x: 0, y: 24, w: 80, pack: 'middle' })],
    ),
    iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { right: 36, top: 452, w: 42, area: [64, 64] }),
    darkPlate({ left: 108, right: 8, bottom: 92, h: 160 }),
    group(
      [
        hbox(
          '',
          [label('x_cha1', '剩余挑战次数', 'strong'), label('x_cha2', '3', { style: 'heading', tone: 'good' })],
          {
            gap: 8,
            left: 0,
            top: 0,
          },
        ),
        timeLeft('x_time2', { caption: 'x_time1', right: 0, top: 2 }),
        button('x_recordBtn', 'blue', '战斗记录', { left: 0, top: 46 }),
        button('x_buzhen', 'blue', '布阵', { left: 180, top: 46 }),
        button('x_challengeBtn', 'yellow', '挑战', { right: 0, top: 46, dot: 'x_challengeRed' }),
      ],
      { left: 130, right: 30, bottom: 112, h: 110 },
    ),
  ]),
  shown: 'panel' as const,
};
