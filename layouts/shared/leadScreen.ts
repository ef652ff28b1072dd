/** What the screens of the lead character have in common. */
import {
  box,
  digits,
  iconButton,
  image,
  label,
  list,
  type Part,
  type Place,
  person,
  roundButtons,
  type Spot,
} from '../kit/index.ts';

export const LEAD_WINDOW = ['主角', '心法', '时装', '称号', '悟道'];

/** For the `around` of a `figurePanel`: code puts the large figure here. */
export const leadFigure = (): Part =>
  box('x_heroBox', [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.48, sample: person(7, { x: 0, y: 0, h: 800 }) });

export const rulesButton = (as: string, place: Place): Part =>
  iconButton(as, 'PublicImage/public_wenHao.png', { w: 48, area: [72, 72], ...place });

export const roundButton = roundButtons('Lead', { w: 72 });

/** Bonuses with sign, name and amount: `showLines`. */
export const bonusList = (as: string, options: Spot & { columns: number; empty?: string }): Part =>
  list(as, { cell: 'LeadingRole/LeadingRoleAttributeAddItem', gap: 12, gapY: 4, ...options });

/** One slot for a talisman skill, 106 wide: `showSlot`. */
export const talismanSlot = (): Part[] => [
  image('x_icon', 'Lead/img_lead4.png', { kind: 'disc', x: 9, y: 0, w: 88, touch: true }),
  image('x_add', 'Lead/img_lead_plus.png', { kind: 'plusSign', x: 35, y: 26, w: 36 }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 31, y: 22, hidden: true }),
  digits('x_fntBox', 'x_fntRunTime', '', { x: 9, y: 68, w: 88, pack: 'middle' }),
  label('x_lab', '100级解锁', { size: 18, bold: true, align: 'center', x: 0, y: 94, w: 106 }),
];
