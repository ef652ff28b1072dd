import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';
import { getInstance } from '../../../core/registry.ts';

export const MARRIAGE_FEATURE = 13;

const defaults = {
  married_packet_max: 10,
  /** Seconds for which a red packet can be taken. */
  married_packet_time: 360,
  married_packet_num: 3,
  /** Minutes until a player may publish another notice. */
  married_publish_time: 3600,
} as const;

export const marriageSetting = (name: keyof typeof defaults): number =>
  getInstance('GameConfigControl').getValToNum(name) || defaults[name];

export const isMarriageOpen = (isTip = false): boolean => getInstance('OpenService').isCanOpen(MARRIAGE_FEATURE, isTip);

/** Nothing is published after 23:00 and before 00:10. */
export const isWallClosed = (untilMidnight: number): boolean =>
  untilMidnight < HOUR || untilMidnight > DAY - 10 * MINUTE;

/** What a divorce costs the spouse who was proposed to, once the wedding is `after` ms ago. */
export function divorceTerms(): { after: number; cost: string } {
  const [seconds, cost = ''] = (getInstance('GameConfigControl').getVal('married_break_day') || '43200#1:1:520').split(
    '#',
  );
  return { after: seconds ? Number(seconds) * 1000 : DAY, cost };
}
