/*
 * Stacks the popup from four pieces: the ring of prizes round a drum, the lines of winners, a bar
 * with what the player holds, and the two draw buttons with their prices. The first, third and
 * fourth are groups 632 wide, inside which parts are placed by hand. The two prices come from one
 * helper, so they differ only in names, amount and centre.
 */
import {
  button,
  group,
  hbox,
  iconButton,
  image,
  label,
  listGround,
  type Part,
  picture,
  popup,
} from '../../../kit/index.ts';
import { prizeRing, winLines } from '../../../shared/prizeRing.ts';

/**
 * One picture serves the count of tokens held and both prices, so the three change together.
 */
const TOKEN = 'image/PropIcon/prop_243.png';

/**
 * Icon and amount are centred as one piece, so a longer amount grows to both sides. The calls pass
 * -150 and 150, the centres of the two buttons, which keeps each price above its own button; move
 * a button and its price together.
 */
const price = (icon: string, amount: string, words: string, centerX: number): Part =>
  hbox('', [image(icon, TOKEN, { w: 34 }), label(amount, words, 'strong')], { gap: 4, centerX, y: 0 });

/** The wheel on which the tournament's tokens are spent: eight prizes, and the latest winners. */
export default popup({ title: '演武转盘', w: 704 }, [
  group(
    [
      picture('GuildYanWu/drum.png', { kind: 'disc', centerX: 0, y: 118, w: 268 }),
      picture('GuildYanWu/drumSign.png', { kind: 'sign', sign: 'crossed-swords:gold', centerX: 0, y: 182, w: 140 }),
      prizeRing({ from: 0, radius: 196, names: { prize: 'x_award', frame: 'x_select' }, centerX: 0, y: 0 }),
    ],
    { w: 632, h: 500 },
  ),
  winLines('x_list', { left: 0, right: 0, w: 0, h: 100 }),
  group(
    [
      listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      hbox('', [image('x_icon', TOKEN, { w: 34 }), label('x_num', '9999', { style: 'heading', touch: true })], {
        gap: 6,
        x: 20,
        centerY: 0,
      }),
      iconButton('x_add', 'Arena/img_arena_10.png', { x: 150, centerY: 0, w: 32, area: [64, 56] }),
      hbox(
        '',
        [
          label('x_costLab', '剩余元宝', 'caption'),
          image('x_costIcon', 'image/smallIcon/smallIcon1_1.png', { w: 34 }),
          label('x_costNum', '12亿8650万', 'strong'),
        ],
        { gap: 6, right: 20, centerY: 0 },
      ),
    ],
    { w: 632, h: 52 },
  ),
  group(
    [
      price('x_costIcon1', 'x_costNum1', '1', -150),
      price('x_costIcon10', 'x_costNum10', '10', 150),
      button('x_btn1', 'blue', '抽取一次', { w: 200, centerX: -150, y: 40 }),
      button('x_btn2', 'yellow', '抽取十次', { w: 200, centerX: 150, y: 40 }),
      image('x_bgBtn', 'GuildYanWu/blocker.png', {
        kind: 'cover',
        x: -8,
        y: -70,
        w: 648,
        h: 170,
        touch: true,
        alpha: 0.01,
        hidden: true,
        outside: 'it lies over all that can be tapped',
      }),
    ],
    { w: 632, h: 96 },
  ),
]);
