/*
 * Draws one row of the draft with the name and rule of the pool on the left and three heroes on
 * the right. Portrait, class seal, tick and name of a hero are separate parts that share a number,
 * and all of them get their x from LEFT and STEP.
 */
import { cell, image, label, listGround, numbered, rowGround } from '../../../kit/index.ts';

const [W, H] = [632, 156];
/**
 * Left edge from which the heroes are placed. The ground behind them begins 10 before it and is W
 * - LEFT = 456 wide, so it ends at 622, 10 short of the cell.
 */
const LEFT = 176;
/**
 * Distance from one hero to the next. The portraits start at 198, 348 and 498. A name is 146 wide,
 * so 4 stay free between neighbours, and it is centred on its portrait: 172 + 73 and 198 + 47 are
 * both 245.
 */
const STEP = 150;

/** A pool of the draft: three heroes, of whom one joins the player. */
export default cell(W, H, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  label('x_name', '携手同行', { style: 'heading', align: 'center', x: 12, y: 48, w: 148 }),
  label('x_rule', '二者皆入选', { style: 'minor', align: 'center', x: 12, y: 82, w: 148 }),
  listGround({ x: LEFT - 10, y: 8, w: W - LEFT, h: H - 16 }),
  ...numbered('x_hero', 3, (as, i) =>
    image(as, 'PublicImage/img_quality_00.png', {
      x: LEFT + 22 + STEP * (i - 1),
      y: 16,
      w: 94,
      touch: true,
      sample: `image/HeroHead/hero${i + 3}_5_6.png`,
    }),
  ),
  ...numbered('x_class', 3, (as, i) =>
    image(as, 'PublicImage/img_class_1.png', { kind: 'classSeal', x: LEFT + 16 + STEP * (i - 1), y: 10, w: 36 }),
  ),
  ...numbered('x_select', 3, (as, i) =>
    image(as, 'PublicImage/img_select_icon.png', {
      x: LEFT + 74 + STEP * (i - 1),
      y: 66,
      w: 50,
      hidden: true,
      sample: i === 2,
    }),
  ),
  ...numbered('x_heroName', 3, (as, i) =>
    label(as, '灵珠童子', { size: 18, bold: true, align: 'center', x: LEFT - 4 + STEP * (i - 1), y: 116, w: 146 }),
  ),
]);
