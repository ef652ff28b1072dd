/** A pass: `showPassRow(this.pass, …)` draws its rows, `PassBuy` its offer. */
import { awardStrip, button, image, inset, label, type Part, piece, popup, type Scene } from '../kit/index.ts';
import { band, ground, title } from './awardRow.ts';
import { claimEnd } from './claimRow.ts';

const ICON = 84;

interface PassRowOptions {
  /** The longest title. */
  title?: string;
  /** The title stands on a band above the awards, in a cell of 150; otherwise beside them, in one of 116. */
  banded?: boolean;
}

/** Middles of the columns of a row that isn't banded, for headings above the list. */
export const PASS_COLUMNS = { title: 80, common: 206, advanced: 387 } as const;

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

/** The claim button's nodes reach the view with the row's. */
const asPassPart = (it: Part): Part => ({
  ...it,
  ...(it.role && { role: it.role.replace('claim.', 'pass.') }),
  parts: it.parts.map(asPassPart),
});

/** What buying a pass brings at once and later. */
export function passBuy(): Scene {
  const node = piece('offer');
  const awards = (role: string) =>
    inset(
      node(role, (as) => awardStrip(as, { pack: 'middle' })),
      { pad: 14 },
    );
  const caption = (role: string) =>
    node(role, (as) => label(as, '解锁后，进阶奖励共可获得', { style: 'heading', align: 'center' }));
  const foot = [node('button', (as) => button(as, 'yellow', '648元'))];
  return popup({ title: { as: '', role: 'offer.title', text: '立即领取' }, w: 640, foot }, [
    caption('nowCaption'),
    awards('now'),
    caption('laterCaption'),
    awards('later'),
  ]);
}
