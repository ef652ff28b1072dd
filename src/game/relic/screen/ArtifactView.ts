/*
 * Runs the relics' screen: it shows the selected hero's relic and one of four pages, and passes
 * taps on to `ArtifactService`. Apart from the relic last drawn it keeps no state; the selected
 * hero, the chosen materials and the page live in the services and the control. A tap changes
 * those, a message follows, and `recvMsg` draws everything again from them. The drawing of the
 * pages themselves is left to `pages.ts`.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { flySparks } from '../../../ui/tools/celebrate.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { ArtifactInfo } from '../ArtifactInfo.ts';
import { ArtifactViewControl, type Page } from '../controls.ts';
import { ArtifactHeroList, selectHero } from './cells.ts';
import { showClassView, showInfoView, showOwnStars, showSatrView, showUpLvView } from './pages.ts';

/**
 * Any of these redraws the whole screen. Something that changes what is shown without sending one
 * of them would leave the old picture standing.
 */
const redrawnBy = [
  MsgCMD.EQUIP_HEROSEL,
  MsgCMD.ARTIFACT_GET_MSG,
  MsgCMD.ARTIFACT_DRESS_MSG,
  MsgCMD.ARTIFACT_REMOVE_MSG,
  MsgCMD.ARTIFACT_SELECT_OVER,
  MsgCMD.ARTIFACT_LOCK,
  MsgCMD.GOOD_NUM_REFRESH,
];

/** The middle of a relic's figure, seen from its foot. */
const MIDDLE = { x: 0, y: -100 } as const;

const relics = () => getInstance('ArtifactService');
const lineUp = (): HeroInfo[] => getInstance('HeroService').getBattleHeroInfo(true);
const selectedId = (): number => getInstance('HeroService').getSelectHeroId();

/** The relics of the line-up's heroes. */
export class ArtifactView extends sceneView('Artifact/ArtifactView') {
  #relic: ArtifactInfo | undefined;

  override init(): void {
    const heroes = lineUp();
    const [first] = heroes;
    // A selected hero outside the line-up is replaced by its first hero, as the list could not
    // mark the other one. An empty line-up selects nobody.
    if (first && !heroes.some(({ heroId }) => heroId === selectedId())) selectHero(first);
    EuiUtil.setListData(this.x_heroList, ArtifactHeroList, heroes);
    // The bars start empty, so the first drawing of the level page lets them grow from zero.
    this.x_lvBar.width = this.x_nextBar.width = 0;
    relics().dropUnfitMaterials();
    this.#showPublicView();
  }
  override addViewHandler(): void {
    this.addMessage(...redrawnBy);
  }
  override recvMsg(...[cmd, data]: Received): void {
    // Gained levels are read from this one message; with the others the bar moves without extra
    // rounds.
    const upLv = cmd === MsgCMD.ARTIFACT_GET_MSG ? (data?.upLv ?? 0) : 0;
    if (upLv) flySparks(this.x_frontEffect, MIDDLE);
    this.#showPublicView(upLv);
  }

  // ---- drawing

  #showPublicView(upLv = 0): void {
    const relic = lineUp().length ? relics().getArtifactData() : undefined;
    // Compared by identity. Another relic, also through a change of hero, clears the chosen
    // materials, while a redraw of the same one keeps them. This has to happen before the page is
    // drawn, since the level page reads the slots.
    if (relic !== this.#relic) relics().removeSelectCost();
    this.#relic = relic;
    this.#showRelic(relic);
    getInstance('PanelControl').setTabBtnVis(relic !== undefined);

    // Without a relic there is nothing to train, so the information page is shown whatever page
    // the control names.
    const page = relic && this.control instanceof ArtifactViewControl ? this.control.page : 'information';
    const boxes = { information: this.x_infoBox, level: this.x_lvBox, star: this.x_starBox, class: this.x_classBox };
    // `satisfies` makes the compiler demand a box for every `Page`, so a new page cannot be
    // forgotten here.
    for (const box of Object.values(boxes satisfies Record<Page, Node>)) box.visible = box === boxes[page];
    if (!relic || page === 'information') showInfoView(this, relic);
    else if (page === 'level') showUpLvView(this, relic, upLv);
    else if (page === 'star') showSatrView(this, relic);
    else showClassView(this, relic);
  }
  #showRelic(relic: ArtifactInfo | undefined): void {
    for (const node of [this.x_nameBox, this.x_artifactImg, this.x_changeBtn, this.x_removeBtn]) node.visible = !!relic;
    // With an empty line-up there is no hero to give a relic to, so the invitation is hidden too.
    this.x_addImg.visible = !relic && lineUp().length > 0;
    this.x_addRed.visible = relics().getRedPoint(selectedId());
    showSkeleton(this.x_artifactBox, relic?.getImage() ?? '');
    showSkeleton(this.x_effect1, relic ? 'Artifact/shengwu1.sk' : '');
    showSkeleton(this.x_effect2, relic ? 'Artifact/shengwu2.sk' : '');
    this.x_name.text = relic?.getNameAndLv() ?? '';
    this.x_name.color = Contents.nameColour(relic?.getQuailty() ?? 0, 1);
    showOwnStars(this.x_infoStars, relic?.getStarLv() ?? 0);
    this.x_fntRunTime.rushFntHBox(this.x_power, `z${Tools.digitalConversion(relic?.getPower(), true)}`, FntCMD.POWER);
  }

  // ---- taps

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_tabBtn1) this.#turn(-1);
    else if (target === this.x_tabBtn2) this.#turn(1);
    else if (target === this.x_addImg || target === this.x_changeBtn) {
      // Id 0 stands for a hero who wears nothing yet.
      getInstance('ViewControl').addSmallPanel(makeView('ArtifactChangePanel', this.#relic?.id ?? 0));
    } else if (this.#relic) this.#relicTapped(target, this.#relic);
  }
  /**
   * Called only with a relic on show. The level button does two jobs: with materials chosen it
   * feeds them, otherwise it fills the slots, and `showUpLvView` labels it to match.
   */
  #relicTapped(target: Node, relic: ArtifactInfo): void {
    if (target === this.x_removeBtn) relics().removeArtifact(selectedId());
    else if (target === this.x_artifactImg) openTip(relic, 2);
    else if (target === this.x_talentTips) openTip(relic, 1, relic.getClassTalent().talentId);
    else if (target === this.x_autoBtn) relics().addAutoLvPanel(relic);
    else if (target === this.x_starBtn) relics().handleSatr(relic, selectedId());
    else if (target === this.x_classBtn) relics().classLvUp(relic, selectedId());
    else if (target !== this.x_lvBtn) return;
    else if (relics().getCostLength()) relics().artifactUpLv(relic);
    else relics().fillSlots(relic);
  }
  #turn(by: 1 | -1): void {
    const heroes = lineUp();
    // Wraps round at both ends. With five heroes, 4 + 1 gives 0, and 0 - 1 gives -1, which `at`
    // reads as the last. An empty line-up yields undefined.
    const next = heroes.at((heroes.findIndex(({ heroId }) => heroId === selectedId()) + by) % heroes.length);
    if (next) selectHero(next);
  }
}
registerView('ArtifactView', ArtifactView);

function openTip({ id }: ArtifactInfo, type: 1 | 2, talentId = 0): void {
  getInstance('ViewControl').addSmallPanel(
    makeView('ArtifactTips', { artifactId: id, isConfig: false, type, talentId }),
  );
}
