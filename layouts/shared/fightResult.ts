/** What the results of fights are made of. */
import {
  awardStrip,
  box,
  group,
  iconButton,
  image,
  inset,
  label,
  on,
  type Part,
  picture,
  popup,
  text,
  times,
} from '../kit/index.ts';
import type { Scene } from '../kit/scenes.ts';

interface Options {
  title: string;
  foot: readonly Part[];
  /** Field of the seconds until it closes. */
  countdown?: string;
}

/** A pop-up under an emblem. After a fight in the background its last line names the mode and counts down. */
export function resultPopup({ title, foot, countdown = 'x_autoLab' }: Options, parts: readonly Part[]): Scene {
  const lastLine = group(
    [
      label('x_title', '', { style: 'minor', x: 0, y: 0, sample: '当前战斗:通天塔' }),
      label(countdown, '', { style: 'good', align: 'right', x: 288, y: 0, w: 280, sample: '3秒后自动关闭' }),
    ],
    { w: 568, h: 20 },
  );
  const scene = popup({ title, w: 640, foot, paper: 'x_paper' }, [...parts, lastLine]);
  const [paper, ...others] = scene.parts;
  const emblem = box('x_mcBox0', [], { x: 260, y: (paper?.place.y ?? 0) - 210, w: 200, h: 200 });
  return { ...scene, parts: [paper!, emblem, ...others] };
}

export const awards = (): Part =>
  inset(
    group(
      [
        awardStrip('x_list', { named: true, pack: 'middle', x: 0, y: 0, w: 540 }),
        label('x_noAward', '本场战斗没有奖励', {
          style: 'minor',
          align: 'center',
          valign: 'middle',
          lines: 3,
          x: 0,
          y: 20,
          w: 540,
          hidden: true,
        }),
      ],
      { w: 540 },
    ),
    { pad: 14 },
  );

export const caption = (words: string, as = ''): Part => label(as, words, { style: 'heading', align: 'center' });

export const statistics = (as: string): Part =>
  iconButton(as, 'Win/statistics.png', {
    kind: 'roundButton',
    sign: 'histogram:gold',
    words: '统计',
    right: 0,
    y: -22,
    outside: 'it stands in the corner of the paper',
  });

const heads = times(5, (i) => picture(`image/HeroHead/hero${i + 3}_4_5.png`, { x: 37 + 100 * i, y: 0 }));

/** Who fought. Code puts the heads in, and the mark on the best. */
export const heroStrip = (): Part =>
  box(
    'heroSp',
    [
      on(
        image('aceImg', 'Win/ace.png', {
          kind: 'discountFlag',
          x: 37,
          y: -16,
          w: 66,
          h: 32,
          outside: 'it crowns a head',
        }),
        [text('MVP', { size: 18, bold: true, color: '#fff6d6', stroke: 3, align: 'center', y: 4 })],
      ),
    ],
    { w: 568, h: 94, sample: heads },
  );

export const note = (words: string): Part => text(words, 'caption');
