/*
 * Stacks a shop page from the back forwards: a panel ground, the market picture, a strip with the
 * countdown and the record button, a scroll area for the cards, and the cart. The scroll area is
 * empty here and gets its cards from elsewhere. It ends 496 above the bottom, while the cart
 * reaches 205 + 290 = 495, so the cards stop 1 short of it.
 */
import { ABOVE } from '../../../../standin/art/draw/rooms.ts';
import {
  box,
  button,
  flatList,
  group,
  hbox,
  iconButton,
  image,
  label,
  panelGround,
  scroll,
  sheet,
  tabList,
  text,
  view,
} from '../../../kit/index.ts';
import { arrowButton } from '../../../shared/altar.ts';
import { costLine } from '../../../shared/cost.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * The extra height goes above the screen: the box starts at -ABOVE, so its lower edge still falls
 * at 1280.
 */
const MARKET = { w: 720, h: 1280 + ABOVE } as const;
/**
 * Both market pictures have the same place and size, so either can show without a shift; x_bg2
 * starts hidden.
 */
const market = (as: string, hidden = false) => image(as, 'Room/market.jpg', { x: 0, y: 0, ...MARKET, hidden });

/**
 * Its place counts from the cart group, not from the page.
 */
const total = hbox(
  '',
  [text('合计', 'caption'), costLine({ words: '12800' }), label('x_cut', '已减 1280', { style: 'good', size: 18 })],
  { gap: 8, x: 36, y: 222 },
);

/** Goods hang on cards over a market; the cart of the page lies below them. */
export default view([
  panelGround(),
  box('x_bgBox', [market('x_bg1'), market('x_bg2', true)], {
    x: 0,
    y: -ABOVE,
    ...MARKET,
    outside: 'its sky lies above the screen',
  }),
  group(
    [
      timeLeft('x_time', { x: 24, y: 16 }),
      iconButton('x_recordBtn', 'ActivitySubtractionDiscounts/record.png', {
        kind: 'sign',
        sign: 'tied-scroll:paper',
        right: 24,
        y: 0,
        w: 48,
        words: '记录',
      }),
    ],
    { x: 0, y: 162, w: 720, h: 60, ground: 'scenery' },
  ),
  scroll('x_cards', [], { x: 0, top: 230, w: 720, bottom: 496 }),
  group(
    [
      sheet({ x: 8, y: 0, w: 704, h: 290 }),
      arrowButton('x_left', { x: 24, y: 16, mirrored: true }),
      tabList('x_tabList', { words: ['一号货架', '二号货架', '三号货架'], w: 540, x: 90, y: 18 }),
      arrowButton('x_right', { right: 24, y: 16 }),
      flatList('x_list', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 6, x: 63, y: 76, w: 594, h: 94 }),
      label('x_hint', '购物车里还没有商品', { style: 'caption', align: 'center', x: 40, y: 112, w: 640, hidden: true }),
      label('x_steps', '满300减40  满600减100  满1200减260', {
        style: 'good',
        size: 18,
        align: 'center',
        x: 40,
        y: 182,
        w: 640,
      }),
      total,
      button('x_putBtn', 'blue', '全部加入', { right: 198, y: 212 }),
      button('x_buyBtn', 'yellow', '结算', { right: 28, y: 212 }),
    ],
    { x: 0, bottom: 205, w: 720, h: 290, ground: 'silk' },
  ),
]);
