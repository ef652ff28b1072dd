import { clamp } from '../../core/clamp.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Touch } from '../../engine/Node.ts';
import { escapeMarkup } from '../../engine/text/markup.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { showKind } from '../../game/common/AwardStrip.ts';
import { Contents } from '../../ui/Contents.ts';
import { Tools } from '../../ui/Tools.ts';
import { getHtmlText } from '../../ui/tools/colouredText.ts';
import { lowerPlate } from '../../ui/tools/cutOut.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { getAttInfo, type TotemAttribute, wordsOf } from './attributes.ts';
import type { TalentPreview } from './collection.ts';
import { debrisRow } from './TotemDebris.ts';
import { type TotemInfo, talentRow, totemRow } from './TotemInfo.ts';
import { tipOf } from './TotemService.ts';
import { talentLine, talentLines } from './talentLine.ts';

interface Shown {
  type: (typeof tipOf)[keyof typeof tipOf];
  id: number;
}

const totems = () => getInstance2('TotemService');
const BETWEEN = '     ';
/** The space above and below the sections, in pixels. */
const SECTIONS_EDGE = 16;
/** The pop-up's height for a few talents. Its scene is made for records, which need more room. */
const TALENTS_HEIGHT = 275;

/** Attributes as markup, two on a line. */
const attributeText = (entries: readonly TotemAttribute[]): string =>
  entries.map((it, i) => wordsOf(it) + (i === entries.length - 1 ? '' : i % 2 ? '<br/>' : BETWEEN)).join('');

/** What the counter of a totem gives; in the atlas, what it gives at most. */
function bonusText(totem: TotemInfo, isAtlas: boolean): string {
  const { conditionType = 0, conditionNum = 0 } = totem.getConfig() ?? {};
  const reached = totem.getTalentHByStar();
  const talent = talentRow(reached > 0 ? reached : totem.getTalentLByStar());
  if (!conditionType || !talent) return '';
  const max = totem.getAttMaxByStar(isAtlas ? totem.getMaxStar() : totem.totemStar);
  const num = isAtlas ? max : clamp(Math.floor(totems().getNumByType(conditionType, conditionNum)), 0, max);
  const gains = getAttInfo(talent).map((it) => wordsOf({ ...it, val: it.val * num }));
  return `${T.TOTEM45}:${num}/${max}<br/>${T.TOTEM46}:${gains.join('  ')}`;
}

/** The last unlocked talent, or else the first one; in the atlas, the last of all. */
function talentShown(talents: readonly TalentPreview[] | null, isAtlas: boolean): string {
  const known = (talents ?? []).filter(({ talent }) => talentRow(talent));
  const shown = isAtlas ? known.at(-1) : (known.findLast(({ is }) => is) ?? known[0]);
  return shown ? talentLine({ ...shown, max: 0, is: shown.is && !isAtlas }) : '';
}

/** The tip of a totem of the player, of a totem in the atlas, or of fragments. */
export class TotemTips extends smallPanel('Game2/Totem/TotemTips')<Shown> {
  /** What the tip says: how many fragments the player holds, and whether he owns their totem. */
  #held = 0;
  #isOwned = false;

  override initData({ type, id }: Shown): void {
    if (type === tipOf.fragment) this.#showFragments(id);
    else this.#showTotem(id, type === tipOf.atlas);
    this.#fit();
  }

  #showHead({ name, quality }: { name: string; quality: number }, type: number): void {
    this.x_frame.skin = `Equip/EquipTipBg${quality}.png`;
    this.x_name.text = name;
    this.x_name.color = Contents.nameColour(quality);
    showKind(this.x_propRT, `${this.data.id}:${type}:1`);
    // A tap on the icon would only open this same tip.
    this.x_propRT.isTip = false;
  }

  #showTotem(id: number, isAtlas: boolean): void {
    const totem = totems().getTotemById(id);
    const row = totemRow(id);
    this.x_type.text = T.TOTEM2;
    this.x_scoreLab.visible = this.x_score.visible = !isAtlas;
    this.x_score.text = Tools.digitalConversion(totem?.getPingFen() ?? 0);
    this.x_leftBtn.visible = this.x_rightBtn.visible = !isAtlas && totem !== undefined;
    if (!row) return;
    this.#showHead(row, itemType.totem);
    this.x_att.markup = attributeText(getAttInfo(row));
    this.x_lv.markup = talentShown(totems().getLvPreview(id), isAtlas);
    this.x_star.markup = talentShown(totems().getStarPreview(id), isAtlas);
    this.x_bonus.markup = totem ? bonusText(totem, isAtlas) : '';
    this.x_text.markup = getHtmlText(row.text);
    this.x_leftBtn.label = T.SHENGJI;
    this.x_rightBtn.label = T.SHENGXING;
    this.x_leftRed.visible = totems().isUpLvTotemById(id);
    this.x_rightRed.visible = totems().isUpStarTotemById(id);
  }

  #showFragments(id: number): void {
    const row = debrisRow(id);
    this.#held = totems().getTotemDebrisNumById(id);
    const totem = totems().getTotemById(id);
    const isOwned = totem !== undefined;
    this.#isOwned = isOwned;
    // The totem needs the fragments until it has its last star.
    const isSpare = totem?.getUpStarCost() === '' && getInstance2('TotemPackService').isRecyclable(id);
    this.x_type.text = T.TOTEM3;
    this.x_scoreLab.text = T.YONGYOU;
    this.x_score.text = String(this.#held);
    if (!row) return;
    this.#showHead(row, itemType.totemShard);
    this.x_att.markup = escapeMarkup(row.intro);
    this.x_attTitle.text = T.TOTEM3;
    this.x_lv.markup = talentShown(totems().getLvPreview(id), false);
    this.x_star.markup = talentShown(totems().getStarPreview(id), false);
    this.x_text.markup = getHtmlText(totemRow(id)?.text);
    this.x_leftBtn.label = T.LAIYUAN;
    this.x_rightBtn.label = isOwned ? T.APPLIANCELAB8 : T.JIHUO;
    paintButton(this.x_rightBtn, isOwned ? 'red' : 'yellow');
    this.x_rightBtn.visible = isOwned ? isSpare : totems().isJiHuoById(id);
    this.x_rightRed.visible = totems().isJiHuoById(id);
  }

  /** Hides sections without words, and makes the window as high as the others need. */
  #fit(): void {
    this.x_bonus.visible = this.x_bonus.markup !== '';
    this.x_lvTitle.parent!.visible = this.x_lv.visible = this.x_lv.markup !== '';
    this.x_starTitle.parent!.visible = this.x_star.visible = this.x_star.markup !== '';
    lowerPlate(this, this.x_paper, this.x_paper.height - this.x_sections.height - 2 * SECTIONS_EDGE);
  }

  override touchTapHandler({ target }: Touch): void {
    const { type, id } = this.data;
    const views = getInstance('ViewControl');
    if (target === this.x_lvLink)
      views.addSmallPanel(makeView('TotemAttPreview', { arr: totems().getLvPreview(id) ?? [] }));
    else if (target === this.x_starLink) {
      const arr = totems().getStarPreview(id);
      if (arr) views.addSmallPanel(makeView('TotemAttPreview', { arr }));
    } else if (target === this.x_leftBtn || target === this.x_rightBtn) {
      this.cost();
      if (type === tipOf.fragment) this.#useFragments(target === this.x_leftBtn);
      else if (!totems().isOpenUpViw) {
        views.addSmallPanel(makeView('TotemUp', { type: target === this.x_leftBtn ? 1 : 2, totemId: id }));
      }
    }
  }
  #useFragments(isSource: boolean): void {
    const { id } = this.data;
    if (isSource) getInstance('ViewControl').addSmallPanel(makeView('PackSourceUI', { id, type: itemType.totemShard }));
    else if (this.#isOwned) getInstance2('TotemPackService').resolveProp(id, this.#held);
    else totems().heCheng(id);
  }
}
registerView('TotemTips', TotemTips);

/** All talents of a totem, or of the alchemy boost. */
export class TotemAttPreview extends smallPanel('Game2/Totem/TotemRecruitRecords')<{ arr: readonly TalentPreview[] }> {
  override initData({ arr }: this['data']): void {
    this.x_title.text = T.TOTEM26;
    this.x_html.markup = talentLines(arr);
    lowerPlate(this, this.x_plate, this.x_plate.height - TALENTS_HEIGHT);
  }
}
registerView('TotemAttPreview', TotemAttPreview);
