/** A screen of things that are collected and raised: `new Gallery(this.gallery, …)`. */
import {
  awaited,
  bar,
  box,
  button,
  darkPlate,
  digits,
  dot,
  figurePanel,
  hbox,
  iconButton,
  image,
  label,
  list,
  listGround,
  namePlate,
  on,
  type Part,
  type Place,
  piece,
  row,
  type Scene,
  space,
  text,
  times,
} from '../kit/index.ts';

const node = piece('gallery');

/** The room in the sheet, and in it that of a page below its tabs. */
const SHEET = { x: 0, y: 0, w: 664, h: 368 } as const;
export const PAGE = { w: 664, h: 246 } as const;
const PAGE_TOP = 44;
const FOOT = { x: 16, y: 302, w: 632, h: 62 } as const;

/** Five stars: `showStars(box, count)`. */
export const starRow = (as: string, size: number, place: Place = {}): Part =>
  hbox(
    as,
    times(5, (i) => image('', `PublicImage/img_big_star_${i < 3 ? 1 : 0}.png`, { w: size })),
    place,
  );

/** One page of an owned thing. Its parts stand in a `PAGE`; below it costs on the left and buttons on the right. */
export const galleryPage = (
  as: string,
  parts: readonly Part[],
  costs: Part,
  buttons: readonly Part[],
  place: Place = {},
): Part =>
  box(
    as,
    [box('', [listGround(PAGE), ...parts], { x: 0, y: PAGE_TOP, ...PAGE }), row([costs, space, ...buttons], FOOT)],
    { ...SHEET, ...place },
  );

const withDot = (role: string, make: Part): Part[] => [
  node(role, () => on(make, [node(`${role}Red`, (as) => dot(as))])),
];

const stage = (figure: Place): Part[] => [
  node('figure', (as) => box(as, [], { x: 360, bottom: 90, w: 1, h: 1, ...figure })),
  node('touch', (as) => box(as, [], { centerX: 0, bottom: 80, w: 300, h: 340, touch: true })),
  node('lock', (as) => image(as, 'PublicImage/img_unlock.png', { centerX: 0, bottom: 96, w: 56, hidden: true })),
  node('stars', (as) => starRow(as, 36, { centerX: 0, bottom: 28 })),
  node('powerPlate', (as) =>
    on(namePlate({ as, centerX: 0, bottom: -22, w: 248, h: 46, outside: 'it stands on the edge of the sheet' }), [
      node('power', () => {
        const number = digits('', '', 'z86.4w', { font: 'POWER', size: 32, x: 24, y: 7, w: 200, pack: 'middle' });
        return { ...number, parts: number.parts.map((it) => node('writer', () => it)) };
      }),
    ]),
  ),
  node('wayPlate', (as) =>
    on(darkPlate({ as, centerX: 0, bottom: 14, w: 640, h: 46, hidden: true, touch: true }), [
      node('ways', (as) =>
        hbox(
          as,
          [text('解锁途径:', { bold: true }), ...times(5, () => text('通天塔、', { tone: 'title', touch: true }))],
          { centerX: 0, y: 0, h: 46, gap: 4 },
        ),
      ),
    ]),
  ),
  node('back', (as) =>
    iconButton(as, 'PublicSource/gallery.png', {
      kind: 'roundButton',
      sign: 'open-book:paper',
      words: '总览',
      x: 22,
      top: 8,
      w: 62,
    }),
  ),
];

const overview = (guideName: string | undefined): Part =>
  node('overview', (as) =>
    box(
      as,
      [
        listGround({ x: 0, y: 8, w: 664, h: 282 }),
        node('cards', (as) =>
          list(as, { cell: 'PublicPanel/GalleryCard', rows: 1, gap: 6, x: 12, y: 22, w: 640, h: 254 }),
        ),
        row(
          [
            node('collected', (as) => awaited(label(as, '已收集 12/12', { style: 'heading', tone: 'caption' }))),
            space,
            ...withDot('look', button('', 'yellow', '培养', { ...(guideName && { name: guideName }) })),
          ],
          FOOT,
        ),
      ],
      { ...SHEET, hidden: true },
    ),
  );

const unlockPage = (preview: readonly Part[], guideName: string | undefined): Part =>
  node('locked', (as) =>
    box(
      as,
      [
        node('rule', (as) => label(as, '重复获得时自动分解为 100 个碎片', { style: 'note', align: 'center', y: 14 })),
        box('', [listGround(PAGE), ...preview], { x: 0, y: PAGE_TOP, ...PAGE }),
        row(
          [
            text('碎片', { style: 'heading', tone: 'caption' }),
            fragmentBar(),
            space,
            ...withDot('unlock', button('', 'yellow', '解锁', { ...(guideName && { name: guideName }) })),
          ],
          FOOT,
        ),
      ],
      { ...SHEET, hidden: true },
    ),
  );

function fragmentBar(): Part {
  const whole = bar('', 340, { color: 'gold', words: '120/100', h: 26 });
  const roles = ['', 'progress', 'count'];
  return { ...whole, parts: whole.parts.map((it, i) => (roles[i] ? node(roles[i], () => it) : it)) };
}

interface GalleryOptions {
  /** The picture behind everything: the place where the things are at home. */
  ground: Part;
  /** The longest name. */
  title: string;
  /** Where the figure's feet stand, and its scale. */
  figure?: Place;
  tabs: Part;
  /** Made with `galleryPage`; all but the first are hidden. */
  pages: readonly Part[];
  /** What the unlock page tells of a thing that the player lacks, in a `PAGE`. */
  preview: readonly Part[];
  /** Beside the figure. */
  around?: readonly Part[];
  /** Names by which the tutorial finds the two buttons. */
  guide?: { look?: string; unlock?: string };
}

export function galleryScreen({
  ground,
  title,
  figure = {},
  tabs,
  pages,
  preview,
  around = [],
  guide = {},
}: GalleryOptions): Scene {
  const owned = node('owned', (as) => box(as, [row([tabs], { x: 5, y: 0 }), ...pages], SHEET));
  const screen = figurePanel(
    { ground, title: { as: '', role: 'gallery.name', text: title } },
    [...stage(figure), ...around],
    [box('', [overview(guide.look), owned, unlockPage(preview, guide.unlock)], { w: SHEET.w, h: SHEET.h })],
  );
  const strip = [
    node('icons', (as) => list(as, { cell: 'PublicPanel/GalleryIcon', rows: 1, x: 112, bottom: 94, w: 566, h: 104 })),
    node('more', (as) => image(as, 'PublicImage/img_arrow.png', { right: 6, bottom: 128, w: 32, hidden: true })),
  ];
  return { ...screen, parts: [...screen.parts, ...strip] };
}
