/*
 * Draws the tower pass: its page, the list cells and the panel that sells the advanced awards.
 * Everything is read from the service at drawing time, so a switch to the high track shows without
 * any handling here. The page also has an entrance to a second service, whose button and red dot
 * are refreshed in the same redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { HeavenWarTokenItemBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { goTo } from '../../city/places.ts';
import { PassBuy } from '../../common/PassBuy.ts';
import { moneyWords } from '../../common/packs.ts';
import { showPassPage } from '../../common/passPage.ts';
import { type ShownPassRow, showPassRow } from '../../common/passRow.ts';
import type { TowerPassRow } from './HeavenWarTokenService.ts';

const towerPass = () => getInstance('HeavenWarTokenService');
const serverAwards = () => getInstance('QuanMinAwardService1');

class HeavenWarTokenItem extends HeavenWarTokenItemBaseItem<ShownPassRow<TowerPassRow>> {
  override dataChange(shown: ShownPassRow<TowerPassRow>): void {
    showPassRow(this.pass, shown);
  }
}

export class HeavenWarTokenBuy extends PassBuy {
  constructor() {
    super('HeavenWarToken/HeavenWarTokenBuy', {
      text: T.HEAVENWAR_OFFER,
      // Functions rather than values, because both awards depend on the track in force, which can
      // change after a claim.
      now: () => towerPass().publicAward,
      later: () => towerPass().pass.advancedAwards(),
      price: moneyWords(towerPass().topUpId),
      buy: () => towerPass().buy(),
      isBought: () => towerPass().pass.rules.isBought(),
      events: [MsgCMD.HeavenWar_BUY, MsgCMD.HeavenWar_GET],
    });
  }
}
registerView('HeavenWarTokenBuy', HeavenWarTokenBuy);

/** The page of the tower pass. */
export class HeavenWarToken extends sceneView('HeavenWarToken/HeavenWarToken') {
  override init(): void {
    onTap(this.x_goTower, () => goTo('tower'));
    onTap(this.x_quanMinBtn, () => serverAwards().open(true));
    // Init draws through the message handler, so the first drawing and later ones take the same
    // path.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HeavenWar_BUY, MsgCMD.HeavenWar_GET, MsgCMD.HeavenWar_ALL_GET);
    this.addMessage(MsgCMD.HeavenWar_ALL_GET_MSG);
    // Comes after the registrations, because a pass that is already known sends HeavenWar_GET
    // during this call. Otherwise the server is asked, if the feature is open.
    towerPass().doGetMsg();
  }
  /**
   * Takes no account of which message came: each of them redraws the whole page.
   */
  override recvMsg(): void {
    this.x_quanMinBtn.visible = serverAwards().showsEntrance();
    this.x_red.visible = serverAwards().redHandler();
    const needs = ({ levelId }: TowerPassRow) => T.XUYAOTONGGUAN + levelId + T.CENG;
    // `claimsAll` is not set here, unlike on the throne page; the service's request sends a single
    // row.
    showPassPage(this.page, {
      pass: towerPass().pass,
      rows: towerPass().getObjNowArr(),
      cell: HeavenWarTokenItem,
      heading: T.HEAVENWAR_FLOOR,
      // The number is joined to a text, so levelId 30 gives 30 followed by T.CENG.
      titleOf: ({ levelId }) => levelId + T.CENG,
      award: towerPass().publicAward,
      offer: () => getInstance('ViewControl').addSmallPanel(makeView('HeavenWarTokenBuy')),
      unreached: (row) => TipsControl.show(needs(row)),
    });
  }
}
registerView('HeavenWarToken', HeavenWarToken);
