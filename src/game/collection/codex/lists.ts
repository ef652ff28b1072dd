/*
 * Builds the two scrolling boards of the codex, heroes and skins, on one shared base view. A
 * subclass names the browsing state to use and turns a class number into groups of cards. The base
 * puts those groups on the board, counts the cards that aren't lacking and stores the ids on show,
 * in board order, in the browsing state. That state also carries the scroll position from one
 * opening to the next: it is written when the view is removed and read in `init`.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { SignFilter } from '../../common/choice.ts';
import { HeroConfig, type HeroRow, pictureAt, type SkinRow } from '../../hero/HeroConfig.ts';
import { bonusLines, bonusWords } from '../bonusLines.ts';
import { isSkinActive } from './AtlasSkinService.ts';
import { Board } from './Board.ts';
import type { Browsing } from './Browsing.ts';
import { type Card, type Group, HEADER_HEIGHT } from './boardPlaces.ts';
import { openHeroPage } from './controls.ts';

/**
 * The board of a codex, with its class filter and its shortcuts. The view keeps the chosen class as its `data`, because
 * it is a new one after a demonstration.
 */
abstract class CodexList extends sceneView('Atlas/AtlasMain')<number | undefined> {
  readonly #board = new Board(this.x_heroPanel);
  /**
   * Another class starts at the top, since the old scroll position belongs to a different list.
   */
  readonly #filter = new SignFilter(family(this, 'x_class'), () => this.#show(0));

  protected abstract get browsing(): Browsing;
  protected abstract groupsOf(classes: number): Group[];

  override init(left?: number): void {
    // The filter has to be set before `#show`, which reads the class from it.
    this.#filter.chosen = left ?? 0;
    this.#show(this.browsing.currVal);
    const { firstRedY } = this.#board;
    // Only a fresh opening jumps to the first red dot; a restored one has a class in `left`, and
    // class 0 counts as one too, hence the test for undefined. Going one header higher leaves room
    // above the card's row.
    if (left === undefined && firstRedY !== undefined) this.x_heroPanel.vScrollBar.value = firstRedY - HEADER_HEIGHT;

    this.supportBtnShow();
    getInstance('GongLueService').reopenIfLeft();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ATLAS_MSG, MsgCMD.RUSH_HERO_RED, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd]: Received): void {
    // The cards are redrawn where the player has scrolled to. The other two messages concern
    // nothing but the support button.
    if (cmd === MsgCMD.ATLAS_MSG) this.#show(this.x_heroPanel.vScrollBar.value);
    else this.supportBtnShow();
  }
  override removeViewHandler(): void {
    this.browsing.currVal = this.x_heroPanel.vScrollBar.value;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_battleBtn) getInstance('ViewControl').addPanel('HeroDmblControl');
    else if (target === this.x_recommendBtn) getInstance('GongLueService').showXsgl();
    else if (target === this.x_supportBtn && getInstance('PublicGame2Fun').supportIsShow(true)) {
      openView(ViewCMD.HEROSUPPORTPANEL);
    }
  }

  supportBtnShow(): void {
    const support = getInstance('PublicGame2Fun');
    this.x_supportBtn.visible = support.supportIsShow();
    this.x_supportBtnRed.visible = support.supportRedPoint();
  }

  #show(scrolled: number): void {
    // Renewed at each redraw, because `demonstrate` reads it from the open view when it leaves the
    // windows.
    this.data = this.#filter.chosen;
    const groups = this.groupsOf(this.data);
    const cards = groups.flatMap((group) => group.cards);
    // Cards that are lacking keep their place among the ids.
    this.browsing.ids = cards.map(({ id }) => id);
    // With eight cards, three of them with a text in `lack`, the numbers are 5 and 8.
    this.x_count.text = fillIn(T.CODEX_COUNT, [cards.filter(({ lack }) => !lack).length, cards.length]);
    this.#board.show(groups);
    // A scroll still in motion would carry the panel away from the new position. If the position
    // is already right, the motion may go on, as when a message redraws the board under the
    // player's finger.
    if (this.x_heroPanel.vScrollBar.value !== scrolled) this.x_heroPanel.stopScroll();
    this.x_heroPanel.vScrollBar.value = scrolled;
  }
}

/**
 * Stars and immortality are fixed, so a card looks the same whatever the player has made of the
 * hero.
 */
const plainCard = (base: string, quality: number): string =>
  pictureAt(base, { quality, stars: 0, isImmortal: false, isHalfImmortal: false });

function heroCard(hero: HeroRow): Card {
  const codex = getInstance('AtlasService');
  return {
    id: hero.id,
    name: hero.name,
    note: hero.heroType,
    hero,
    picture: plainCard(hero.cardIcon, hero.quality),
    lack: codex.isUnlock(hero.id) ? '' : T.CODEX_NOT_OWNED,
    isRed: codex.getStoryRed(hero.id),
    open: () => openHeroPage(hero.id),
  };
}

/**
 * The order of the groups on the board, from the top down.
 */
const QUALITIES = [5, 4, 3, 2, 1, 0];

export class AtlasUi extends CodexList {
  protected get browsing(): Browsing {
    return getInstance('AtlasService').browsing;
  }
  protected groupsOf(classes: number): Group[] {
    const codex = getInstance('AtlasService');
    return QUALITIES.map((quality) => ({ quality, cards: codex.getHeroByClasses(classes, quality).map(heroCard) }));
  }
}
registerView('AtlasUi', AtlasUi);

/**
 * A skin whose hero has no row gives an empty list, which `flatMap` in `groupsOf` drops, so it is
 * missing from the count as well.
 */
function skinCard({ id, name, heroId, card, quality }: SkinRow): Card | [] {
  const hero = HeroConfig.getByHeroId(heroId);
  if (!hero) return [];
  return {
    id,
    name,
    note: hero.name,
    hero,
    picture: plainCard(card, quality),
    isRed: false,
    lack: isSkinActive(id) ? '' : T.CODEX_SKIN_INACTIVE,
    open() {
      // The choice is stored before the panel is added: the call passes no id, and the page asks
      // the service for the skin.
      getInstance('AtlasSkinService').browsing.chosen = id;
      getInstance('ViewControl').addPanel('AtlasSkinDetailsControl');
    },
  };
}

function explainBonus(): void {
  const lines = bonusLines(getInstance('AtlasSkinService').getAtt()).map(bonusWords);
  const text = fillIn(T.CODEX_BONUS, [lines.join('\n') || T.ZANWU]);
  getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', text));
}

/** The grades of skins, the best first. Each has the header of a hero's quality, from 5 down to 1. */
const GRADES = [1, 2, 3, 4, 5];

export class AtlasSkinUi extends CodexList {
  constructor() {
    super();
    this.x_title.text = T.CODEX_SKINS;
    this.x_bonusBtn.visible = true;
    onTap(this.x_bonusBtn, explainBonus);
  }
  protected get browsing(): Browsing {
    return getInstance('AtlasSkinService').browsing;
  }
  protected groupsOf(classes: number): Group[] {
    const codex = getInstance('AtlasSkinService');
    // Grade 1 gets quality 6 - 1 = 5, grade 5 gets 1. The picture on each card still follows the
    // skin's own quality.
    return GRADES.map((grade) => ({
      quality: 6 - grade,
      cards: codex.getHeroByClasses(classes, grade).flatMap(skinCard),
    }));
  }
}
registerView('AtlasSkinUi', AtlasSkinUi);
