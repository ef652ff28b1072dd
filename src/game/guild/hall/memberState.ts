/*
 * Reads a member's state in its two meanings: 1 is online, and anything else is the time since
 * which he has been away, subtracted from now.
 */
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_space } from '../../../core/timeFormats.ts';
import type { AssociationMemberInfo } from '../../../schema/types.ts';

const ONLINE = 1;

export const isOnline = ({ state }: AssociationMemberInfo): boolean => state === ONLINE;

/** "在线", or how long he has been away. */
export const stateWords = (member: AssociationMemberInfo): string =>
  isOnline(member) ? T.ZAIXIAN : alltime_space(TimeUtil.now() - member.state);
