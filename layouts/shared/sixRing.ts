/** What the screens of the six-ring arena have in common. */
import { type Part, panelGround } from '../kit/index.ts';

export const SIX_RING_WINDOW = ['擂台', '排行', '奖励', '荣耀'];

export const sixRingGround = (): Part => panelGround('Ldlt/ringGround.jpg');
