/** The battlefield's pop-ups: quick fights, what the chests hold, a new chapter, and the server-wide awards. */

import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showClaimButton } from '../../common/claimRow.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { ServerAward } from './ShuraBattlefieldService.ts';

const shura = () => getInstance('ShuraBattlefieldService');

/**
 * Shows the award of a quick fight and how many are left today. The first display and both
 * messages run through recvMsg, which reads everything from the service and so needs no arguments.
 */
export class ShuraBattlefieldFastFight extends smallPanel('ShuraBattlefield/ShuraBattlefieldFastFight') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SHURA_FAST_FIGHT);
    // Further stars raise the award of a quick fight.
    this.addMessage(MsgCMD.SHURA_FIGHT);
  }
  override recvMsg(): void {
    this.x_list.show(shura().fastAward, { merge: true });
    this.x_synum.text = shura().getSYnum();
  }
  override touchTapHandler({ target }: Touch): void {
    // Asks for one fight and changes nothing on view; award and count follow when the message
    // comes in.
    if (target === this.x_okBtn) shura().fastFight(1);
  }
}
registerView('ShuraBattlefieldFastFight', ShuraBattlefieldFastFight);

export class ShuraBattlefieldHuoDe extends smallPanel('ShuraBattlefield/ShuraBattlefieldHuoDe') {
  override initData(): void {
    // Reads the current chapter, not the one on view; the battlefield opens this preview only when
    // the two are the same.
    const chests = shura().chestsOf(shura().currChapter);
    for (const [i, list] of family(this, 'x_list').entries()) {
      const chest = chests[i];
      list.show(chest?.award, { merge: true });
      // Without a chest the label is left as it is, and the list is given undefined.
      if (chest) family(this, 'x_lab')[i]!.text = T.DADAO + chest.chapterStar + T.XING;
    }
  }
  /** Closing it announces the next chapter, where the player may move on to that. */
  override cost(): void {
    // The panel closes first, so the announcement is added after it has gone.
    super.cost();
    const { currChapter, selectChapter } = shura();
    // Nothing is announced if the player has an earlier chapter selected, or if the service
    // doesn't yet let him move on.
    if (currChapter !== selectChapter || !shura().nextRed(selectChapter)) return;
    getInstance('ViewControl').addSmallPanel(makeView('ShuraBattlefieldNewChapt'));
  }
}
registerView('ShuraBattlefieldHuoDe', ShuraBattlefieldHuoDe);

export class ShuraBattlefieldNewChapt extends smallPanel('ShuraBattlefield/ShuraBattlefieldNewChapt') {
  override initData(): void {
    // The current chapter is still the finished one at this point, hence the + 1: chapter 2 gives
    // "d3z".
    const chapter = `d${shura().currChapter + 1}z`;
    this.x_sview1.rushFntHBox(this.x_sBox1, chapter, FntCMD.DISCOUNT, FntCMD.MIDDLE, FntCMD.CENTER);
  }
}
registerView('ShuraBattlefieldNewChapt', ShuraBattlefieldNewChapt);

/**
 * One server-wide goal: the player who reached it first, if there is one, and the claim button.
 * Both are looked up in the service by the config row.
 */
class ShuraBattlefieldBonusList extends sceneItem('ShuraBattlefield/ShuraBattlefieldBonusList')<ServerAward> {
  override dataChange(row: ServerAward): void {
    const first = shura().firstAt(row);
    this.x_lab0.text = fillIn(T.SHURA_SERVER_GOAL, [row.starNum]);
    // Head and name give way to x_lab1 as long as nobody has reached the goal, so a row that is
    // reused for another goal has to set all three.
    this.x_head0RunTime.visible = this.x_name.visible = first !== undefined;
    this.x_lab1.visible = !first;
    if (first) {
      const { fashion, sex, frameId, userId } = first;
      const head = getInstance('LeadActorService').getHeadImage(fashion, sex);
      // Runs only on a tap on the head, not while the row is drawn.
      const look = () => getInstance('FriendService').targetUser(userId);
      this.x_head0RunTime.initHead(head, frameId, true, this, look);
      this.x_name.text = nameWithServer(first);
    }
    this.x_propRT.show(row.fullServiceAward);
    showClaimButton(this.claim, { state: shura().serAwardState(row), claim: () => shura().claimSerAward(row) });
  }
}

/**
 * Opens with what the service already knows and then asks for the rest. The answer arrives as
 * SHURA_SER_AWARDINFO and redraws the list.
 */
export class ShuraBattlefieldBonus extends smallPanel('ShuraBattlefield/ShuraBattlefieldBonus') {
  override initData(): void {
    untilTold(() => shura().awardsTold.isKnown, this.x_list);
    this.#show();
    shura().getaward();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SHURA_SER_AWARDINFO);
    this.addMessage(MsgCMD.SHURA_SER_AWARD);
  }
  override recvMsg(...[event]: [number, ...unknown[]]): void {
    this.#show();
    // Scrolls only after the list has been filled, and only for the information itself. After a
    // claim the list stays where the player has scrolled to.
    if (event === MsgCMD.SHURA_SER_AWARDINFO) this.x_list.scrollTo(shura().getFullSuoYin());
  }
  #show(): void {
    EuiUtil.setListData(this.x_list, ShuraBattlefieldBonusList, Table.getAll('shuraFullAwardConfig'));
  }
}
registerView('ShuraBattlefieldBonus', ShuraBattlefieldBonus);
