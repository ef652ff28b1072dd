/*
 * Shows the outcome of an enhancement and leads the player through a reset. The reset takes two
 * pop-ups: the first lists returns and costs and opens a question, and only the question's
 * confirming button calls the service. The first stays open beneath it and closes when the message
 * of a finished reset arrives. All of them are opened with the hero and read his level from him,
 * so the success pop-up must be shown after the level has risen.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Tools } from '../../../ui/Tools.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { costItems } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { resetCost } from './ExclusiveArtifactService.ts';
import { newEffects } from './effects.ts';
import { attributesOf, ExclusiveArtifactBuildBasicList, showArtifact, showEffects } from './show.ts';

const artifacts = () => getInstance('ExclusiveArtifactService');

/** An enhancement has brought a new effect. */
export class ExclusiveArtifactSuccess extends smallPanel('ExclusiveArtifact/ExclusiveArtifactSuccess')<HeroInfo> {
  override initData(hero: HeroInfo): void {
    const lv = hero.getBelongEquipLv();
    // The row of the level before, looked up by its number and not by its place. For level 3 it is
    // row 2, and the two pictures read +2 and +3. If there is no such row, the level shown is 0
    // and the list of changes is empty.
    const before = artifacts()
      .getLvConfig(hero)
      .find((row) => row.lv === lv - 1);
    showArtifact(this.before, hero, before?.lv ?? 0);
    showArtifact(this.after, hero, lv);
    const changes = attributesOf(before, hero.getExclusiveArtifactNowLvInfo());
    EuiUtil.setListData(this.x_list, ExclusiveArtifactBuildBasicList, changes);
    this.x_effectTitle.text = T.EXCLUSIVEARTIFACT_13;
    showEffects(this, newEffects(hero));
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('ExclusiveArtifactSuccess', ExclusiveArtifactSuccess);

/** What a reset gives back, and what it costs. */
export class ExclusiveArtifactRecover extends smallPanel('ExclusiveArtifact/ExclusiveArtifactRecover')<HeroInfo> {
  override initData(hero: HeroInfo): void {
    showArtifact(this.artifact, hero, hero.getBelongEquipLv());
    // The award names the activation and each level separately, such as 20, 10, 15, 20, 25 and 30
    // of one item for level 5, hence the wish to merge them.
    this.x_returns.show(artifacts().getRecoverAward(hero), { merge: true });
    this.x_costs.showCost(resetCost());
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EXCLUSIVEARTIFACT_RECOVER);
  }
  /**
   * Only one message is subscribed to, so its arrival alone is enough to close.
   */
  override recvMsg(): void {
    this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    // The service has the last word on whether a reset may go ahead, and the question is not
    // opened when it refuses.
    if (target !== this.x_btn || !artifacts().isRecover(true)) return;
    getInstance('ViewControl').addSmallPanel(makeView('ExclusiveArtifactTip', this.data));
  }
}
registerView('ExclusiveArtifactRecover', ExclusiveArtifactRecover);

/** The last question before a reset. */
export class ExclusiveArtifactTip extends smallPanel('ExclusiveArtifact/ExclusiveArtifactTip')<HeroInfo> {
  override initData(): void {
    // Nothing else calls #showCost, so the texts and the amount held depend on this callback.
    followHoldings(this, () => this.#showCost());
  }
  #showCost(): void {
    // The question has room for one item, so only the first of the cost is shown. Without any, the
    // name, the amounts and both icons are left empty.
    const [item] = costItems(resetCost());
    this.x_ask.text = item ? T.EXCLUSIVEARTIFACT_2 + item.name : '';
    this.x_askEnd.text = (item?.num ?? '') + T.EXCLUSIVEARTIFACT_12;
    this.x_held.text = item ? `${T.EXCLUSIVEARTIFACT_7}${item.name}：` : '';
    this.x_heldNum.text = item ? Tools.digitalConversion(item.myNum) : '';
    this.x_costIcon.skin = this.x_heldIcon.skin = item?.smallIcon ?? '';
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) artifacts().getRecover(this.data);
    // Either button closes the question. Confirming sends the request first, while the hero is
    // still at hand in `data`.
    if (target === this.x_okBtn || target === this.x_noBtn) this.cost();
  }
}
registerView('ExclusiveArtifactTip', ExclusiveArtifactTip);
