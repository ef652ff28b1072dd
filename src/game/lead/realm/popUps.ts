/*
 * Holds two pop-ups of the realm's screen: the attributes that the current realm gives, and the
 * comparison after a breakthrough. Both take their texts from `LeadRealmService` when they are
 * filled. The second also shows the pass's awards, or leaves their box out, which is settled in
 * the constructor.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Sound } from '../../../ui/Sound.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { cutOut } from '../../../ui/tools/cutOut.ts';
import { DESIGN } from '../../../ui/views/BaseView.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showPassBlocks } from './passBlocks.ts';

/** What the realm adds to the lead. */
export class LeadRealmAttPanel extends smallPanel('LeadRealm/LeadRealmAttPanel') {
  override initData(): void {
    const { att1, att2 } = getInstance('LeadRealmService').getAttData();
    this.x_title.text = spaced(T.SHUXINGJIACHENG);
    this.x_leftName.text = T.LEAD_ATT1;
    this.x_rightName.text = T.LEAD_ATT2;
    this.x_leftAtt.text = att1;
    this.x_rightAtt.text = att2;
  }
}
registerView('LeadRealmAttPanel', LeadRealmAttPanel);

/** The realm before and after a breakthrough, and the awards of the realm pass for the new one. */
export class LeadRealmBreakPanel extends smallPanel('LeadRealm/LeadRealmBreakPanel') {
  constructor() {
    super();
    // The service has the new level by now, so the blocks belong to the realm just reached. They
    // are missing if the pass has no row for it.
    if (!showPassBlocks(this)) this.#leaveOutPass();
  }
  override initData(): void {
    // After a step from realm 3 to 4, the old values come from the row of level 3 and the new ones
    // from that of level 4.
    const { att, oldAtt, name, oldName } = getInstance('LeadRealmService').getBreakAtt();
    this.x_LeadLab.text = T.JINGJIEJINGLI;
    this.x_againBtn.label = T.QIANGWANGLINGQU;
    this.x_attName.text = T.LEAD_REALM2;
    this.x_oldAtt.text = oldAtt;
    this.x_newAtt.text = att;
    this.x_oldName.text = oldName;
    this.x_newName.text = name;
    celebrate(this, this.x_paper, { x: DESIGN.width / 2, y: this.x_paper.y });
    Sound.playEffect('addItemInventory.mp3');
  }
  #leaveOutPass(): void {
    const { y, height } = this.x_passBox;
    this.x_passBox.visible = false;
    // A box at y 300 with a height of 200 passes on its lower edge, 500, and the 200.
    cutOut(this, y + height, height);
  }
  override touchTapHandler({ target }: Touch): void {
    // The icons in the blocks take no taps themselves, so a tap on one arrives here with its block
    // as the target.
    if (target !== this.x_order1 && target !== this.x_order2 && target !== this.x_againBtn) return;
    this.cost();
    getInstance('JingJieOrderService').jjOrderJump();
  }
}
registerView('LeadRealmBreakPanel', LeadRealmBreakPanel);
