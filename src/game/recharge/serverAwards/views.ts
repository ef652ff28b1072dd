/*
 * Shows the pop-ups for awards that depend on how much the whole server has bought. One shared
 * class draws the poster, the server's count and the list of rows, and three subclasses fix the
 * kind. Everything is read from `QuanMinAwardService` again on each `recvMsg`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { QuanMinAwardItemBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { openPage } from '../../city/places.ts';
import { type ShownPassRow, showPassRow } from '../../common/passRow.ts';
import { type ServerAwardKind, serverAwardKinds } from './kinds.ts';
import type { ServerAwardRow } from './QuanMinAwardService.ts';

class QuanMinAwardItem extends QuanMinAwardItemBaseItem<ShownPassRow<ServerAwardRow>> {
  override dataChange(shown: ShownPassRow<ServerAwardRow>): void {
    const { pass, row } = shown;
    // `this.pass` is the cell's own part that gets painted, while the local `pass` holds the rules
    // and progress.
    showPassRow(this.pass, shown);
    // With 37 bought on the server and a row that needs 50, the text is filled with 37 and 50, and
    // is painted as not yet enough.
    this.x_t_num.text = fillIn(T.CLAIM_PROGRESS, [pass.rules.progress(), row.num]);
    paintEnough(this.x_t_num, pass.isReached(row));
  }
}

abstract class ServerAwardPopUp extends smallPanel('QuanMinAward/QuanMinAward') {
  protected abstract readonly kind: ServerAwardKind;

  override initData(): void {
    this.x_Bg.skin = `QuanMinAward/awardPoster${this.kind}.png`;
    this.recvMsg();
  }
  override addViewHandler(): void {
    // The first message follows pushes and purchases, the second a claim by this player.
    this.addMessage(MsgCMD.HeavenWar_ALL_GET_MSG);
    this.addMessage(MsgCMD.HeavenWar_ALL_GET);
  }
  override recvMsg(): void {
    const hub = getInstance('QuanMinAwardService');
    const pass = hub.passOf(this.kind);
    this.x_fntRunTime.rushFntHBox(this.x_fnt, hub.getBuyNum(this.kind), FntCMD.DISCOUNT);
    // Each row carries its pass along, because the cell needs the progress and not just the row.
    const rows = pass.finishedLast().map((row) => ({ pass, row, title: row.intro, offer: () => this.#toSeller() }));
    this.x_list.setData(rows, QuanMinAwardItem);
  }
  #toSeller(): void {
    this.cost();
    // Kind 1 leads to the tower pass page, kinds 2 and 3 to the privilege store.
    const { soldAt, seller } = serverAwardKinds[this.kind];
    openPage(soldAt, seller);
  }
}

export class QuanMinAward1 extends ServerAwardPopUp {
  protected readonly kind = 1;
}
registerView('QuanMinAward1', QuanMinAward1);

export class QuanMinAward2 extends ServerAwardPopUp {
  protected readonly kind = 2;
}
registerView('QuanMinAward2', QuanMinAward2);

export class QuanMinAward3 extends ServerAwardPopUp {
  protected readonly kind = 3;
}
registerView('QuanMinAward3', QuanMinAward3);
