/*
 * Puts together the lead screen of the peak contest: title, rules, time left and ranking button at
 * the top, the podium in the middle, and the player's own standing on a sheet at the bottom.
 */
import {
  awardStrip,
  button,
  darkPlate,
  group,
  hbox,
  inset,
  label,
  on,
  ribbon,
  type Scene,
  sheet,
  view,
} from '../../../kit/index.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { podium } from '../../../shared/podium.ts';
import { PEAK_WINDOW, peakGround } from '../../../shared/thronePeak.ts';

/**
 * The top edge lies at 202 + 322 = 524 from the bottom, which leaves 16 below the podium at 540.
 * The award strip and `x_noAward` are centred on the same spot, so they would overlap if both were
 * shown; the sample leaves the words out. `x_go` is a plain label that takes touches.
 */
const standing = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_round', '三十二强赛第一轮', { style: 'heading', align: 'center', left: 0, right: 0, y: 34 }),
    hbox('', [label('x_rank', '当前排名：未上榜', 'strong'), label('x_bestRank', '历史最佳：未上榜', 'strong')], {
      centerX: 0,
      y: 72,
      gap: 40,
    }),
    inset(
      group([
        awardStrip('x_award', { size: 84, pack: 'middle', left: 0, right: 0, centerY: 0 }),
        label('x_noAward', '进入排名即可在赛季结束时获得奖励', {
          tone: 'minor',
          align: 'center',
          centerY: 0,
          sample: false,
        }),
      ]),
      { x: 28, y: 108, w: 648, h: 116, pad: 12 },
    ),
    label('x_condition', '王座之战排名：未上榜，排名靠前者可获得参赛资格', { style: 'caption', x: 36, y: 254 }),
    label('x_go', '前往', { tone: 'good', bold: true, underline: true, right: 40, y: 254, touch: true }),
  ],
  { x: 8, bottom: 202, w: 704, h: 322, ground: 'silk' },
);

/** The season, the best three of the last one, and where the player stands. */
export default {
  ...view([
    peakGround(),
    ribbon('王座巅峰赛', { centerX: 0, top: 106, w: 360 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    on(darkPlate({ centerX: 0, top: 186, w: 360, h: 40 }), [
      label('x_time', '6天23小时后结束', { style: 'heading', align: 'center', centerY: 0 }),
    ]),
    button('x_rankBtn', 'blue', '排行榜', { small: true, right: 20, top: 182 }),
    podium({ size: 1.1, likes: false, x: 30, bottom: 540 }),
    standing,
  ]),
  shown: 'panel',
  window: PEAK_WINDOW,
} satisfies Scene;
