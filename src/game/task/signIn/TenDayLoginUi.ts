/*
 * Lists the login awards, the claimable ones first, under a large picture of the next special
 * award. The first drawing waits until the service knows the number of login days; later ones
 * follow `TEN_DAY_LOGIN`, which the service sends after each reply.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TenDayLoginItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { whenKnown } from '../../common/whenKnown.ts';
import type { LoginDay } from './TenDayLoginService.ts';

const logins = () => getInstance('TenDayLoginService');

class TenDayLoginItem extends TenDayLoginItemBaseItem<LoginDay> {
  override dataChange(row: LoginDay): void {
    const { text: title, award, day } = row;
    const claim = () => logins().receive(row);
    const state = logins().stateOf(row);
    // One function serves both taps, because `receive` looks at the state itself: it claims a
    // claimable award, and for an unreached one it tells how many days are missing.
    showClaim(this.claim, { title, award, progress: [logins().days, day], state, claim, explain: claim });
  }
}

/** The awards of the first ten days. */
export class TenDayLoginUi extends smallPanel('TenDayLogin/TenDayLogin') {
  override initData(): void {
    whenKnown(
      this,
      () => logins().told,
      () => this.recvMsg(),
    );
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEN_DAY_LOGIN);
  }
  override recvMsg(): void {
    const { days, greatAward } = logins();
    // No row may have a picture; then the image is cleared.
    this.x_image.skin = greatAward?.image ?? '';
    this.x_text.text = greatAward?.text;
    this.x_intro.text = greatAward?.intro;
    this.x_days.text = fillIn(T.LOGIN_DAYS, [days]);
    this.x_list.setData(logins().getShowArr(), TenDayLoginItem);
  }
}
registerView('TenDayLoginUi', TenDayLoginUi);
