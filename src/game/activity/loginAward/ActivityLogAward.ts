/*
 * Draws the login awards of one activity as a list of rows. The rows keep nothing themselves:
 * days, claim states and order come from ActivityLogAwardService at the moment of drawing. A
 * message that the page has subscribed to makes it fetch the rows again, so a claim shows up
 * through the service's message and not through the row that was tapped.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityLogAwardListBaseItem } from '../../../ui/cells.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { showTimeLeft } from '../page.ts';
import type { LoginAwardRow } from './ActivityLogAwardService.ts';

const awards = () => getInstance('ActivityLogAwardService');

class ActivityLogAwardList extends ActivityLogAwardListBaseItem<LoginAwardRow> {
  override dataChange(row: LoginAwardRow): void {
    const { name: title, award, day } = row;
    // Used for claiming and explaining alike, because intoAward itself tells a claimable row from
    // an unreached one.
    const claim = () => awards().intoAward(row);
    showClaim(this.claim, {
      title,
      award,
      progress: [awards().getDay(), day],
      state: awards().getIdType(row),
      words: T.LINGQU,
      claim,
      explain: claim,
    });
  }
}

/** The page with the awards for days of login. */
export class ActivityLogAward extends sceneView('GradeSprint/GradeSprint') {
  override init(): void {
    this.x_hbImg.skin = 'ActivityLogAward/ActivityLogAwardImg.jpg';
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_timeLab1, this.activityId);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DENGLU_JIANGLI);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    // getMsg only sends DENGLU_JIANGLI, so the subscriptions stand before it for the page to hear
    // it.
    awards().getMsg();
  }
  override recvMsg(): void {
    this.x_list.setData(awards().getShowArr(), ActivityLogAwardList);
  }
}
registerView('ActivityLogAward', ActivityLogAward);
