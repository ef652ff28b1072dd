/*
 * Draws the marriage page, either with the partner or with an empty place. One method, `recvMsg`,
 * sets every node that depends on the partner from a single answer of the service, so the two
 * looks can't mix. It runs when the page opens, on MARRIAGE_INIT and at the zero point of the day.
 * Taps change nothing here: they open other views, and a wedding or divorce comes back as a
 * message.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { UserMarriageInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { openCoupleShop } from '../couple/MarriageEctypeShopService.ts';

const marriage = () => getInstance('MarriageService');

/** The couple, or the player beside an empty place. */
export class MarriageUi extends sceneView('Marriage/Marriage') {
  override init(): void {
    const { sexId, petName } = getInstance('UserDataModel');
    this.x_user1.setInfo(sexId, getInstance('LeadActorService').getFashionId());
    this.x_name1.text = petName;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MARRIAGE_INIT);
    // The text counts the days since the wedding, so it has to be drawn again when the day turns,
    // even if no message comes.
    TimeUtil.pushZeroPointFunction(this.recvMsg, this);
  }
  override recvMsg(): void {
    const partner = marriage().getModel();
    // Each redraw counts as a look at the page. `marriageListenerCall` sets the red point before
    // it sends MARRIAGE_INIT, so a wedding that happens while the page is open clears it here.
    marriage().lookedAt();
    for (const node of [this.x_user2, this.x_partnerArea, this.x_leaveBtn, this.x_dungeonBtn]) node.visible = !!partner;
    for (const node of [this.x_vacant, this.x_addBtn, this.x_wallBtn]) node.visible = !partner;
    this.x_heart.gray = !partner;
    this.x_name2.text = partner?.name ?? T.MARRIAGE1;
    this.x_state.text = partner ? togetherWords(partner) : T.MARRIAGE2;
    this.x_text.text = partner ? T.MARRIAGE5 : T.MARRIAGE4;
    if (partner) this.x_user2.setInfo(partner.sexId, partner.fashion);
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_addBtn || target === this.x_wallBtn) views.addSmallPanel(makeView('MarriageWallUi'));
    else if (target === this.x_leaveBtn) views.addSmallPanel(makeView('MarriageLeavePanelUi'));
    else if (target === this.x_helpBtn) views.addSmallPanel(makeView('PublicExplainPanel', T.MARRIAGE_HELP));
    else if (target === this.x_dungeonBtn) views.addPanel('MarriageEctypeControl');
    else if (target === this.x_shopBtn) openCoupleShop();
    else if (target === this.x_partnerArea) getInstance('FriendService').targetUser(marriage().getModel()?.userId ?? 0);
  }
}
registerView('MarriageUi', MarriageUi);

const togetherWords = ({ name }: UserMarriageInfo): string =>
  fillIn(T.MARRIAGE3, [name, TimeUtil.getDayByTime(marriage().married_time)]);
