/*
 * Lays out the entry page of the beacon cities. Three figures stand on a plate over the backdrop,
 * the remaining time and the rules button sit in the corners, and the awards and the button to the
 * battlefield come below. The values shown here are placeholders in named labels.
 */
import { awardStrip, box, button, darkPlate, group, hbox, label, on, text } from '../../../kit/index.ts';
import { drawPage } from '../../../shared/drawPage.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';

/**
 * Names the festival window's tabs, handed to the page as its window.
 */
const FESTIVAL = ['佳节', '冒险', '烽火', '食谱', '抓娃娃'];

/**
 * A fixed caption above a named value. The callers place it at 12, 224 and 436, a step of 212 for
 * a width of 200 and a gap of 12. The last ends at 636, which leaves the same 12 on the right of a
 * plate 648 wide; a fourth would need narrower boxes.
 */
const figure = (caption: string, as: string, words: string, x: number) =>
  group(
    [
      text(caption, { size: 18, tone: 'caption', align: 'center', x: 0, y: 0, w: 200 }),
      label(as, words, { style: 'heading', tone: 'title', align: 'center', x: 0, y: 26, w: 200 }),
    ],
    { x, y: 14, w: 200, h: 52 },
  );

/** The page of the beacon cities: the long wall, how far the player has come, and the way to the map. */
export default drawPage(
  {
    backdrop: 'FireCity/beacons.jpg',
    kind: 'beaconView',
    h: 640,
    grows: true,
    window: FESTIVAL,
    onStage: [
      on(darkPlate({ left: 36, right: 36, bottom: 20, h: 82 }), [
        figure('攻占进度', 'x_progress', '14/14', 12),
        figure('行动力', 'x_points', '12/12', 224),
        figure('每小时产出', 'x_output', '+128', 436),
      ]),
    ],
    inCorners: [
      on(darkPlate({ x: 28, y: 182, w: 330, h: 40 }), [
        hbox(
          '',
          [
            label('x_timeTip', '攻城时间剩余', { size: 18, tone: 'caption' }),
            label('x_time', '13天23小时', { bold: true }),
          ],
          { gap: 8, x: 14, y: 9 },
        ),
      ]),
      rulesButton('x_ruleBtn', { right: 30, y: 180 }),
    ],
  },
  [
    box(
      '',
      [
        text('活动奖励', {
          style: 'heading',
          tone: 'title',
          ground: 'azure',
          align: 'center',
          left: 0,
          right: 0,
          top: 0,
        }),
        awardStrip('x_awards', { size: 80, gap: 8, pack: 'middle', left: 0, right: 0, top: 34, sample: 6 }),
      ],
      { left: 15, right: 15, bottom: 300, h: 116 },
    ),
    button('x_goBtn', 'yellow', '进入战场', { w: 220, centerX: 0, bottom: 222, dot: 'x_red' }),
  ],
);
