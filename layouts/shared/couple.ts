import { awaited, group, headIcon, label, type Part, picture, piece } from '../kit/index.ts';

/** Two heads with their names and a sign between them, in the fields `person1` and `person2`; for a pop-up of 560. */
export function couple(path: string, sign: string): Part {
  const person = (number: number, x: number): Part[] => {
    const node = piece(`person${number}`);
    return [
      node('head', (as) => headIcon(as, { x: x + 50, y: 0, w: 110 })),
      node('name', (as) =>
        awaited(label(as, 'S12.一剑霜寒十四州', { style: 'strong', align: 'center', x, y: 118, w: 210 })),
      ),
    ];
  };
  const between = picture(path, { kind: 'sign', sign, x: 204, y: 16, w: 80 });
  return group([...person(1, 0), between, ...person(2, 278)], { w: 488, h: 146 });
}
