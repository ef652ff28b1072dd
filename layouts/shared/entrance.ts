/** What the screens in front of the game have in common, so that one passes into the next without a jump. */
import { button, image, type Part } from '../kit/index.ts';

/** Far wider than a phone. Code makes it larger where that is still not enough. */
export const scenery = (as: string): Part =>
  image(as, 'HtmlRes/logoImg_BTMEROL.jpg', {
    w: 1920,
    h: 1440,
    centerX: 0,
    centerY: 0,
    touch: true,
    outside: 'wide windows show more of it',
  });

export const logo = (as: string): Part => image(as, 'HtmlRes/logoImg2.png', { centerX: 0, top: 96 });

/** The way on, written as boldly as the title. */
export function wayOn(as: string, words: string): Part {
  const it = button(as, 'yellow', words, { centerX: 0, bottom: 194, w: 300, h: 80, size: 34 });
  return { ...it, set: { ...it.set, captionStyle: { ...(it.set.captionStyle as object), face: 'title' } } };
}

export const healthNotice = (as: string): Part => image(as, 'HtmlRes/logoImg3.png', { centerX: 0, bottom: 28 });
