import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { announceWin } from '../../social/notice/announce.ts';

/** The kind of the chat's link that leads to the lottery. */
export const TREASURE_LINK = 1001;

/** Tells of a big win at the top of the screen, and in the chat with a link to the lottery. */
export function announceTreasure(winner: string, award: string, activityId: number): void {
  const open = () => getInstance('ActivityControl').openByAcitvityId(activityId);
  const link = { words: T.WOYEYAO, jumpType: TREASURE_LINK, open };
  announceWin(winner, T.ACTIV_TREASURE, [new PropParsingTools(award)], link);
}
