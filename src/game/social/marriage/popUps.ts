/*
 * Three small panels: a proposal, a divorce and a red packet. Each is filled when it opens and
 * hands its button's tap to the service, which checks and sends. They close at different moments:
 * the proposal once its request is sent, the divorce when MARRIAGE_INIT arrives, and the packet
 * before it asks.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import type { HeadUi } from '../../player/HeadUi.ts';
import { spouse } from './MarriageService.ts';
import type { MarriageWallInfoModel } from './MarriageWall.ts';
import type { FloatingPacket } from './WeddingPackets.ts';

interface Person {
  name: string;
  fashion: number;
  sexId: number;
  frameId?: number;
}

const marriage = () => getInstance('MarriageService');

/**
 * Notices and packets carry no head frame, so `frameId` may be undefined.
 */
function showPerson(nodes: { head: HeadUi; name: Label }, { name, fashion, sexId, frameId }: Person): void {
  nodes.head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
  nodes.name.text = name;
}

function player(): Person {
  const { petName: name, sexId, dressHeadFrame: frameId } = getInstance('UserDataModel');
  return { name, sexId, frameId, fashion: getInstance('LeadActorService').getFashionId() };
}

/** The proposal to the player who has published a notice. */
export class MarriagePanelUi extends smallPanel('Marriage/MarriagePanel')<MarriageWallInfoModel> {
  override initData(entry: MarriageWallInfoModel): void {
    showPerson(this.person1, player());
    showPerson(this.person2, { name: entry.petName, fashion: entry.dressFashion, sexId: entry.sexId });
    showCost(this.price, entry.award);
    this.x_text.text = entry.text;
    this.x_list.show(Table.get('marriedPacketConfig', entry.awardId)?.marriedAward);
    onTap(this.x_btn, () => {
      // True means sent, not married. If a check fails, the panel stays open; a later refusal
      // shows a tip and loads the wall again.
      if (marriage().marry(entry)) this.cost();
    });
  }
}
registerView('MarriagePanelUi', MarriagePanelUi);

/** The divorce and its terms. */
export class MarriageLeavePanelUi extends smallPanel('Marriage/MarriageLeavePanel') {
  override initData(): void {
    const partner = marriage().getModel();
    const { cost, hour } = marriage().getMyMarriageInfo();
    showPerson(this.person1, player());
    if (partner) showPerson(this.person2, partner);
    showCost(this.price, cost);
    this.x_rule.text = fillIn(T.MARRIAGE25, [hour]);
    onTap(this.x_btn, () => marriage().leave());
    // Picks the box at once instead of leaving both as they are until the timer runs.
    this.upDate();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MARRIAGE_INIT);
    TimeUtil.addTimer(this);
  }
  /** Some time after the wedding a divorce begins to cost, maybe while the player reads this. */
  upDate(): void {
    // The same two conditions as in `leave`: the time is over and the player was proposed to. A
    // proposer sees the free box however long he has been married.
    const hasToPay = marriage().getMyMarriageInfo().isCan && marriage().getMyType() === spouse.proposee;
    this.x_payBox.visible = hasToPay;
    this.x_free.visible = !hasToPay;
  }
  override recvMsg(): void {
    // Also closes the panel if the partner leaves first, because both ways of parting end in
    // MARRIAGE_INIT.
    this.cost();
  }
}
registerView('MarriageLeavePanelUi', MarriageLeavePanelUi);

/** A red packet, before it is taken. */
export class MarriageRpPanelUi extends smallPanel('Marriage/MarriageRpPanel')<FloatingPacket> {
  override initData({ info, index }: FloatingPacket): void {
    showPerson(this.person1, { name: info.petName, fashion: info.dressFashion, sexId: info.sexId });
    showPerson(this.person2, { name: info.byPetName, fashion: info.byDressFashion, sexId: info.bySexId });
    this.x_list.show(info.award);
    onTap(this.x_btn, () => {
      // Closes without waiting for the answer, so a second tap can't ask for the same packet.
      this.cost();
      // Has to pass on the same object that it was given: `subRedPack` finds the packet by
      // identity, and a copy would stay in its slot.
      marriage().awardRedPack(info, index);
    });
  }
}
registerView('MarriageRpPanelUi', MarriageRpPanelUi);
