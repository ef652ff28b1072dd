/*
 * A popup with one list, extended by two parts that stand below its foot: a tappable strip and the
 * hint to tap outside.
 */
import { image, inset, list, popup, text } from '../kit/index.ts';

const HEIGHT = 900;
const window = popup({ title: '功能预告', w: 640, h: HEIGHT }, [
  inset(list('x_list', { cell: 'Featureforetell/FeatureforetellItem', gap: 8 }), { pad: 12 }),
]);
/**
 * 165 + 900 gives 1065, so the strip stands at 1095 and the hint at 1102; a new HEIGHT moves both.
 */
const foot = 165 + HEIGHT;

/** Has the strip that closes it in itself. */
export default {
  ...window,
  parts: [
    ...window.parts,
    image('x_closeImg', 'PublicImage/img_click_cost.png', { x: 146, y: foot + 30, w: 427, h: 33, touch: true }),
    text('点击空白处关闭', { tone: 'title', ground: 'azure', align: 'center', x: 146, y: foot + 37, w: 427 }),
  ],
};
