/** What the scenes of enlightenment have in common. */
import { group, hbox, image, type Part, piece, type Spot, times } from '../kit/index.ts';

/** A grade's sign, the layer and the stars of its layers: `showGrade(this.grade, row)`. */
export function gradeSign(field: string, spot: Spot = {}): Part {
  const node = piece(field);
  const star = (i: number) => image('', `WuDao/img_wd_${i < 2 ? 15 : 14}.png`, { w: 22 });
  return group(
    [
      node('icon', (as) => image(as, 'WuDao/grade.png', { kind: 'seal', word: '道', x: 40, y: 0, w: 90 })),
      node('layer', (as) => image(as, 'WuDao/img_icon_3.png', { x: 40, y: 92, w: 90 })),
      node('stars', (as) =>
        hbox(as, times(10, star), { x: -25, y: 134, w: 220, pack: 'middle', outside: 'few grades have ten layers' }),
      ),
    ],
    { w: 170, h: 162, ...spot },
  );
}

export const meditating = (as: string, spot: Spot): Part => image(as, 'WuDao/img_wd_5_1.png', spot);
