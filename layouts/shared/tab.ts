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
