/** Both sides of a match, over the teams that are going to fight. */
import { awaited, group, hbox, headIcon, label, type Part } from '../kit/index.ts';

interface RivalNames {
  head: string;
  name: string;
  /** What counts in the contest, such as points, and its caption. */
  caption: string;
  value: string;
}

export const rival = (side: 'left' | 'right', words: string, names: RivalNames): Part =>
  group(
    [
      headIcon(names.head, { [side]: 8, top: 0, w: 76 }),
      awaited(label(names.name, 'S12.云海听风孤客', { style: 'heading', [side]: 92, top: 12, maxWidth: 212 })),
      hbox('', [label(names.caption, words, 'caption'), awaited(label(names.value, '12860', 'strong'))], {
        [side]: 92,
        top: 44,
        gap: 4,
      }),
    ],
    { w: 312, h: 80 },
  );
