/*
 * Shows a hero's exclusive artifact in a small panel and leads on to the panels that build or
 * reset it. `initData` paints everything from the hero, and each message that the panel listens
 * for runs it again, so nothing has to be patched piece by piece. Taps play an animation or open
 * another panel; no request is sent from here. Both openers test that the feature is open before
 * they look at the artifact's level.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { exclusiveEvents, isExclusiveOpen } from './ExclusiveArtifactService.ts';
import { getBuildAddInfoArr } from './effects.ts';
import { attributesOf, ExclusiveArtifactBasicList, playOnce, showArtifact, showEffects } from './show.ts';

const artifacts = () => getInstance('ExclusiveArtifactService');
const views = () => getInstance('ViewControl');

/** A hero's exclusive artifact. One that isn't active shows what activation would bring. */
export class ExclusiveArtifact extends smallPanel('ExclusiveArtifact/ExclusiveArtifact')<HeroInfo> {
  override initData(hero: HeroInfo): void {
    const lv = hero.getBelongEquipLv();
    // An inactive artifact has no current level row, so the first row of its quality supplies the
    // attributes and the score. Without an artifact the list is empty and this is undefined.
    const level = hero.getExclusiveArtifactNowLvInfo() ?? artifacts().getLvConfig(hero)[0];
    showArtifact({ icon: this.x_icon, glow: this.x_glow, name: this.x_name }, hero, lv);
    this.x_inactive.visible = lv < 0;
    this.x_heroName.text = hero.getName();
    this.x_score.text = getInstance('PowerUtil').getScore(level);
    const attributes = attributesOf(level, hero.getExclusiveArtifactNextLvInfo());
    EuiUtil.setListData(this.x_attList, ExclusiveArtifactBasicList, attributes);
    showSkeleton(this.x_mcBox, hero.getExclusiveArtifact()?.image ?? '');
    showEffects(this, getBuildAddInfoArr(hero));
    this.#showNextStep(hero);
  }
  #showNextStep(hero: HeroInfo): void {
    const isOver = artifacts().isOver(hero);
    // The order of these texts matters elsewhere too: the build panel picks entry 0 or 1 for its
    // button, and `openBuild` shows entry 2 at the top level.
    const [activate = '', enhance = '', topLevel = ''] = T.EXCLUSIVEARTIFACT_5;
    this.x_max.visible = isOver;
    this.x_costBox.visible = !isOver;
    this.x_costs.showCost(artifacts().nextStep(hero)?.cost);
    this.x_condition.text = artifacts().getCondition(hero);
    // The top level wins over the other two labels. Below it, a negative level means that
    // activation comes next.
    this.x_buildBtn.label = isOver ? topLevel : hero.getBelongEquipLv() < 0 ? activate : enhance;
    paintButton(this.x_buildBtn, isOver ? 'grey' : 'yellow');
    this.x_red.visible = artifacts().redHandler(hero.heroId);
  }
  override addViewHandler(): void {
    this.addMessage(...exclusiveEvents, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.initData(this.data);
  }

  override touchTapHandler({ target }: Touch): void {
    const hero = this.data;
    // Reset, build and explanation all need an artifact, so without one no tap gets past this
    // line.
    if (!hero.getExclusiveArtifact()) return;
    if (target === this.x_showBox) playOnce(this.x_mcBox, DBCMD.STAND);
    else if (target === this.x_resetBtn) openReset(hero);
    else if (target === this.x_buildBtn) openBuild(hero);
    else if (target === this.x_tipBtn) {
      views().addSmallPanel(makeView('PublicExplainPanel', artifacts().getShuoMingTipsTxt(hero)));
    }
  }
}
registerView('ExclusiveArtifact', ExclusiveArtifact);

function openReset(hero: HeroInfo): void {
  if (!isExclusiveOpen(true)) return;
  // Level 0 already counts as active and may be reset; just a negative level is turned away.
  if (hero.getBelongEquipLv() < 0) TipsControl.show(T.EXCLUSIVEARTIFACT_11);
  else views().addSmallPanel(makeView('ExclusiveArtifactRecover', hero));
}

function openBuild(hero: HeroInfo): void {
  if (!isExclusiveOpen(true)) return;
  if (artifacts().isOver(hero)) TipsControl.show(T.EXCLUSIVEARTIFACT_5[2]);
  else views().addSmallPanel(makeView('ExclusiveArtifactBuild', hero));
}
