/** The lines below the friend lists. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';

/**
 * Describes only the nodes needed here, so that a view with these names can be passed as it is.
 */
type Counters = { x_propImg: Image } & Record<`x_friendNum${1 | 2 | 3}` | 'x_propNum' | 'x_sqLab', Label>;

/** Shows the love points and the number of friends, or that of blocked players. */
export function showCounters(view: Counters, isBlackList = false): void {
  const friends = getInstance('FriendService');
  const settings = getInstance('GameConfigControl');
  // The three labels read as one line: a caption, the current number, and a slash with the
  // maximum.
  view.x_friendNum1.text = isBlackList ? T.FEIEND_TX6 : T.HAOYOUSHU;
  view.x_friendNum2.text = isBlackList ? friends.black.length : friends.getNum();
  view.x_friendNum3.text = `/${settings.getValToNum(isBlackList ? 'blacklist_list_max' : 'friend_list_max')}`;
  // The count of 1 merely completes the item's notation: a setting of 6:1 would become 6:1:1. Only
  // the icon and the amount owned are used.
  const love = new PropParsingTools(`${settings.getVal('friend_props')}:1`);
  view.x_propImg.skin = love.smallIcon;
  view.x_propNum.text = digitalConversion(love.myNum);
  // Counts the friends whose points were taken today, not the points, as in 3/20.
  view.x_sqLab.text = `${T.SHOUQVSHANGXIAN}:${friends.love.friendGetLoveSet.size}/${settings.getValToNum('friend_get_num')}`;
}
