import { dot, group, label, namePlate, type Part, spaced } from '../kit/index.ts';

interface NamedBuilding {
  /** Its middle and its foot. */
  x: number;
  foot: number;
  name: string;
  words: string;
  red?: string;
}

/** The name plate at the feet of a building. */
export function buildingName({ x, foot, name, words, red }: NamedBuilding): Part {
  const plate = words.length > 3 ? 148 : 128;
  return group([
    namePlate({ x: x - plate / 2, y: foot - 8, w: plate, h: 38 }),
    label(name, spaced(words), { bold: true, color: '#ffe9a6', align: 'center', x: x - plate / 2, y: foot, w: plate }),
    ...(red ? [dot(red, { x: x + plate / 2 - 22, y: foot - 20 })] : []),
  ]);
}
