import { digitalConversion, priceNumber } from '../../../core/numberFormats.ts';
import type { Image } from '../../../engine/Image.ts';
import type { RichText } from '../../../engine/RichText.ts';
import { Contents } from '../../../ui/Contents.ts';
import { setHtmlTextShow } from '../../../ui/tools/colouredText.ts';
import type { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { costItems } from '../../common/cost.ts';

type Slot = 1 | 2;
/** The nodes of a view that shows the price of a level or a breakthrough. */
export type CostSlots = Record<`x_cost${Slot}`, RichText> & Record<`x_cost${'Icon' | 'Bg'}${Slot}`, Image>;

const FONT_SIZE = 20;
const LEAST_WIDTH = 130;
/** The gap beside a text, and between two plates. */
const GAP = 12;
/** Where each view's layout has put the middle of its first plate: two plates stand on either side of it. */
const middles = new WeakMap<CostSlots, number>();

function write(text: RichText, { myNum, num }: PropParsingTools): number {
  const held = `${Contents.getCostColor(myNum >= num)}:${digitalConversion(myNum, false, false, 2)}`;
  setHtmlTextShow(text, `${held}#/${priceNumber(num)}`, FONT_SIZE, text.color, 400, false);
  return text.width;
}

/** Shows up to two items as "held/needed", and hides the slots that are left. Slots in one row are centred. */
export function handleUpCostShow(view: CostSlots, cost: string): void {
  const slots = ([1, 2] as const).map((n) => ({
    text: view[`x_cost${n}`],
    icon: view[`x_costIcon${n}`],
    plate: view[`x_costBg${n}`],
  }));
  const middle = middles.get(view) ?? view.x_costBg1.x + view.x_costBg1.width / 2;
  middles.set(view, middle);

  const items = costItems(cost);
  const used = slots.flatMap((slot, i) => (items[i] ? { ...slot, item: items[i] } : []));
  for (const [i, { text, icon, plate }] of slots.entries()) {
    text.visible = icon.visible = plate.visible = i < used.length;
  }
  const width = Math.max(LEAST_WIDTH, ...used.map(({ text, icon, item }) => write(text, item) + icon.width + 2 * GAP));
  const left = middle - (used.length * (width + GAP) - GAP) / 2;
  for (const [i, { text, icon, plate, item }] of used.entries()) {
    icon.skin = item.smallIcon;
    if (view.x_costBg1.y !== view.x_costBg2.y) continue;
    plate.width = width;
    plate.x = icon.x = left + i * (width + GAP);
    text.x = plate.x + icon.width + (width - icon.width - text.width) / 2;
  }
}
