/*
 * Shows the awards for single payments, each with its price, its button and the claims that are
 * left. The cells take all numbers from the service, and a tap goes to buyAward whatever the state
 * is. When the service reports a payment or a claim, the whole list is set again, since the order
 * may have changed too.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showClaim } from '../../../game/common/claimRow.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCZItemBaseItem } from '../../cells.ts';
import type { SingleRow } from './DBCZService.ts';

const service = () => getInstance2('DBCZService');

class DBCZItem extends DBCZItemBaseItem<SingleRow> {
  override dataChange(row: SingleRow): void {
    const left = service().getLastGetNum(row);
    const isClaimable = service().getCanGetNum(row) > 0;
    // One action serves both callbacks, because buyAward itself chooses between a toast, the way
    // to pay and the claim.
    const act = () => service().buyAward(row);
    showClaim(this.claim, {
      title: `${T.DBCZ1}${row.payNum}${T.RMB_DANWEI}`,
      award: row.award,
      state: isClaimable ? 'claimable' : 'unreached',
      words: left ? T.CHONGZHI : T.BUKELINGQU,
      claim: act,
      go: act,
    });
    // An award that is used up also counts as unreached above, so the grey button and the other
    // words are what tells it apart.
    if (!left) paintButton(this.claim.button, 'grey');
    this.x_limited1.text = T.DBCZ2;
    // With 3 claims allowed and 1 made, this reads 2/3.
    this.x_limited2.text = `${left}/${row.num}`;
    paintEnough(this.x_limited2, left > 0);
  }
}

/** The page with the awards for single payments. */
export class DBCZ extends sceneView('Game2/DBCZ/DBCZ') {
  override init(): void {
    this.x_time1.text = T.SHENGYU + T.HUODONGTIME;
    showTimeLeft(this.x_time2, this.activityId);
    // The messages bring only later changes, so the first list is set here.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DBCZ_GET_AWARD);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    this.x_list.setData(service().getSortArr(), DBCZItem);
  }
}
registerView('DBCZ', DBCZ);
