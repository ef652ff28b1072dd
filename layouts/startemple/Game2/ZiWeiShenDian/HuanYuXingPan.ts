/*
 * Lays out the star map screen with three map tabs above and the actions around it. Strengthening
 * is visible at first, while refining and converting wait hidden at the same height.
 */
import { button, dot, group, image, label, on, type Part, spaced } from '../../../kit/index.ts';
import { starButton, starScreen, starSign } from '../../../shared/starMap.ts';

/**
 * Index 0 gets the first picture and white words, the others the second picture and brown words.
 * Tabs stand 131 apart, so they start at 0, 131 and 262. The dot's field is the tab's name plus
 * Red, as in x_nBtnRed.
 */
const mapTab = (as: string, words: string, i: number): Part =>
  on(image(as, `PublicImage/Img_public_tabBtn${i ? 2 : 1}.png`, { left: i * 131, touch: true }), [
    label('', spaced(words), { bold: true, color: i ? '#544339' : '#ffffff', align: 'center', top: 13 }),
    dot(`${as}Red`),
  ]);

const foot = { bottom: 118 } as const;

export default starScreen({
  caption: '提高全体英雄属性',
  above: [
    group([mapTab('x_nBtn', '南斗', 0), mapTab('x_zBtn', '中天', 1), mapTab('x_bBtn', '北斗', 2)], {
      centerX: 0,
      top: 190,
    }),
  ],
  around: [
    starSign('x_tzBtn', '套装', 'checked-shield:blue', { left: 16, bottom: 404 }),
    starSign('x_myBtn', '星匣', 'locked-chest:gold', { right: 16, bottom: 404 }),
    starButton('x_upLvBtn', '强化', 'x_upLvLab', { centerX: 0, ...foot, dot: 'x_upLvRed' }),
    button('x_refineBtn', 'blue', '精炼', { caption: 'x_refineLab', right: 30, ...foot, hidden: true }),
    button('x_zhBtn', 'blue', '转换', { left: 118, ...foot, hidden: true }),
  ],
});
