import type { Label } from '../../engine/Label.ts';
import { lettersOf } from '../../engine/text/letters.ts';

/** Shows as much of a text as a label of a fixed size has room for. What is cut off shows as "…". */
export function fitText(label: Label, text: string): void {
  const signs = [...lettersOf(text)];
  const fits = (count: number): boolean => {
    label.text = count < signs.length ? `${signs.slice(0, count).join('')}…` : text;
    return label.textHeight <= label.height;
  };
  if (fits(signs.length)) return;
  let [enough, tooMany] = [0, signs.length];
  while (tooMany - enough > 1) {
    const middle = Math.floor((enough + tooMany) / 2);
    if (fits(middle)) enough = middle;
    else tooMany = middle;
  }
  fits(enough);
}
