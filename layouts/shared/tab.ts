/** Tabs of a `tabList`, 127 x 46: code changes their picture and the colour of their words. */
import { image, label, type Part, type PictureOptions, type TextOptions } from '../kit/index.ts';

export const tabPicture = (as: string, options: PictureOptions = {}): Part =>
  image(as, 'PublicImage/Img_public_tabBtn1.png', { x: 0, y: 0, touch: true, ...options });

export const tabWords = (as: string, words: string, options: TextOptions = {}): Part =>
  label(as, words, {
    bold: true,
    color: '#ffffff',
    align: 'center',
    valign: 'middle',
    x: 0,
    y: 0,
    w: 127,
    h: 46,
    ...options,
  });

/** A tab that its window draws itself. The frame x_chosen1, x_chosen2 … shows round the chosen one. */
export const framedTab = (tab: Part, number: number): Part => {
  const frame = image(`x_chosen${number}`, 'PublicImage/img_tab_select.png', {
    x: -4,
    y: -4,
    w: tab.w + 8,
    h: tab.h + 8,
    hidden: number > 1,
    outside: 'it runs round the tab',
  });
  return { ...tab, parts: [frame, ...tab.parts] };
};
