/*
 * Shows the player's heroes as cards with affinity levels and red dots, above a summary of the
 * total level. The numbers come from `FavorabilityService`; the view keeps no state and rebuilds
 * the list and texts in `recvMsg` on opening and on each of its two messages. Tapping a card opens
 * the gift panel with that hero as its data.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { bonusLines, bonusWords } from '../../../game/collection/bonusLines.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { FavorabilityHeroItemBaseItem } from '../../cells.ts';
import { AFFINITY_FEATURE, stages, totalRow } from './levels.ts';

const affinity = () => getInstance2('FavorabilityService');
const views = () => getInstance('ViewControl');

class FavorabilityHeroItem extends FavorabilityHeroItemBaseItem<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    this.x_icon.skin = hero.getCard(false);
    this.x_name.text = hero.getName();
    this.x_battle.visible = hero.getIsBattle();
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, String(affinity().levelOf(hero)), FntCMD.DISCOUNT);
    this.x_red.visible = affinity().getRedByHero(hero);
    onTap(this.x_icon, () => views().addPanel('FavorabilityGiveControl', hero));
  }
}

/** The heroes with their affinity levels, and the total level. */
export class FavorabilityUi extends sceneView('Game2/Favorability/FavorabilityUi') {
  override init(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    // The service sends this after login data, gifts and claims.
    this.addMessage(MsgCMD.FAVORABILITY_RED);
    // Heroes' dots also depend on the gifts in the bag, which can change without any affinity
    // message.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const { totalLv } = affinity();
    // A total level below the first row has no row, so the bonuses are empty and `T.ZANWU` is
    // shown.
    const bonuses = bonusLines(totalRow(totalLv) ?? {}).map(bonusWords);
    // Takes the first higher stage, so the configured stages must be in rising order. With stages
    // at 5 and 10, a total level of 5 yields 10.
    const next = stages().find(({ lv }) => lv > totalLv);
    this.x_baseList.setData(affinity().getHero(), FavorabilityHeroItem);
    this.x_fntRunTime.rushFntHBox(this.x_fnt, String(totalLv), FntCMD.DISCOUNT);
    this.x_lab2.text = bonuses.join('  ') || T.ZANWU;
    this.x_lab4.text = next ? fillIn(T.FAVOR_NEXT_STAGE, [next.lv, next.intro]) : T.FAVOR_ALL_STAGES;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_explain) views().addSmallPanel(makeView('PublicExplainPanel', T.FAVORABILITY1));
    else if (target === this.x_allHaoGan) views().addSmallPanel(makeView('FavorabilityAttribute'));
  }
}
registerView('FavorabilityUi', FavorabilityUi);

export class FavorabilityControl extends BaseControl<FavorabilityUi> {
  constructor() {
    super('FavorabilityUi', AFFINITY_FEATURE);
  }
  override redHandler(): boolean {
    return affinity().favorabilityAllRed();
  }
}
register('FavorabilityControl', FavorabilityControl);
