/** A member of a team of players: his head with the captain's mark, or a place that is still free. */
import { awaited, group, hbox, headIcon, image, label, type Names, type Part, piece, type Spot } from '../kit/index.ts';

type Role = 'captain' | 'head' | 'nobody' | 'name' | 'powerRow' | 'powerWord' | 'power';

interface MemberOptions {
  /** The field that holds its nodes, where a scene has several. */
  field?: string;
  names?: Names<Role>;
}
interface HeadOptions extends MemberOptions, Spot {
  /** Side of the head. */
  size?: number;
  /** The side on which the captain's mark lies. */
  markSide?: 'left' | 'right';
}

/** The head alone: `showMember(this.member, member)`. */
export function memberHead(options: HeadOptions = {}): Part {
  const { size = 94, markSide = 'left', field = 'member', names, ...spot } = options;
  const node = piece<Role>(field, names);
  const mark = { kind: 'sign', sign: 'queen-crown:gold', w: size * 0.4, outside: 'it lies on the rim' } as const;
  return group(
    [
      node('nobody', (as) =>
        image(as, 'TeamArena/member_add.png', { w: size * 0.84, centerX: 0, centerY: 0, hidden: true }),
      ),
      node('head', (as) => headIcon(as, { left: 0, top: 0, w: size, touch: true })),
      node('captain', (as) => image(as, 'TeamArena/captain.png', { ...mark, top: -6, [markSide]: -4 })),
    ],
    { w: size, h: size, ...spot },
  );
}

const LINE = { size: 18, bold: true } as const;

/** With his name and power below, for a cell of 140 x 160, or of another width `w`. */
export function memberCard({ field = 'member', names, w = 140 }: MemberOptions & { w?: number } = {}): Part[] {
  const node = piece<Role>(field, names);
  return [
    memberHead({ field, size: 96, centerX: 0, top: 8, ...(names && { names }) }),
    node('name', (as) =>
      awaited(label(as, 'S12.一剑霜寒', { ...LINE, align: 'center', left: 0, right: 0, h: 18, bottom: 30 })),
    ),
    powerLine(node, w - 56, { centerX: 0, bottom: 6 }),
  ];
}

/** With his name and power beside, for a cell of 265 x 91. Opponents face each other: their heads are on the outside. */
export function memberLine({
  side = 'left',
  field = 'member',
  names,
}: MemberOptions & { side?: 'left' | 'right' } = {}): Part[] {
  const node = piece<Role>(field, names);
  const beside = { [side]: 92, [side === 'left' ? 'right' : 'left']: 4 };
  return [
    memberHead({ field, size: 80, markSide: side, [side]: 4, centerY: 0, ...(names && { names }) }),
    node('name', (as) => awaited(label(as, '一剑霜寒十四州', { ...LINE, align: side, h: 18, top: 22, ...beside }))),
    powerLine(node, 112, { [side]: 92, top: 52 }),
  ];
}

const powerLine = (node: ReturnType<typeof piece<Role>>, room: number, spot: Spot): Part =>
  node('powerRow', (as) =>
    hbox(
      as,
      [
        node('powerWord', (name) => label(name, '战力:', 'minor')),
        node('power', (name) =>
          awaited(label(name, '1286万', { size: 18, bold: true, tone: 'quality4', maxWidth: room })),
        ),
      ],
      { gap: 4, ...spot },
    ),
  );
