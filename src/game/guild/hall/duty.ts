import { TxtContents as T } from '../../../core/texts.ts';

/** The posts in a guild. Any other code is a member's. */
export const duty = { leader: 1, deputy: 2, elite: 3, member: 4 } as const;

const names: Readonly<Record<number, string>> = {
  [duty.leader]: T.ZHANGMEN,
  [duty.deputy]: T.FUZHANGMEN,
  [duty.elite]: T.JINGYING,
};
export const dutyName = (code: number): string => names[code] ?? T.CHENGYUAN;

/** Whether a post lets a player look after members and applications. */
export const isManager = (code: number | undefined): boolean => code === duty.leader || code === duty.deputy;

/** A post's place in the order from the leader (1) to members without a post (4). */
export const rankOfDuty = (code: number): number => (code in names ? code : duty.member);
