/*
 * Shows the lead's figure, title, attributes, power, realm and main talisman set, and opens the
 * screens where these are changed. `init` draws what stays the same and then calls `#refresh`,
 * which reads everything else afresh from the services. Messages lead to the same `#refresh`, so
 * the view keeps no copy of the state. The control at the end answers whether the entry to this
 * view needs a red dot.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showLead, showRules } from '../showLead.ts';
import { ownSlots } from './ownSet.ts';
import { lineupKind } from './saves.ts';
import { showSlot } from './showSlot.ts';
import type { Slot } from './talismanSet.ts';

/**
 * Loads the main set before the pop-up opens. This drops unsaved changes and sets the service's
 * `type` back to the main line-up; otherwise `synchroSkill` would find the kind of whichever
 * line-up was loaded last when the pop-up closes.
 */
function chooseSkills(): void {
  getInstance('LeadActorService').getMsg();
  getInstance('ViewControl').addSmallPanel(makeView('LeadSkillPanel', lineupKind.main));
}

class LeadIconItem extends sceneItem('Lead/LeadIconItem')<Slot> {
  override dataChange(slot: Slot): void {
    showSlot(this, slot);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_icon) chooseSkills();
  }
}

/** The lead with his attributes and the talisman skills of the main line-up. */
export class LeadActorUi extends sceneView('Lead/LeadActor') {
  override init(): void {
    this.x_name.text = getInstance('UserDataModel').petName;
    this.x_attName1.text = T.LEAD_ATT1;
    this.x_attName2.text = T.LEAD_ATT2;
    showLead(this.x_heroBox);
    this.#refresh();
  }
  override addViewHandler(): void {
    // `msgCall` sends this after a saved main set has been taken up, so the slots here change
    // while the pop-up is still open.
    this.addMessage(MsgCMD.LEAD_GETMSG_SUCCESS);
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    this.addMessage(MsgCMD.RUSH_LEAD_RED);
    this.addMessage(MsgCMD.FASHION_RSH);
  }
  override recvMsg(...[event]: Received): void {
    // The worn fashion may have ended.
    if (event === MsgCMD.FASHION_RSH) showLead(this.x_heroBox);
    this.#refresh();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_skillBtn) chooseSkills();
    else if (target === this.x_explain) showRules(T.LEADING_LAB1);
    else if (target === this.x_realmBtn) getInstance('ViewControl').addPanel('LeadRealmControl');
  }

  #refresh(): void {
    const [lead, realm] = [getInstance('LeadActorService'), getInstance('LeadRealmService')];
    const titles = getInstance('LeadingTitleService');
    this.x_titleImg.skin = titles.getTitleImg(titles.getTitleId());
    // Must come before `getAttData` and `lead.power` are read: it recalculates the fields that
    // both rest on.
    lead.refreshPower();
    const { att1, att2 } = lead.getAttData();
    this.x_att1.text = att1;
    this.x_att2.text = att2;
    this.x_fntRunTime.rushFntHBox(this.x_power, digitalConversion(lead.power, true), FntCMD.POWER);
    this.x_red.visible = lead.getRedPoint();
    this.x_realm.text = realm.getConfig()?.realmName ?? '';
    this.x_realmRed.visible = realm.getRedPoint();
    // Takes the saved main set and not `dressSkill`, so talismans that are put on in the pop-up
    // don't appear here until they are saved.
    EuiUtil.setListData(this.x_list, LeadIconItem, ownSlots(lead.getCostSync()), false, false);
  }
}
registerView('LeadActorUi', LeadActorUi);

export class LeadActorControl extends BaseControl {
  constructor() {
    super('LeadActorUi');
  }
  /**
   * Joins the two conditions behind the view's own dots, `x_red` and `x_realmRed`, so the entry is
   * marked exactly when one of them would be.
   */
  override redHandler(): boolean {
    return getInstance('LeadActorService').getRedPoint() || getInstance('LeadRealmService').getRedPoint();
  }
}
register('LeadActorControl', LeadActorControl);
