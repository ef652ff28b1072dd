/** What the screens of the throne peak have in common. */
import { type Part, panelGround } from '../kit/index.ts';

export const PEAK_WINDOW = ['巅峰', '对决', '竞猜', '赛程'];

export const peakGround = (): Part => panelGround('ThronePeak/peakGround.jpg');
