/** What the rows of members, applicants and recruits show alike. */
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_space } from '../../../core/timeFormats.ts';
import type { AssociationMemberInfo } from '../../../schema/types.ts';
import type { HeadUi } from '../../player/HeadUi.ts';

const ONLINE = 1;

export const isOnline = ({ state }: AssociationMemberInfo): boolean => state === ONLINE;

/** "在线", or how long he has been away. */
export const stateWords = (member: AssociationMemberInfo): string =>
  isOnline(member) ? T.ZAIXIAN : alltime_space(TimeUtil.now() - member.state);

/** A tap on another player's head shows him. */
export function showHead(head: HeadUi, { userId, fashion, sex, frameId }: AssociationMemberInfo): void {
  const picture = getInstance('LeadActorService').getHeadImage(fashion, sex);
  const isOther = userId !== getInstance('UserDataModel').user_id;
  head.initHead(picture, frameId, isOther, head, () => getInstance('FriendService').targetUser(userId));
}
