/*
 * Lets the player choose which materials to feed a relic. The choice itself lives in the service:
 * the item buttons put units in or take them out there, and a message tells the items to renew
 * their counts and the panel its total. Changes to the stock rebuild the whole list. Closing the
 * panel sends a message that choosing is over, and a separate question covers relics that could
 * give a star.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { whileHeld } from '../../../ui/tools/hold.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { Question } from '../../common/Question.ts';
import { ArtifactInfo } from '../ArtifactInfo.ts';
import { expOf, heldOf, type Material } from '../service/RelicSlots.ts';
import { openTip, showMaterial, showName } from './tile.ts';

/** Ms between the units that a held button moves. */
const STEP = 150;

const relics = () => getInstance('ArtifactService');

class ArtifactSelectItem extends sceneItem('Artifact/ArtifactSelectItem')<Material> {
  /**
   * Bound once for the life of the item. The callbacks read `data` only when they run, so they act
   * on the material shown at that time, even if the item has been given another since.
   */
  constructor() {
    super();
    whileHeld(this.x_okBtn, () => relics().putIn(this.data), { every: STEP });
    whileHeld(this.x_noBtn, () => relics().delSelectByInfo(this.data), { every: STEP });
  }

  override dataChange(material: Material): void {
    // A relic is a single piece and shows no amount; other materials show how many are held.
    showMaterial(this.tile, material, material instanceof ArtifactInfo ? undefined : heldOf(material));
    showName(this.x_name, material);
    this.x_expLab.text = T.ARTIFACT_LAB12;
    this.x_exp.text = `+${expOf(material)}`;
    this.x_okBtn.label = T.FANGRU;
    this.x_noBtn.label = T.QUCHU;
    this.#rushBtnShow();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIFACT_SELECT_WON);
  }
  override recvMsg(): void {
    // The message does not say which material changed, so the item simply asks for its own count
    // again.
    this.#rushBtnShow();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.tile.icon) openTip(this.data);
  }

  #rushBtnShow(): void {
    const chosen = relics().getSelectNum(this.data);
    // With nothing chosen there is nothing to take out, so the button and the count vanish
    // together.
    this.x_noBtn.visible = this.x_num.visible = chosen > 0;
    this.x_num.text = `+${chosen}`;
  }
}

/** Where the player picks what his relic is fed. */
export class ArtifactSelectPanel extends smallPanel('Artifact/ArtifactSelectPanel') {
  override initData(): void {
    EuiUtil.setListData(this.x_list, ArtifactSelectItem, relics().getOkCostData());
    this.#showChosen();
  }
  override addViewHandler(): void {
    const { ARTIFACT_SELECT_WON, ARTIFACT_LOCK, ARTIFACT_GET_MSG, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(ARTIFACT_SELECT_WON, ARTIFACT_LOCK, ARTIFACT_GET_MSG, GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // A changed choice needs only the new total, because the items listen to the same message. A
    // lock, a gain or a new amount can alter which materials belong in the list, so it is built
    // again.
    if (cmd === MsgCMD.ARTIFACT_SELECT_WON) this.#showChosen();
    else this.initData();
  }
  #showChosen(): void {
    this.x_chosen.text = fillIn(T.RELIC_CHOSEN_EXP, [relics().getCostAllExp()]);
  }
  override removeViewHandler(): void {
    // Sent from the removal handler and not from the button, so that it does not depend on the way
    // the panel is closed.
    Message.send(MsgCMD.ARTIFACT_SELECT_OVER);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) this.cost();
  }
}
registerView('ArtifactSelectPanel', ArtifactSelectPanel);

/** Asks before a relic is fed one that could give it a star. */
export class ArtifactSignTip extends Question {
  constructor(material: ArtifactInfo) {
    super('DayCopy/DayCopyTip', {
      text: T.ARTIFACT_LAB4,
      // The second argument sets this call apart from the one the item buttons make: the player
      // has now agreed.
      yes: () => relics().putIn(material, true),
      dontAskAgain: {
        // The tick is kept in the service, not in the pop-up, and so outlasts it.
        get: () => relics().isTips,
        set(isOn) {
          relics().isTips = isOn;
        },
      },
    });
  }
}
registerView('ArtifactSignTip', ArtifactSignTip);
