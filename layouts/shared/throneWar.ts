/** What the screens of the throne war have in common. */
import { type Part, panelGround } from '../kit/index.ts';

export const WAR_WINDOW = ['王座', '竞猜'];

export const warGround = (): Part => panelGround('WangZuoWar/throneHall.jpg');

/** The sign of a grade. */
export const GRADE = { kind: 'sign', sign: 'medal:wood' } as const;
