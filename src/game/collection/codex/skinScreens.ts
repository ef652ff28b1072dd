/*
 * Shows one skin of the codex on two pages that differ in the figure they draw. Both ask the
 * service for the chosen skin at each `init`, so a step to the neighbour moves the shared choice
 * and runs `init` again on the same view. The base page fills in texts, bonuses, figure and voice;
 * its subclass replaces the path of the figure.
 */
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import type { Change } from '../../common/attributeChange.ts';
import { costItems } from '../../common/cost.ts';
import { HeroConfig, type SkinRow, skinValues } from '../../hero/HeroConfig.ts';
import { Voice } from '../../hero/Voice.ts';
import { bonusLines, bonusWords } from '../bonusLines.ts';
import { isSkinActive } from './AtlasSkinService.ts';
import { showFigure } from './figure.ts';

const codex = () => getInstance('AtlasSkinService');
/**
 * Null if the chosen id has no row; the callers then leave everything as it is.
 */
const chosenSkin = (): SkinRow | null => Table.get('heroSkinConfig', codex().skinId);

/** What a skin adds to its hero. Some skins have percentages in the columns that are for plain numbers. */
const ownBonus = (skin: SkinRow): Change[] =>
  bonusLines(skin).map((line) => (skin.valueType === skinValues.flat ? line : { ...line, unit: '%' }));

/**
 * Plates are filled by position: with two lines and four plates, the last two are hidden.
 */
function showBonuses(plates: readonly Node[], lines: readonly Change[]): void {
  for (const [i, plate] of plates.entries()) {
    // The order of a plate's children matters: the first takes the icon, the second the text.
    const [line, [sign, label]] = [lines[i], plate.children];
    plate.visible = line !== undefined;
    if (!line || !sign || !label) continue;
    Object.assign(sign, { skin: line.icon });
    Object.assign(label, { text: bonusWords(line) });
  }
}

/** A skin of the codex, with what it adds to its hero and to all heroes. */
export class AtlasSkinDetails extends sceneView('AtlasSkin/AtlasSkinDetails') {
  readonly #voice = new Voice();

  protected figureOf(skin: SkinRow): string {
    return skin.imageAction;
  }

  /**
   * Runs again on the same nodes after each step, so whatever depends on the skin has to be set in
   * both cases, not just when it is present.
   */
  override init(): void {
    const skin = chosenSkin();
    if (!skin) return;
    const [entry] = Table.findArrByObj('skinHandbookConfig', { skinId: skin.id });
    Object.assign(this.x_name, { text: spaced(skin.name), color: Contents.nameColour(skin.quality, 1) });
    this.x_hero.text = fillIn(T.CODEX_SKIN_OF, [HeroConfig.getByHeroId(skin.heroId)?.name ?? '']);
    this.x_state.text = isSkinActive(skin.id) ? T.CODEX_SKIN_ACTIVE : T.CODEX_SKIN_INACTIVE;
    // Only the first item of the cost is named as the source.
    const [item] = costItems(skin.cost);
    this.x_source.text = item ? fillIn(T.CODEX_SKIN_SOURCE, [`${item.name}×${item.num}`]) : T.ZANWU;
    showBonuses(family(this, 'x_own'), ownBonus(skin));
    // A skin without a handbook row is treated as one with no bonus columns.
    showBonuses(family(this, 'x_all'), bonusLines(entry ?? {}));
    showFigure(this.x_figure, this.x_jianYing, this.figureOf(skin));
    this.#voice.play('', skin);
  }
  override removeViewHandler(): void {
    // Keeps the voice from talking on after the page is gone.
    this.#voice.stop();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_eye) openViewer();
    else if (target === this.x_leftBtn && codex().browsing.step(-1)) this.init();
    else if (target === this.x_rightBtn && codex().browsing.step(1)) this.init();
  }
}
registerView('AtlasSkinDetails', AtlasSkinDetails);

function openViewer(): void {
  const skin = chosenSkin();
  if (!skin) return;
  // Zoom needs a scale of exactly 1; a hero without a row gives undefined and so no zoom.
  const canZoom = HeroConfig.getByHeroId(skin.heroId)?.imgActionScale === 1;
  getInstance('ViewControl').addSmallPanel(makeView('AtlasStorySamll', { figure: skin.imageAction, canZoom }));
}

/** Enlarges the figure that fights, because it is drawn small. */
const MODEL_SCALE = 1.5;

/** A skin of the codex, with the figure that stands for it in battles. */
export class AtlasSkinStory extends AtlasSkinDetails {
  constructor() {
    super();
    // The box is scaled rather than the figure, so that it holds for each skin stepped to.
    this.x_figure.scale = MODEL_SCALE;
    // The viewer behind this button shows `imageAction`, not the battle figure of this page.
    this.x_eye.visible = false;
  }
  protected override figureOf(skin: SkinRow): string {
    return skin.action;
  }
}
registerView('AtlasSkinStory', AtlasSkinStory);
