/*
 * Shows the next step of an exclusive artifact, either its activation or the change from one level
 * to the next, and asks the service to take it when the button is tapped. The sign of the hero's
 * level picks the mode: activation below 0, enhancement from 0 on. The reply isn't handled here.
 * The service updates the hero and sends a message, on which the panel repaints for the following
 * step or closes.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { activation, exclusiveEvents } from './ExclusiveArtifactService.ts';
import { effectState, getBuildAddInfoArr, getBuildAddInfoArrByLv, reachedEffects } from './effects.ts';
import {
  attributesOf,
  ExclusiveArtifactAddItem,
  ExclusiveArtifactBuildBasicList,
  ExclusiveArtifactBuildList,
  playOnce,
  showArtifact,
  showEffects,
} from './show.ts';

const artifacts = () => getInstance('ExclusiveArtifactService');

/** Activates an exclusive artifact, and then enhances it for as long as the hero's stars allow. */
export class ExclusiveArtifactBuild extends smallPanel('ExclusiveArtifact/ExclusiveArtifactBuild', {
  isBackImg: false,
  isName: false,
})<HeroInfo> {
  override initData(hero: HeroInfo): void {
    const isActive = hero.getBelongEquipLv() >= 0;
    // Index into the paired texts below: 0 for activation, 1 for enhancement.
    const mode = isActive ? 1 : 0;
    this.x_title.text = T.ZHUANSHUSHENQI + (isActive ? T.QIANGHUA : T.JIHUO);
    this.x_attTitle.text = T.EXCLUSIVEARTIFACT_3[mode];
    this.x_effectTitle.text = T.EXCLUSIVEARTIFACT_4[mode];
    this.x_showTitle.text = T.EXCLUSIVEARTIFACT_8;
    this.x_btn.label = T.EXCLUSIVEARTIFACT_5[mode] ?? '';
    // Just one of the two groups is visible at a time. Both are set on each repaint, because the
    // panel stays open after an activation and then has to switch to the comparison.
    this.single.box.visible = this.x_addList.visible = !isActive;
    this.x_stepBox.visible = this.x_changeList.visible = isActive;
    if (isActive) this.#showEnhancement(hero);
    else this.#showActivation(hero);
    showSkeleton(this.x_mcBox, hero.getExclusiveArtifact()?.image ?? '');
    this.#showEffects(hero);
    this.x_costs.showCost(artifacts().nextStep(hero)?.cost);
    this.x_condition.text = artifacts().getCondition(hero);
    this.x_max.visible = artifacts().isOver(hero);
    this.x_btn.visible = !this.x_max.visible;
    this.x_red.visible = artifacts().redHandler(hero.heroId);
  }
  #showActivation(hero: HeroInfo): void {
    // The hero's own level is still negative here, so the artifact is drawn at level 0, with the
    // attributes of the first row.
    showArtifact(this.single, hero, 0);
    EuiUtil.setListData(this.x_addList, ExclusiveArtifactAddItem, attributesOf(artifacts().getLvConfig(hero)[0]));
  }
  #showEnhancement(hero: HeroInfo): void {
    const next = hero.getExclusiveArtifactNextLvInfo();
    showArtifact(this.before, hero, hero.getBelongEquipLv());
    // At the top there is no next row, so both sides show the current level.
    showArtifact(this.after, hero, next?.lv ?? hero.getBelongEquipLv());
    const changes = attributesOf(hero.getExclusiveArtifactNowLvInfo(), next);
    EuiUtil.setListData(this.x_changeList, ExclusiveArtifactBuildBasicList, changes);
  }
  /** The latest effect, or that of the activation; below it the next one or, when none is left, all earlier ones. */
  #showEffects(hero: HeroInfo): void {
    const all = getBuildAddInfoArr(hero);
    const next = getBuildAddInfoArrByLv(hero);
    const latest = reachedEffects(hero).at(-1) ?? all.find(({ lv }) => lv === 0);
    // Marks a copy, so the effect in `all` keeps its own state. That matters for the effect of
    // level 0, which is shown as reached even before activation.
    const first = latest ? [{ ...latest, type: effectState.reached }] : [];
    EuiUtil.setListData(this.x_effectList, ExclusiveArtifactBuildList, first);
    // With effects at 0, 5 and 10 and the latest at 5, the lower list holds just 10 if that is the
    // next one. Once 10 is the latest and none follows, it holds 0 and 5.
    showEffects(this, next ? [next] : all.filter(({ lv }) => lv !== latest?.lv));
  }

  override addViewHandler(): void {
    this.addMessage(...exclusiveEvents, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    const state = artifacts().isActivation(this.data);
    // At the top, or when stars are lacking, no further level can be bought, so a finished
    // enhancement makes the same call as the close button. Lacking materials don't count as the
    // end: the panel stays and shows the new cost. After an activation it repaints in any case.
    const isAtEnd = state === activation.topLevel || state === activation.levelLocked;
    if (cmd === MsgCMD.EXCLUSIVEARTIFACT_BUILD && isAtEnd) this.cost();
    else this.initData(this.data);
  }

  /**
   * The button needs no test of its own beyond the mode, since the service checks the step again
   * and tells the player what is missing.
   */
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_closeBtn) this.cost();
    else if (target === this.x_showBox) playOnce(this.x_mcBox, DBCMD.ENTRANCE);
    else if (target !== this.x_btn) return;
    else if (this.data.getBelongEquipLv() < 0) artifacts().getUnlock(this.data);
    else artifacts().getBuild(this.data);
  }
}
registerView('ExclusiveArtifactBuild', ExclusiveArtifactBuild);
