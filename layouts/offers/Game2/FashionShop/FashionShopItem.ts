/*
 * Builds a wide cell in layers instead of goods: four() makes one kind of part for all columns,
 * and inColumn() moves each part into its column. The makers therefore give an x within a single
 * column, and the names end in the column's index from 0.
 */
import {
  box,
  button,
  flatCell,
  hbox,
  image,
  label,
  listGround,
  numbered,
  type Part,
  placed,
  rowGround,
  text,
} from '../../../kit/index.ts';

/**
 * Four columns of 165 and the 15 before them end at 675, which leaves 15 on the right of the 690
 * wide cell.
 */
const WIDTH = 165;
/**
 * Adds the column's start to the part's own x, or to 0 if it has none. A button at 19 in column 2
 * lands at 15 + 330 + 19 = 364.
 */
const inColumn = (column: number, it: Part): Part => placed({ x: 15 + column * WIDTH + (it.place.x ?? 0) }, it);
/** One layer of all four goods. */
const four = (name: string, make: (as: string, column: number) => Part): Part[] =>
  numbered(name, 4, (as, column) => inColumn(column, make(as, column)), 0);

/**
 * Shared by the present's icon and its moving frame, which is made 94 wide and scaled by 56 / 94
 * to cover the same square.
 */
const PRESENT = { x: 98, y: 148, w: 56, h: 56 } as const;

/** Whom the garment dresses. */
const wearers = ['HBox39', 'HBox42', 'HBox45', 'HBox48'].map((as, i) => {
  const words = [
    text('适用:', { size: 18, tone: 'caption' }),
    label(`x_hero${i}`, '南华老仙', { size: 18, bold: true }),
  ];
  // With the anchor at half its width, the row stays centred in the column however long the hero's
  // name is. These boxes have names without a common pattern, so they can't go through four().
  return inColumn(i, hbox(as, words, { gap: 4, x: WIDTH / 2, y: 250, anchor: [0.5, 0] }));
});

/** Four garments of heroes, each with the present that comes with it and its price. */
export default flatCell(690, 358, [
  rowGround({ as: 'Image1', x: 0, y: 0, w: 690, h: 358 }),
  listGround({ as: 'Image2', x: 12, y: 12, w: 666, h: 206 }),
  ...four('x_draw', (as, i) => image(as, `image/HeroSkin/skin${3 + i * 5}.png`, { x: 12, y: 20, w: 141, touch: true })),
  ...four('x_icon', (as, i) => image(as, `image/PropIcon/props${4 + i}.png`, { ...PRESENT, touch: true })),
  // The moving frame has the size of a whole icon.
  ...four('x_mcBox', (as) => box(as, [], { ...PRESENT, w: 94, h: 94, scale: PRESENT.w / 94 })),
  ...four('x_zeng', (as) => image(as, 'FashionShop/present.png', { kind: 'seal', word: '赠', x: 86, y: 136, w: 32 })),
  ...four('x_btn', (as, i) => button(as, 'yellow', '购买', { small: true, caption: `x_lab${i}`, x: 19, y: 300 })),
  ...four('x_costIcon', (as) => image(as, 'image/smallIcon/smallIcon1_1.png', { x: 36, y: 270, w: 28 })),
  ...four('x_costLab', (as) => label(as, '12800', { bold: true, x: 68, y: 274 })),
  ...four('x_name', (as) => label(as, '霓裳羽衣', { bold: true, align: 'center', x: 0, y: 224, w: WIDTH })),
  ...wearers,
]);
