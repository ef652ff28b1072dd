/*
 * Shows a hero's figure on a stone with his story below, the reward for reading it, and a slider
 * for the figure's size. Figure, slider and the last button stand outside `x_box`, so they remain
 * when that box is left out.
 */
import {
  awardStrip,
  box,
  button,
  darkPlate,
  group,
  iconButton,
  image,
  label,
  listGround,
  on,
  panelGround,
  ribbon,
  scroll,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { codexFigure, stone } from '../../shared/codex.ts';
import { heroArrows, roundButton } from '../../shared/heroStage.ts';

/**
 * Zero distance to all four edges lets `x_box` cover the whole view.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0, w: 0, h: 0 } as const;
/**
 * For boxes that only mark a point. `x_heroBox` sits at 0, 0 of such a point, so its own x and y
 * are plain offsets from where the figure stands.
 */
const POINT = { w: 1, h: 1 } as const;

/**
 * Here y is the middle of the arrow, so turning it doesn't shift it.
 */
const mark = (as: string, y: number, rotation: number) =>
  image(as, 'PublicImage/img_arrow.png', { x: 642, y, w: 26, anchor: 0.5, rotation });

/**
 * The claim button and the picture `x_received` share one place, and the picture starts hidden;
 * code should show one or the other.
 */
const story = [
  listGround({ x: 0, y: 0, w: 664, h: 244 }),
  scroll('x_story', [label('x_lab0', '洛水本无神。', { size: 22, wraps: true, leading: 12, x: 0, y: 0, w: 600 })], {
    x: 22,
    y: 18,
    w: 602,
    h: 208,
  }),
  mark('x_btn2', 28, -90),
  mark('x_btn1', 216, 90),
  text('传记\n奖励', { style: 'heading', tone: 'caption', x: 20, y: 278 }),
  awardStrip('x_list', { size: 84, x: 82, y: 262, w: 380, sample: 2 }),
  button('x_claimBtn', 'yellow', '领取', { x: 486, y: 278, dot: 'x_claimRed' }),
  image('x_received', 'PublicImage/img_receiveed.png', { x: 510, y: 270, hidden: true }),
];

/**
 * The track is 383 long but drawn at 0.6, so it takes about 230 and ends near 286, which leaves 12
 * to the button on either side. A drag of 60 on the screen is therefore 100 on the track.
 */
const sliderButton = (as: string, sign: string, y: number) =>
  on(darkPlate({ as, x: 4, y, w: 44, h: 44, touch: true }), [
    text(sign, { size: 28, bold: true, align: 'center', top: 7 }),
  ]);

/** The knob's y is counted on the track. */
const slider = box(
  'x_atlasScaleBox',
  [
    sliderButton('x_atlasScaleAdd', '+', 0),
    box(
      'x_atlasScaleLine',
      [
        darkPlate({ x: 18, y: 0, w: 28, h: 383 }),
        image('x_atlasScaleHua', 'Atlas/knob.png', {
          kind: 'roundButton',
          sign: 'yin-yang:steel',
          x: 32,
          y: 191,
          w: 60,
          anchor: 0.5,
          touch: true,
          area: [100, 90],
        }),
      ],
      { x: 7, y: 56, w: 64, h: 383, scale: 0.6 },
    ),
    sliderButton('x_atlasScaleSub', '−', 298),
  ],
  { x: 16, y: 176, w: 52, h: 342 },
);

/** A hero's story. The full-screen viewer shows the same without `x_box`. */
export default view([
  { ...panelGround('Hero/figureGround_hero_star_bg.jpg'), as: 'x_bg' },
  box('', [box('x_heroBox', [stone(), ...codexFigure()], { x: 0, y: 0, ...POINT })], { x: 360, bottom: 690, ...POINT }),
  box(
    'x_box',
    [
      sheet({ left: 8, right: 8, bottom: 202, h: 438, touch: true }),
      group(story, { x: 28, bottom: 244, w: 664, h: 360, ground: 'silk' }),
      ribbon({ as: 'x_name', text: '降龙尊者' }, { centerX: 0, top: 102, w: 330 }),
      image('x_starIcon', 'image/HeroStarts/herostarts4.png', { right: 24, y: 124 }),
      roundButton('x_play', '演示', 'crossed-swords:steel', { right: 24, y: 270, w: 68 }),
      ...heroArrows(90, 740),
    ],
    WHOLE,
  ),
  slider,
  iconButton('x_atlasScaleyincang', 'HeroSkin/img_skin_7_1.png', { right: 24, y: 180, w: 68 }),
]);
