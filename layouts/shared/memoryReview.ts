import { iconButton, label, on, ownRowGround, type Part, scroll } from '../kit/index.ts';

/** A text that scrolls if it doesn't fit. */
export const longText = (as: string, words: string, spot: { x: number; y: number; w: number; h: number }): Part =>
  scroll('', [label(as, words, { size: 18, tone: 'caption', wraps: true, leading: 6, x: 0, y: 0, w: spot.w })], spot);

/** A chapter of the story review: number, name and what happens in it. Its toggle shows or hides the levels. */
export const reviewHead = (toggle: 'foldToggle' | 'unfoldToggle'): Part =>
  on(ownRowGround({ as: 'x_Bg', x: 0, y: 0, w: 632, h: 108, touch: true }), [
    label('x_num', '第12章', { style: 'caption', size: 22, x: 20, y: 16 }),
    label('x_name', '洛水旧梦', { style: 'heading', x: 110, y: 16 }),
    longText('x_intro', '洛水之畔，有人等了一百年，只为再听一次旧日的琴声，也为亲口说一声抱歉。', {
      x: 20,
      y: 48,
      w: 530,
      h: 48,
    }),
    iconButton('x_btn', `HeroMemory/${toggle}.png`, { kind: toggle, right: 16, y: 32, w: 44, area: [64, 64] }),
  ]);
