/*
 * Lays out one fight as a fixed cell of 636 by 306, with a three by three grid for each side.
 * Portraits and level digits take their place from the same index, so a level stays on its hero.
 * The right half repeats the left one 358 further along.
 */
import { digits, flatCell, image, label, listGround, numbered, type Part, rowGround } from '../../../kit/index.ts';
import { replay } from '../../../shared/replay.ts';

const ICON = 74;
const ROWS = [58, 135, 213] as const;
const LEFT = [25, 102, 180] as const;
const RIGHT = [383, 460, 538] as const;

type Columns = typeof LEFT | typeof RIGHT;
/**
 * Index 5 gives column 2 and row 1, so x 180 and y 135 on the left. Indexes must stay within 0 to
 * 8, which is why both callers number from 0.
 */
const at = (columns: Columns, i: number) => ({ x: columns[i % 3]!, y: ROWS[Math.floor(i / 3)]! });

/** Nine places, of which up to five are taken. */
const team = (name: string, columns: Columns): Part[] =>
  numbered(
    name,
    9,
    (as, i) =>
      image(as, 'PublicImage/img_prop_default.png', {
        kind: 'emptyCell',
        ...at(columns, i),
        w: ICON,
        ...(i % 2 === 0 && { sample: `image/HeroHead/hero${i + columns[0]}_5_6.png` }),
      }),
    0,
  );
/**
 * Only even places get a sample level, matching the five places with a sample portrait.
 */
const levels = (name: string, writer: string, columns: Columns): Part[] =>
  numbered(
    name,
    9,
    (as, i) => {
      const { x, y } = at(columns, i);
      // The digits keep 5 clear of the icon on both sides: 74 - 10 = 64.
      return digits(as, `${writer}${i}`, i % 2 === 0 ? '300' : '', {
        size: 18,
        x: x + 5,
        y: y + 6,
        w: ICON - 10,
        pack: 'end',
      });
    },
    0,
  );

const power = { size: 22, bold: true, tone: 'title', align: 'center', y: 17, w: 200, ground: 'azure' } as const;
const mark = { y: 6, w: 44 } as const;

/** One fight of a duel: both teams as they stood, and who won. */
export default flatCell(636, 306, [
  rowGround({ as: 'Image1', x: 0, y: 0, w: 636, h: 306 }),
  image('x_winImg2', 'Arena/img_arena_22.png', { ...mark, x: 568 }),
  image('x_winImg1', 'Arena/img_arena_23.png', { ...mark, x: 24 }),
  listGround({ as: 'Image4', x: 17, y: 52, w: 245, h: 243 }),
  listGround({ as: 'Image5', x: 375, y: 52, w: 245, h: 243 }),
  image('x_zlBg', 'PublicSource/darkPlate.png', { kind: 'darkPlate', x: 76, y: 10, w: 484, h: 36 }),
  replay('x_recordBtn', { x: 287, y: 132 }),
  ...team('x_leftIcon', LEFT),
  ...team('x_rightIcon', RIGHT),
  label('x_power1', '战力:12亿8650万', { ...power, x: 92 }),
  label('x_power2', '战力:9亿9999万', { ...power, x: 344 }),
  ...levels('x_lvBoxL', 'x_lvL', LEFT),
  ...levels('x_lvBoxR', 'x_lvR', RIGHT),
]);
