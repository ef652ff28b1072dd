import { box, image, type Part, text } from '../kit/index.ts';

const SIZE = 40;
/** Room that four characters take, with a gap. */
const WORDS = 96;

interface Ticked {
  as: string;
  tick: string;
  words: string;
  /** On which side of the box the words stand. */
  side?: 'left' | 'right';
  /** What pictures of the scene show. */
  sample?: boolean;
}

/** A larger box without words, for the end of a row. */
export const bareTickBox = (as: string, tick: string, place: { x: number; y: number }): Part[] => [
  image(as, 'SetUser/checkBox.png', { kind: 'checkBox', ...place, w: 48, touch: true, area: [84, 96] }),
  image(tick, 'SetUser/tick.png', { kind: 'tick', ...place, w: 48, hidden: true, sample: true }),
];

/** A box to tick. Its words take taps as well. */
export function tickBox({ as, tick, words, side = 'right', sample = true }: Ticked): Part {
  const place = { x: side === 'left' ? WORDS : 0, y: 0, w: SIZE };
  return box(
    as,
    [
      image('', 'SetUser/checkBox.png', { kind: 'checkBox', ...place }),
      image(tick, 'SetUser/tick.png', { kind: 'tick', ...place, hidden: true, sample }),
      text(words, { style: 'strong', x: side === 'left' ? 0 : SIZE + 10, y: 10 }),
    ],
    { touch: true },
  );
}
