/** What the screens of the throne peak have in common. */
import { type Part, roomGround } from '../kit/index.ts';

export const PEAK_WINDOW = ['巅峰', '对决', '竞猜', '赛程'];

export const peakGround = (): Part => roomGround('crest');

/** The fields of the time box. */
export const PEAK_TIME = { box: 'x_timeBg', round: 'x_gameLab', phase: 'x_gameLab1', time: 'x_gameTime' } as const;
