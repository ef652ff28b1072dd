/** What the screens of all draws show afterwards and beforehand: the result, and the odds. */
import {
  awardStrip,
  box,
  button,
  group,
  hbox,
  inset,
  list,
  type Names,
  type Part,
  type Place,
  piece,
  ribbon,
  type Scene,
  sheet,
  text,
  view,
} from '../kit/index.ts';
import { costLine } from './cost.ts';

type Role = 'effect' | 'sheet' | 'light' | 'list' | 'extraBox' | 'extra' | 'again' | 'ok' | 'skip';

interface ResultOptions {
  names?: Names<Role>;
  price?: Names<'box' | 'icon' | 'amount'>;
  /** The name by which the tutorial finds the button that closes it. */
  guide?: string;
}

const FRAME = { x: 28, y: 330, w: 664, h: 560 } as const;

/** The things that a draw has brought, with "again"; its view extends `DrawResult`. */
export function drawResult({ names, price = {}, guide = '' }: ResultOptions = {}): Scene {
  const node = piece('result', names);
  const things = node('list', (as) =>
    awardStrip(as, { rows: 2, named: true, pack: 'middle', gap: 18, w: 560, centerX: 0, centerY: 0, sample: 10 }),
  );
  const onSheet = [
    ribbon('恭喜获得', { centerX: 0, top: -34, w: 360 }),
    inset([box('', [things], { w: 572, h: 300 })], { x: 36, y: 66, w: 592, pad: 10 }),
    node('extraBox', (as) =>
      hbox(
        as,
        [text('额外获得', 'caption'), node('extra', (strip) => awardStrip(strip, { size: 52, w: 52, sample: 1 }))],
        {
          gap: 8,
          centerX: -130,
          y: 394,
          hidden: true,
        },
      ),
    ),
    costLine({ names: price, words: '12580/1800', centerX: 130, y: 408 }),
    node('ok', (as) => button(as, 'blue', '确定', { name: guide, w: 190, centerX: -130, y: 452 })),
    node('again', (as) => button(as, 'yellow', '召唤十次', { w: 190, centerX: 130, y: 452 })),
  ];
  const shown = [
    node('light', (as) => box(as, [box('', [], { x: 0, y: 0, w: 0, h: 0 })], { x: 360, y: FRAME.y + 10, w: 0, h: 0 })),
    sheet({ ...FRAME, touch: true }),
    group(onSheet, { ...FRAME, ground: 'silk' }),
  ];
  return view([
    node('effect', (as) => box(as, [], { x: 360, y: 640, w: 0, h: 0 })),
    node('sheet', (as) => box(as, shown, { x: 0, y: 0, w: 720, h: 1280, hidden: true, sample: true })),
    node('skip', (as) => button(as, 'blue', '跳过', { small: true, centerX: 0, y: 1080, hidden: true })),
  ]);
}

/** Things with their chances, in a room of 624 or, with four columns, 496: `showOdds(this.x_list, odds)`. */
export const oddsList = (
  as: string,
  { columns = 5, ...place }: Omit<Place, 'sample'> & { columns?: number } = {},
): Part => list(as, { cell: 'Recruit/RecruitHeroIcon', columns, gap: 16, gapY: 6, empty: '暂无奖励', ...place });
