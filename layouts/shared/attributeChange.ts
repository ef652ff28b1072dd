import { awaited, image, label, list, type Names, type Part, piece, type Spot } from '../kit/index.ts';

export const CHANGE = { w: 448, h: 36 } as const;
const GAP = 4;

/** One attribute now and after the next step, for a cell of `CHANGE` or wider: `showChange(this.change, …)`. */
export function attributeChange(names?: Names<'icon' | 'name' | 'now' | 'arrow' | 'next'>): Part[] {
  const node = piece('change', names);
  const middle = { centerY: 0 } as const;
  return [
    node('icon', (as) => image(as, 'image/attIcon/atk.png', { left: 0, w: 28, ...middle })),
    node('name', (as) => label(as, '暴击伤害', { size: 22, tone: 'caption', left: 36, ...middle })),
    node('now', (as) =>
      awaited(label(as, '1286500', { style: 'heading', align: 'right', right: 176, w: 120, ...middle })),
    ),
    node('arrow', (as) => image(as, 'PublicSource/changeArrow.png', { kind: 'arrow', right: 128, h: 26, ...middle })),
    node('next', (as) =>
      awaited(label(as, '1352800', { style: 'heading', tone: 'good', right: 0, w: 110, ...middle })),
    ),
  ];
}

const SAMPLES = [
  ['hp', '生命'],
  ['atk', '攻击'],
  ['def', '防御'],
  ['sp', '速度'],
] as const;

/**
 * Room for so many attributes, on paper, in the middle; more are scrolled to: `showChanges(this.x_list, changesOf(now, next))`.
 * With a smaller `gap`, also below 0, they stand closer.
 */
export const attributeChanges = (
  as: string,
  rows: number,
  { gap = GAP, ...spot }: Spot & { gap?: number } = {},
): Part =>
  list(as, {
    cell: 'PublicPanel/AttributeChange',
    gap,
    w: CHANGE.w,
    h: rows * (CHANGE.h + gap) - gap,
    centerX: 0,
    ...spot,
    sample: SAMPLES.map(([sign, name]) => ({ 'change.icon': `image/attIcon/${sign}.png`, 'change.name': name })),
  });
