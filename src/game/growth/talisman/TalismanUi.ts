/*
 * Shows the talismans in a gallery and, for the selected one, pages for level, stars and talents.
 * The gallery reports the selection to `#show`, which draws a preview for a talisman that is not
 * owned and the pages for one that is. Taps on the buttons go to the service; its messages come
 * back through `recvMsg`, which refreshes the gallery and so redraws the pages from the changed
 * model. On each page a missing next step means the top is reached, and the button turns grey.
 * `TalismanControl` ties the screen to its feature number and red dot.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ParseData, ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { extractText } from '../../../core/words.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { TabRow } from '../../common/choice.ts';
import { showCosts } from '../../common/cost.ts';
import { fragmentNeed } from '../../common/fragments.ts';
import type { GalleryEntry } from '../../common/gallery/entry.ts';
import { Gallery } from '../../common/gallery/Gallery.ts';
import { askLevels } from '../../common/LevelCount.ts';
import { showStars } from '../../common/stars.ts';
import { lineupKind } from '../../lead/actor/saves.ts';
import { attributeLines, bonusColour } from '../attributes.ts';
import { newTalisman, type TalismanInfoModel } from './TalismanInfoModel.ts';
import { levelsOf, skillAt, TALISMAN_FEATURE, type TalismanRow, talentLevelsOf } from './tables.ts';

/** The guide's step after which the player owns the talisman that he looks at. */
const GUIDE_OWNED = 2;

const talismans = () => getInstance('TalismanService');

function entryOf({ id, name, quality, icon, image, skipId }: TalismanRow): GalleryEntry {
  // Undefined for a talisman that is not owned. `owned` is then undefined too, and the red dot
  // depends on the fragments alone.
  const info = talismans().getById(id);
  const isUsed = getInstance('LeadActorService').getDressTalisman().includes(id);
  return {
    id,
    name,
    quality,
    icon,
    figure: image,
    ways: ParseData1(skipId),
    owned: info && { lv: info.talisman_lv, stars: info.talisman_star, power: info.power, isUsed },
    fragments: {
      held: talismans().getDebrisById(id)?.num ?? 0,
      need: fragmentNeed(Table.get('talismanDebrisConfig', id)),
    },
    isRed: talismans().talismanRed(info) || talismans().comRed(id),
  };
}

class TalentLine extends sceneItem('Talisman/TalismanLine')<{ need: number; talentId: number; lv: number }> {
  override dataChange({ need, talentId, lv }: this['data']): void {
    this.x_need.text = fillIn(T.TALISMAN_TALENT_AT, [need]);
    this.x_text.text = extractText(Table.get('talentConfig', talentId)?.intro);
    // Reaching the number is enough: a talent that needs 10 has the unlocked colour at 10.
    this.x_need.color = this.x_text.color = bonusColour(lv >= need);
  }
}

/**
 * The star page passes the next number of stars to show a skill in advance; the tip behind the tap
 * still describes the talisman as it is now. If no skill is found, icon and texts are emptied, so
 * nothing remains from the talisman shown before.
 */
function showSkill(nodes: TalismanUi['skill'], info: TalismanInfoModel, star = info.talisman_star): void {
  const skill = Table.get('skillConfig', skillAt(info.config, star) ?? 0);
  nodes.icon.skin = skill?.icon ?? '';
  nodes.name.text = skill ? `${skill.name} Lv.${skill.lv}` : '';
  nodes.text.text = extractText(skill?.text);
  onTap(nodes.ground, () => getInstance('ViewControl').addSmallPanel(makeView('TalismanTip', info)));
}

/** All talismans, and the level, stars and talents of the selected one. */
export class TalismanUi extends sceneView('Talisman/Talisman') {
  /**
   * The names of the tabs are also names of methods on `TalismanInfoModel`. `#showPages` calls
   * them to place the dots, so they have to change together.
   */
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['isLv', 'isStar', 'isTalen'] as const, {
    // `#gallery` is created after `#tabs`, so it can be read only when a tab changes, not while
    // this field is set up.
    onChange: () => this.#gallery.refresh(true),
  });
  readonly #gallery: Gallery = new Gallery(this.gallery, {
    entries: () => talismans().getShow().map(entryOf),
    selection: talismans(),
    onChange: ({ id }, page) => this.#show(id, page === 'overview'),
    unlock(id) {
      // `compound` takes a text of ids, so a single id is passed as text.
      if (talismans().comRed(id)) talismans().compound(String(id));
      else TipsControl.show(T.SUIPIANBUZU);
    },
  });

  override init(): void {
    getInstance('LeadActorService').getMsg();
    this.x_okBtn.label = T.YIJIANQIANGHUA;
    this.x_lvBtn.label = T.QIANGHUA;
    this.x_starBtn.label = T.SHENGXING;
    this.x_talentBtn.label = T.FULING;
    this.#gallery.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TALISMAN_MSG);
    this.addMessage(MsgCMD.TALISMAN_UP);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd, data]: Received): void {
    // A `TALISMAN_MSG` gives `true` only with the data 1; the other two messages do so with any
    // data. A new list, sent with 0, therefore refreshes with `false`, and a raise with `true`.
    this.#gallery.refresh(cmd !== MsgCMD.TALISMAN_MSG || data === 1);
    // Stands after the refresh, so the entrance plays on a gallery that already shows the composed
    // talisman.
    if (cmd === MsgCMD.TALISMAN_UP && data === -1) this.#gallery.playEntrance();
  }

  override touchTapHandler({ target }: Touch): void {
    const info = talismans().getById(talismans().sel_id);
    // The buttons act on owned talismans only; for a preview a tap ends here.
    if (!info) return;
    if (target === this.x_lvBtn) talismans().upLv(info);
    else if (target === this.x_okBtn) this.#askLevels(info);
    else if (target === this.x_starBtn) talismans().upStar(info);
    else if (target === this.x_talentBtn) talismans().upTalen(info);
    else if (target === this.x_dressBtn)
      getInstance('ViewControl').addSmallPanel(makeView('LeadSkillPanel', lineupKind.main));
  }
  #askLevels(info: TalismanInfoModel): void {
    // Asked before the dialog opens, so a player who cannot raise even one level sees the reason
    // instead of a choice. `upLv` checks again when a number has been chosen.
    if (!info.isLv(true)) return;
    const rows = levelsOf(info.quality).from(info.talisman_lv);
    askLevels({ title: T.YIJIANQIANGHUA, rows, raise: (levels) => talismans().upLv(info, levels) });
  }

  #show(id: number, isOverview: boolean): void {
    const info = talismans().getById(id);
    this.x_dressBox.visible = info !== undefined;
    this.x_dressRed.visible = getInstance('LeadActorService').getRedPoint();
    // The preview uses a talisman at level 1 without stars, made just for this display and not
    // added to the service.
    if (!info) this.#showPreview(newTalisman(id));
    else if (isOverview) getInstance('PlotGuideService').changeSpeed(GUIDE_OWNED);
    else this.#showPages(info);
  }
  #showPreview(info: TalismanInfoModel): void {
    showChanges(this.x_baseList, attributeLines(info.attributesAfter()));
    showSkill(this.firstSkill, info);
  }
  /**
   * Fills all three pages though one is visible, because the dots on their buttons and the tabs
   * follow from the same model.
   */
  #showPages(info: TalismanInfoModel): void {
    const { chosen } = this.#tabs;
    this.x_infoBox.visible = chosen === 'isLv';
    this.x_starBox.visible = chosen === 'isStar';
    this.x_talentBox.visible = chosen === 'isTalen';
    this.#tabs.showDots((canRaise) => info[canRaise]());
    this.#showLevel(info);
    this.#showStar(info);
    this.#showTalent(info);
  }
  #showLevel(info: TalismanInfoModel): void {
    const levels = levelsOf(info.quality);
    // null at the highest level. The list of attributes then has no second column to compare with,
    // the button for several levels disappears and the other turns grey.
    const step = levels.step(info.talisman_lv);
    this.x_lvLab.text = `${T.DENGJI}: ${info.talisman_lv}/${levels.maxLv}`;
    showChanges(this.x_lvList, attributeLines(info.attributesAfter(), step && info.attributesAfter({ levels: 1 })));
    showSkill(this.skill, info);
    showCosts(this.levelCosts, step?.cost);
    this.x_okBtn.visible = step !== null;
    paintButton(this.x_lvBtn, step ? 'yellow' : 'grey');
    this.x_lvRed.visible = info.isLv();
  }
  #showStar(info: TalismanInfoModel): void {
    const { starCost, talisman_star: star } = info;
    // An empty cost marks the top, and this number then steers the page. With 3 stars and a next
    // step, attributes and skill are shown for 4; at the top, the skill stays that of the present
    // stars.
    const stars = starCost ? 1 : 0;
    showStars(this.x_starNow, star);
    // Also drawn at the top, with one star too many, but the next line hides it there.
    showStars(this.x_starNext, star + 1);
    this.x_starArrow.visible = this.x_starNext.visible = stars > 0;
    showChanges(
      this.x_starList,
      attributeLines(info.attributesAfter(), stars ? info.attributesAfter({ stars }) : null),
    );
    showSkill(this.starSkill, info, star + stars);
    showCosts(this.starCosts, starCost);
    paintButton(this.x_starBtn, stars ? 'yellow' : 'grey');
    this.x_starRed.visible = info.isStar();
  }
  #showTalent(info: TalismanInfoModel): void {
    const [levels, lv] = [talentLevelsOf(info.quality), info.talisman_talent_lv];
    const step = levels.step(lv);
    this.x_talentLab.text = `${T.FULING}: ${lv}/${levels.maxLv}`;
    // At level 15 with a step that needs level 20 the text names 20. It is emptied once the level
    // suffices or no step is left.
    this.x_talentNeed.text =
      step && info.talisman_lv < step.needLv ? fillIn(T.TALISMAN_TALENT_NEEDS, [step.needLv]) : '';
    showChanges(
      this.x_talentList,
      attributeLines(info.attributesAfter(), step && info.attributesAfter({ talents: 1 })),
    );
    // `lv` is the talent level here, not the level of the talisman, so a talent needing 3 lights
    // up at talent level 3.
    const lines = ParseData(info.config?.talent).map(([need = 0, talentId = 0]) => ({ need, talentId, lv }));
    EuiUtil.setListData(this.x_talents, TalentLine, lines);
    showCosts(this.talentCosts, step?.cost);
    paintButton(this.x_talentBtn, step ? 'yellow' : 'grey');
    this.x_talentRed.visible = info.isTalen();
  }
}
registerView('TalismanUi', TalismanUi);

export class TalismanControl extends BaseControl<TalismanUi> {
  constructor() {
    super('TalismanUi', TALISMAN_FEATURE);
  }
  /**
   * Asks the service and not the view, so the dot can be worked out while the screen is closed.
   */
  override redHandler(): boolean {
    return talismans().allRed();
  }
}
register('TalismanControl', TalismanControl);
