/** What the screens of the star maps have in common. */
import { DIAL, sitePoint } from '../../src/game2/startemple/starmap/dial.ts';
import {
  box,
  button,
  column,
  darkPlate,
  dot,
  flatList,
  image,
  itemIcon,
  label,
  namePlate,
  on,
  type Part,
  type Place,
  panelGround,
  ribbon,
  roundButtons,
  row,
  type Scene,
  type Spot,
  text,
  times,
  view,
} from '../kit/index.ts';

const SITES = 7;
const CELL = 94;
const MIDDLE = DIAL.size / 2;
const wheel = { anchor: 0.5, x: MIDDLE, y: MIDDLE } as const;

/** A site with what is worn there: `showDial` puts it on its place. */
function site(n: number): Part {
  const { x, y } = sitePoint(n, SITES);
  const parts = [
    image(`x_slot${n}`, 'PublicImage/img_quality_00.png', { x: 0, y: 0, w: CELL, h: CELL }),
    itemIcon(`x_icon${n}`, { x: 0, y: 0, sample: { item: `image/PropIcon/props${30 + n}.png`, count: '' } }),
    on(namePlate({ as: `x_sitePlate${n}`, x: -17, y: 86, w: 128, h: 30, outside: 'the name hangs below its piece' }), [
      label(`x_siteLab${n}`, '琉璃天枢', { size: 18, bold: true, align: 'center', centerY: 0 }),
    ]),
    image(`x_zBg${n}`, '', { x: 0, y: 0, w: CELL, h: CELL, touch: true }),
    dot(`x_siteRed${n}`, { right: -6, top: -6 }),
  ];
  return box(`x_site${n}`, parts, { x: MIDDLE + x - CELL / 2, y: MIDDLE + y - CELL / 2, w: CELL, h: CELL });
}

const dial = (): Part =>
  box(
    '',
    [
      image('x_chiLun', 'ZiWeiShenDian/starGear.png', wheel),
      image('x_trun1', 'ZiWeiShenDian/zwsdImg5.png', wheel),
      image('x_trun2', 'ZiWeiShenDian/zwsdImg4.png', wheel),
      ...times(SITES, (i) => site(i + 1)),
    ],
    { centerX: 0, centerY: -100, w: DIAL.size, h: DIAL.size },
  );

/** A round sign beside the dial. */
export const starSign = roundButtons('ZiWeiShenDian', { w: 72 });

/** Attributes in two columns: `showStarAttributes(this.x_list, totals)`. */
export const starAttributes = (as: string, place: Spot): Part =>
  flatList(as, { cell: 'Game2/ZiWeiShenDian/ZiWeiShenDianUpLvList', columns: 2, w: 648, h: 136, ...place });

interface ScreenOptions {
  caption: string;
  /** Above the dial, below the title. */
  above?: readonly Part[];
  /** Beside the dial, and at the foot. */
  around: readonly Part[];
}

/** The dial under the stars, with what its map adds. */
export const starScreen = ({ caption, above = [], around }: ScreenOptions): Scene =>
  view([
    panelGround('ZiWeiShenDian/starChart.jpg'),
    dial(),
    ribbon({ as: 'x_name', text: '南斗之轮' }, { centerX: 0, top: 106, w: 380 }),
    ...above,
    on(darkPlate({ left: 20, right: 20, bottom: 196, h: 184 }), [
      label('x_sxLab', caption, { style: 'strong', tone: 'title', align: 'center', top: 10 }),
      starAttributes('x_list', { x: 16, y: 38 }),
    ]),
    ...around,
  ]);

/** The yellow button of a screen of the star maps, in the middle of its foot. */
export const starButton = (as: string, words: string, caption: string, place: Place & { dot?: string }): Part =>
  button(as, 'yellow', words, { caption, ...place });

/** The suits to which a piece can belong. */
export const pieceSuits = (w: number): Part =>
  on(darkPlate({ w, h: 240 }), [
    flatList('x_suits', {
      cell: 'Game2/ZiWeiShenDian/ZwSdNuTipsList',
      gapY: 20,
      x: (w - 478) / 2,
      y: 16,
      w: 478,
      h: 208,
    }),
  ]);

/** What a tip of a piece begins with. */
export const pieceHead = (): Part =>
  row(
    [
      itemIcon('x_icon', { sample: { item: 'image/PropIcon/props36.png', count: '' } }),
      column(
        [
          label('x_name', '琉璃天枢', 'name'),
          label('x_tier', '南斗之轮 5阶', 'caption'),
          row([text('评分', 'caption'), label('x_power', '12亿8650万', 'good')], { gap: 8 }),
        ],
        { gap: 8 },
      ),
    ],
    { gap: 20 },
  );
