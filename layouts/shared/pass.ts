/** A pass: `showPassPage(this.page, …)` draws its page, `showPassRow(this.pass, …)` its rows, `PassBuy` its offer. */
import {
  activityPanel,
  awardStrip,
  box,
  button,
  darkPlate,
  flatList,
  image,
  inset,
  label,
  on,
  ownRowGround,
  type Part,
  piece,
  popup,
  type Scene,
  text,
} from '../kit/index.ts';
import { band, ground, title } from './awardRow.ts';
import { claimEnd } from './claimRow.ts';
import { moneyButton } from './goods.ts';

const ICON = 84;

interface PassRowOptions {
  /** The longest title. */
  title?: string;
  /** The title stands on a band above the awards, in a cell of 150; otherwise beside them, in one of 116. */
  banded?: boolean;
}

/** Middles of the columns of a row that isn't banded. */
const COLUMNS = { title: 80, common: 206, advanced: 387 } as const;

/** One award for everybody and two for buyers, for a cell that is 630 wide or more. */
export function passRow({ title: words = '太乙金仙后期', banded = false }: PassRowOptions = {}): Part[] {
  const node = piece('pass');
  const [common, advanced, top] = banded ? [24, 170, 49] : [164, 300, 16];
  const mark = (as: string, x: number) =>
    image(as, 'PublicImage/img_receiveed.png', { x, y: top + 12, w: ICON, hidden: true });
  const name = (as: string) =>
    banded ? title(as, words) : label(as, words, { style: 'heading', align: 'center', x: 8, y: 46, w: 144 });
  const ends = claimEnd({}, banded ? 30 : 34).map(asPassPart);
  return [
    ground(),
    ...(banded ? [band()] : []),
    image('', 'PublicSource/rowGroundOwn.png', {
      kind: 'ownRowGround',
      x: advanced - 14,
      y: top - 6,
      w: 202,
      h: ICON + 12,
    }),
    node('common', (as) => awardStrip(as, { size: ICON, x: common, top, w: ICON, sample: 1 })),
    node('advanced', (as) =>
      awardStrip(as, { size: ICON, x: advanced, top, w: 2 * ICON + 6, pack: 'middle', sample: 2 }),
    ),
    node('commonMark', (as) => mark(as, common)),
    node('advancedMark', (as) => mark(as, advanced + 45)),
    node('lock', (as) => image(as, 'PublicImage/img_unlock.png', { x: advanced - 22, y: top - 6, w: 34 })),
    ...ends,
    node('title', name),
  ];
}

/** Puts the nodes of the claim button into the view's field `pass`, with those of the row. */
const asPassPart = (it: Part): Part => ({
  ...it,
  ...(it.role && { role: it.role.replace('claim.', 'pass.') }),
  parts: it.parts.map(asPassPart),
});

interface PassListOptions {
  /** The scene of its rows, which aren't banded. */
  cell: string;
  /** The heading of the first column, such as "战令等级". */
  heading: string;
  top?: number;
  /** Field of the plate with the headings. */
  plate?: string;
}

/** Headings, rows and below them what the advanced tier brings. Once it is bought, the rows take its room. */
export function passList({ cell, heading, top = 364, plate = '' }: PassListOptions): Part[] {
  const node = piece('page');
  const column = (role: keyof typeof COLUMNS, words: string): Part =>
    node(role, (as) =>
      label(as, words, { bold: true, tone: 'title', align: 'center', x: COLUMNS[role] - 70, y: 13, w: 140 }),
    );
  const headings = [column('title', heading), column('common', '普通奖励'), column('advanced', '进阶奖励')];
  const purchase = [
    ownRowGround({ x: 0, y: 0, w: 690, h: 112 }),
    text('解锁\n可得', { style: 'heading', x: 24, y: 30 }),
    node('awards', (as) => awardStrip(as, { size: 84, x: 84, y: 14, w: 402 })),
    node('buy', (as) => button(as, 'yellow', '解锁战令', { x: 518, y: 30 })),
  ];
  return [
    on(darkPlate({ as: plate, x: 15, y: top, w: 690, h: 46 }), headings),
    node('all', (as) => button(as, 'green', '一键领取', { small: true, x: 549, y: top, hidden: true, sample: true })),
    node('list', (as) => flatList(as, { cell, gap: 4, left: 15, right: 15, top: top + 50, bottom: 340 })),
    node('box', (as) => box(as, purchase, { x: 15, bottom: 220, ground: 'silk' })),
  ];
}

interface PassPageOptions extends PassListOptions {
  poster: Parameters<typeof activityPanel>[0]['poster'];
  /** What stands on the poster. */
  offer: readonly Part[];
  window: readonly string[];
}

export function passPage({ poster, offer, window, ...rows }: PassPageOptions): Scene {
  const page = activityPanel({ poster, offer, window }, []);
  return { ...page, parts: [...page.parts, ...passList(rows)] };
}

/** What buying a pass brings at once and later. `art`: the picture of a word, shown above that. */
export function passBuy(art?: { as: string; path: string; word: string }): Scene {
  const node = piece('offer');
  const awards = (role: string) =>
    inset(
      node(role, (as) => awardStrip(as, { pack: 'middle' })),
      { pad: 14 },
    );
  const caption = (role: string) =>
    node(role, (as) => label(as, '解锁后，进阶奖励共可获得', { style: 'heading', align: 'center' }));
  const foot = [node('button', (as) => moneyButton(as, 'yellow', '648元'))];
  return popup({ title: { as: '', role: 'offer.title', text: '立即领取' }, w: 640, foot }, [
    ...(art ? [image(art.as, art.path, { kind: 'lettering', word: art.word, w: 240, h: 60, centerX: 0 })] : []),
    caption('nowCaption'),
    awards('now'),
    caption('laterCaption'),
    awards('later'),
  ]);
}
