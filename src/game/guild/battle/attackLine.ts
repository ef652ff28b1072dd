/** An attack of the guild battle in words, for the log and for the guild's chat. */
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { AssociationWarLogInfo } from '../../../schema/types.ts';
import { channel } from '../../social/chat/channels.ts';
import { spokenLine } from '../../social/chat/lines.ts';
import { colouredLine, type Segment } from '../../social/notice/colouredLine.ts';

/**
 * The colours follow the player's side, not the roles: members of his guild get the first, the
 * enemy's the second, whoever attacks.
 */
const [FRIEND, FOE] = ['009b04', 'ff0000'];

/**
 * Words the attack as the player's guild sees it. For an own victory with 2 stars the line runs:
 * us, attacker in FRIEND, the deed against them, defender in FOE, then the 2 stars. For an enemy's
 * attack both sides and both name colours swap, and a defeat ends without stars.
 */
export function attackLine({ actAid, isWin, actName, defName, star }: AssociationWarLogInfo): string {
  const isOwn = actAid === getInstance('UserDataModel').association;
  const [us, them] = [T.GUILDBATTLE38, T.GUILDBATTLE19];
  const name = (words: string, isFriend: boolean): Segment => ({ words, colour: isFriend ? FRIEND : FOE });
  const deed = (isWin === 1 ? T.GUILDBATTLE_ATTACKED : T.GUILDBATTLE20) + (isOwn ? them : us);
  const outcome: Segment[] =
    isWin === 1 ? [T.GUILDBATTLE39, { words: star + T.GUILDBATTLE40, colour: FOE }] : [T.GUILDBATTLE21];
  return colouredLine([isOwn ? us : them, name(actName, isOwn), deed, name(defName, !isOwn), ...outcome], 'chat');
}

/** Tells the guild's channel of an attack. */
export function postAttack(log: AssociationWarLogInfo): void {
  // A log without a time, or with 0, is dated to the present moment.
  const line = { ...spokenLine(channel.guild, {}), time: log.addTime || TimeUtil.now(), sectWar: attackLine(log) };
  getInstance('ChatService').addChatInfo(line);
}
