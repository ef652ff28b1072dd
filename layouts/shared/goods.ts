/** What shops and gift pages sell: `showGoods(this.goods, …)` draws every shape. */
import { captionLook } from '../../src/ui/buttonLook.ts';
import {
  awaited,
  awardStrip,
  box,
  button,
  dot,
  hbox,
  image,
  label,
  type Names,
  on,
  type Part,
  type Place,
  picture,
  piece,
  rowGround,
  type TextOptions,
} from '../kit/index.ts';
import { band, ground, title } from './awardRow.ts';

type Role =
  'title' | 'awards' | 'limit' | 'lock' | 'button' | 'icon' | 'price' | 'dot' | 'soldOut' | 'flag' | 'discount';

interface GoodsOptions {
  /** The longest title. */
  title?: string;
  names?: Names<Role>;
}

const BUTTON = { w: 148, h: 50 } as const;

interface Buying {
  button: Place;
  /** Two short lines that say why it can't be bought yet. */
  lock: TextOptions;
  /** The stamp on what is sold out. */
  soldOut: Place;
  color?: 'yellow' | 'blue';
}

/** A button that shows the price even while it is locked, so that players know what to save for. */
function buying(names: Names<Role> | undefined, { button: at, lock, soldOut, color = 'yellow' }: Buying): Part[] {
  const node = piece('goods', names);
  const price = [
    node('icon', (as) => image(as, 'image/smallIcon/smallIcon1_1.png', { w: 30 })),
    node('price', (as) => awaited(label(as, '12800', { size: 22, bold: true, ...captionLook(color) }))),
  ];
  const buy = node('button', (as) => button(as, color, '', { small: true, ...BUTTON, ...at }));
  return [
    on(buy, [hbox('', price, { gap: 4, centerX: 0, centerY: -3 }), node('dot', dot)]),
    node('soldOut', (as) =>
      box(as, [picture('PublicImage/img_sellout.png', { h: 44 })], { w: 94, h: 44, hidden: true, ...soldOut }),
    ),
    node('lock', (as) =>
      awaited(
        label(as, '通关镇妖塔120层后可购买', {
          hidden: true,
          size: 18,
          bold: true,
          tone: 'bad',
          align: 'center',
          valign: 'middle',
          lines: 2,
          leading: 2,
          ...lock,
        }),
      ),
    ),
  ];
}

function discount(names: Names<Role> | undefined, place: Place): Part {
  const node = piece('goods', names);
  const words = node('discount', (as) =>
    awaited(label(as, '8.5折', { size: 18, bold: true, color: '#ffffff', centerX: -3, centerY: -1 })),
  );
  const flag = { kind: 'discountFlag', w: 68, h: 30, hidden: true, sample: true, ...place } as const;
  return node('flag', (as) => on(image(as, 'PublicSource/discount.png', flag), [words]));
}

/** A button with a price in money. The mark on it says that vouchers are taken as well. */
export const moneyButton = (as: string, color: 'yellow' | 'blue', words: string, place: Place = {}): Part =>
  on(button(as, color, words, place), [image('', 'DiJinQuan/djq_img1.png', { x: 10, y: 11, w: 27 })]);

/** A pack of several things, for a cell of any width that is about 150 high. */
export function giftRow({ title: words = '每日超值礼包', names }: GoodsOptions = {}): Part[] {
  const node = piece('goods', names);
  return [
    ground(),
    band(),
    node('awards', (as) => awardStrip(as, { size: 84, left: 20, right: 184, top: 49 })),
    ...buying(names, {
      button: { right: 22, bottom: 16 },
      lock: { right: 12, w: 168, bottom: 68 },
      soldOut: { right: 49, bottom: 66 },
    }),
    discount(names, { right: 116, top: 46 }),
    node('title', (as) => title(as, words)),
    node('limit', (as) =>
      awaited(
        label(as, '每日限购: 10/10', {
          size: 18,
          bold: true,
          ground: 'azure',
          align: 'right',
          right: 24,
          top: 14,
          w: 200,
        }),
      ),
    ),
  ];
}

/** Three stand side by side in a sheet. */
export const GOODS_TILE = { w: 204, h: 250 } as const;
/** Three that fill the page of an activity, 12 apart. */
export const PAGE_TILE = { w: 222, h: 250 } as const;

/** One thing, for a cell of about `GOODS_TILE`. */
export function goodsTile({ title: words = '高级英雄召唤券', names }: GoodsOptions = {}): Part[] {
  const node = piece('goods', names);
  const line = { align: 'center', left: 8, right: 8 } as const;
  return [
    ground(),
    node('awards', (as) => awardStrip(as, { left: 8, right: 8, top: 48, pack: 'middle', sample: 1 })),
    ...buying(names, {
      button: { centerX: 0, bottom: 18 },
      lock: { left: 8, right: 8, top: 144 },
      soldOut: { centerX: 0, top: 73 },
    }),
    discount(names, { left: 4, top: 48 }),
    node('title', (as) => label(as, words, { style: 'heading', tone: 'quality3', ...line, top: 17 })),
    node('limit', (as) => awaited(label(as, '每日限购: 10/10', { style: 'minor', ...line, top: 153 }))),
  ];
}

/** Two stand side by side in a sheet. */
export const GOODS_CARD = { w: 316, h: 146 } as const;

/** One thing with its words beside it, for a cell of about `GOODS_CARD`. Its ground is `x_bg` and takes taps. */
export function goodsCard({ title: words = '高级英雄召唤券', names }: GoodsOptions = {}): Part[] {
  const node = piece('goods', names);
  const line = { left: 124, right: 8 } as const;
  return [
    rowGround({ as: 'x_bg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
    node('awards', (as) => awardStrip(as, { x: 18, w: 94, top: 24, sample: 1 })),
    ...buying(names, {
      button: { left: 124, bottom: 14 },
      lock: { left: 124, right: 4, top: 41, align: 'left' },
      soldOut: { left: 18, top: 49 },
      color: 'blue',
    }),
    discount(names, { left: 6, top: 10 }),
    node('title', (as) => label(as, words, { style: 'heading', tone: 'quality3', ...line, top: 14 })),
    node('limit', (as) => awaited(label(as, '每日限购: 10/10', { style: 'minor', ...line, top: 49 }))),
  ];
}
