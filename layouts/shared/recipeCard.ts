import { image, label } from '../kit/index.ts';

export const CARD = { w: 125, h: 150 } as const;
const words = { size: 18, color: '#ffffff', stroke: 3, strokeColor: '#2a2238', anchor: [0.5, 0] } as const;

/** A recipe's picture with the name above the dish. */
export const recipeCard = (name: string, { x = 0, y = 0, touch = false } = {}) => [
  image('x_iconBg', 'FourFood/ActivityFF_ffbg4.png', {
    kind: 'qualityPlate',
    quality: 4,
    x,
    y,
    ...CARD,
    ...(touch && { touch }),
  }),
  label('x_iconName', name, { ...words, x: x + 62, y: y + 11 }),
];
/** How many fragments there are, at the card's lower end. */
export const cardCount = (as: string, count: string, sample?: string) =>
  label(as, count, { ...words, x: 62, y: 125, ...(sample && { sample }) });
