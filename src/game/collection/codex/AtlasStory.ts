/*
 * Shows a hero's story, figure and award in two forms: one follows the codex's own place, the
 * other the heroes whom the player owns. Both run the same refresh, which reads its hero and skin
 * through getters that the second form overrides. Opening the view and each accepted arrow step
 * refresh everything, while news of unlocks and claims redraws only the claim button, so scroll
 * and zoom stay as they are. The full-screen viewer hands its pose back by message.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { loader } from '../../../engine/Loader.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { HeroConfig, type HeroRow, type SkinRow } from '../../hero/HeroConfig.ts';
import { Voice } from '../../hero/Voice.ts';
import { codexEntryOf } from './AtlasService.ts';
import { Browsing } from './Browsing.ts';
import { showFigure, starIconOf } from './figure.ts';
import { Posing } from './Posing.ts';
import { KNOB } from './zoom.ts';

const codex = () => getInstance('AtlasService');

/** A hero of the codex with his story and its award. */
export class AtlasStory extends sceneView('Atlas/AtlasStory') {
  /**
   * Posing registers on the scene's nodes at once. That works because fields are set only after
   * the scene's constructor has run.
   */
  readonly #posing = new Posing(this);
  readonly #voice = new Voice();
  /** The path of the story that is to be shown. */
  #story = '';

  constructor() {
    super();
    this.x_lab0.height = undefined;
    this.x_story.vScrollBar.on('change', this.#showMarks, this);
  }

  protected get browsing(): Browsing {
    return codex().browsing;
  }
  protected get skin(): SkinRow | null {
    return null;
  }
  get #hero(): HeroRow | null {
    return HeroConfig.getByHeroId(this.browsing.chosen);
  }

  override init(): void {
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ATLAS_RSH, MsgCMD.ATLAS_MSG, MsgCMD.ATLAS_STORY_COST);
  }
  /**
   * The pose comes from the viewer as it closes. The other two messages may arrive while the
   * player reads, so they leave the text alone.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.ATLAS_STORY_COST) this.#posing.pose = data;
    else this.#showClaim();
  }
  override removeViewHandler(): void {
    this.#voice.stop();
  }

  override touchTapHandler({ target }: Touch): void {
    // A locked hero's button can be tapped too: receive then shows a tip and sends nothing.
    if (target === this.x_claimBtn) codex().receive(this.browsing.chosen);
    else if (target === this.x_play) codex().fight(this.browsing.chosen);
    else if (target === this.x_atlasScaleyincang) this.#openViewer();
    else if (target === this.x_leftBtn && this.browsing.step(-1)) this.refresh();
    else if (target === this.x_rightBtn && this.browsing.step(1)) this.refresh();
  }

  protected refresh(): void {
    const hero = this.#hero;
    const entry = codexEntryOf(this.browsing.chosen);
    // Without a hero or an entry the scene keeps what it showed before.
    if (!hero || !entry) return;
    Object.assign(this.x_name, { text: spaced(hero.name), color: Contents.nameColour(hero.quality, 1) });
    this.x_starIcon.skin = starIconOf(hero.id);
    this.x_play.visible = entry.isBattle === 1;
    this.x_leftBtn.visible = this.x_rightBtn.visible = this.browsing.ids.length > 0;
    this.x_list.show(entry.award, { merge: true });
    this.#showClaim();
    this.#loadStory(entry.text);
    this.#posing.heroScale(KNOB.middle);
    showFigure(this.x_figure, this.x_jianYing, (this.skin ?? hero).imageAction);
    this.#voice.play(hero.gainSound, this.skin);
    // Which tabs the window has depends on the hero.
    getInstance('PanelControl').refreshShow();
  }

  #showClaim(): void {
    const heroId = this.browsing.chosen;
    const isUnlocked = codex().isUnlock(heroId);
    // A hero who isn't owned still gets a button, grey and with other words; only a paid award
    // replaces it with the received mark.
    this.x_received.visible = codex().isReceice(heroId);
    this.x_claimBtn.visible = !this.x_received.visible;
    this.x_claimBtn.label = isUnlocked ? T.CODEX_CLAIM : T.CODEX_NOT_OWNED;
    paintButton(this.x_claimBtn, isUnlocked ? 'yellow' : 'grey');
    this.x_claimRed.visible = codex().getStoryRed(heroId);
  }

  #loadStory(path: string): void {
    this.#story = path;
    this.showTxt();
    // If the player moves from story A to story B before A has loaded, A is no longer wanted. Its
    // late arrival would otherwise run showTxt and throw B back to its top.
    const isWanted = () => path === this.#story && !this.destroyed;
    if (path) loader.load(path, { isWanted, done: () => isWanted() && this.showTxt() });
  }
  showTxt(): void {
    if (this.destroyed) return;
    this.x_lab0.text = loader.get<string>(this.#story)?.trimEnd();
    this.x_story.stopScroll();
    this.x_story.vScrollBar.value = 0;
    // Called directly because a new text can change max while value was 0 already.
    this.#showMarks();
  }
  /** Marks tell that there is more to read above, or below. */
  #showMarks(): void {
    // With max 300, value 0 shows only x_btn1, 120 shows both marks and 300 only x_btn2. A text
    // that fits has max 0 and shows neither.
    const { value, max } = this.x_story.vScrollBar;
    this.x_btn2.visible = max > 0 && value > 0;
    this.x_btn1.visible = max > 0 && value < max;
  }

  #openViewer(): void {
    const look = this.skin ?? this.#hero;
    if (!look) return;
    // Whether zoom is allowed is up to the hero, even when the figure is that of a skin.
    const viewed = { figure: look.imageAction, canZoom: this.#hero?.imgActionScale === 1, pose: this.#posing.pose };
    getInstance('ViewControl').addSmallPanel(makeView('AtlasStorySamll', viewed));
  }
}
registerView('AtlasStory', AtlasStory);

/** The story among the screens of an owned hero: he wears his skin, and the arrows go through the player's heroes. */
export class OwnHeroStory extends AtlasStory {
  /**
   * A place of its own, so that these arrows don't move the codex's. It is set after the base
   * constructor returns, so that constructor must not read browsing.
   */
  readonly #browsing = new Browsing();

  protected override get browsing(): Browsing {
    return this.#browsing;
  }
  protected override get skin(): SkinRow | null {
    return getInstance('HeroService').getHeroDataById1(this.#browsing.chosen)?.skinConfig ?? null;
  }

  override init(): void {
    const heroes = getInstance('HeroService');
    const owned = heroes.getHeroByClasses(heroes.selectClass).map(({ heroId }) => heroId);
    this.#browsing.ids = owned.filter((heroId) => codexEntryOf(heroId));
    this.#browsing.chosen = heroes.getSelectHeroId();
    // Comes last, because it refreshes at once and needs both ids and chosen.
    super.init();
  }
  protected override refresh(): void {
    // Must come before the base refresh, which ends by refreshing the window's tabs:
    // OwnHeroStoryControl judges its tab by the selected hero.
    getInstance('HeroService').setSelectHeroId(this.#browsing.chosen);
    super.refresh();
  }
}
registerView('OwnHeroStory', OwnHeroStory);
