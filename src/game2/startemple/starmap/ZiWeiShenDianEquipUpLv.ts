/*
 * Draws one star map piece at its present tier beside the next one, with the change of attributes,
 * the materials and the suit lines, and passes a tap on the button to ZwSdEquipUpLvService. The
 * view's data serves as a key: init and the tap handler take its id and look the piece up anew in
 * the star map service. Redrawing after a message is therefore the same as opening, with init run
 * again on the same data. A missing next row marks the last tier and switches arrow, cost list,
 * button text and colour together.
 */
import { MsgCMD } from '../../../core/events.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { PublicIconUi } from '../../../game/bag/icon/PublicIconUi.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { type Change, changesOf } from '../../../game/common/attributeChange.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { ZwSdEquipUpLvCostListBaseItem, ZwSdEquipUpLvSxListBaseItem } from '../../cells.ts';
import { starAttributes } from './attributes.ts';
import type { PieceRow, XingChenEquipInfo } from './pieces.ts';
import { showPiece, showSuitLines, valueWords } from './shown.ts';
import type { PieceCost } from './ZwSdEquipUpLvService.ts';

/**
 * Looked up at each call, so loading this module doesn't need the service to be registered yet.
 */
const starMap = () => getInstance2('HuanYuXingPanService');
const advance = () => getInstance2('ZwSdEquipUpLvService');

class ZwSdEquipUpLvSxList extends ZwSdEquipUpLvSxListBaseItem<Change> {
  /**
   * A change without a next value shows the present one in both columns, because next defaults to
   * now.
   */
  override dataChange({ icon = '', name, now, next = now, unit = '' }: Change): void {
    this.x_sxImg.skin = icon;
    this.x_sxName.text = name;
    this.x_sxValue.text = valueWords(now, unit);
    this.x_sxValues.text = valueWords(next, unit);
  }
}

class ZwSdEquipUpLvCostList extends ZwSdEquipUpLvCostListBaseItem<PieceCost> {
  override dataChange({ item, needed, held }: PieceCost): void {
    const record = showAward(this.x_costImg, item);
    this.x_name.text = record.name;
    this.x_lab1.text = `${T.COST}：`;
    // Both numbers are formatted for reading. The colour set below compares the raw ones, so
    // rounding in the text can't affect it.
    this.x_lab2.text = `${Tools.digitalConversion(held)}/${priceNumber(needed)}`;
    paintEnough(this.x_lab2, held >= needed);
    onTap(this.x_costImg, () => new PropParsingTools(item).addSource());
  }
}

/** A piece before and after its next tier, and what that takes. */
export class ZiWeiShenDianEquipUpLv extends sceneView('Game2/ZiWeiShenDian/ZiWeiShenDianEquipUpLv')<XingChenEquipInfo> {
  override init({ id }: XingChenEquipInfo): void {
    // A piece's equipId and config are fixed when it is built, while its id outlasts an advance.
    // Reading tiers from the passed object could show the old one.
    const piece = starMap().xingChenEquipArr.find((it) => it.id === id);
    // If the piece is gone or the tables don't know its kind, the view keeps what it last drew.
    if (!piece?.config) return;
    const { config } = piece;
    // The cost "0" marks the last tier, so config.nextId isn't looked up there.
    const next = piece.cost === '0' ? null : Table.get('zwsdEquipConfig', config.nextId);
    this.#showStage(this.x_now, this.x_nowName, this.x_nowTier, config);
    this.x_nextBox.visible = this.x_arrow.visible = next !== null;
    if (next) this.#showStage(this.x_next, this.x_nextName, this.x_nextTier, next);
    // At the last tier there is nothing to compare with, and changesOf gets the present attributes
    // alone.
    const changes = changesOf(starAttributes(config), next ? starAttributes(next) : undefined);
    this.x_list.setData(changes, ZwSdEquipUpLvSxList);
    // The empty list at the last tier also clears cost rows left from the tier before, since this
    // view stays open while the piece advances.
    this.x_costs.setData(next ? advance().costsOf(piece) : [], ZwSdEquipUpLvCostList);
    showSuitLines(this.x_suits, starMap().getSuitArr(piece.type));
    this.x_upLvBtn.label = next ? T.SHENGJIE : T.MAX_LV;
    paintButton(this.x_upLvBtn, next ? 'yellow' : 'grey');
    // canAdvance tests the same costsOf rows that the list above shows, so the red mark and the
    // row colours agree.
    this.x_upLvRed.visible = advance().canAdvance(piece);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_EQUIP_UPLV);
    this.addMessage(MsgCMD.HYXPBATTLECHANGE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  /**
   * The three messages are treated alike: a new tier, a change of worn pieces or a new item count
   * can each alter what is held or shown.
   */
  override recvMsg(): void {
    this.init(this.data);
  }
  override touchTapHandler({ target }: Touch): void {
    // The button answers even when it is grey. That is harmless at the last tier, because lvUp
    // sends no request for a piece whose cost is "0".
    const piece = starMap().xingChenEquipArr.find(({ id }) => id === this.data.id);
    if (target === this.x_upLvBtn && piece) advance().lvUp(piece);
  }

  /**
   * Takes a table row and not a piece, because the next tier exists just as a row. Both halves of
   * the view can then share this method.
   */
  #showStage(icon: PublicIconUi, name: Label, tier: Label, row: PieceRow): void {
    showPiece(icon, row.id);
    name.text = row.name;
    name.color = Contents.nameColour(row.quality);
    tier.text = fillIn(T.ZWSD_TIER, [row.classLv]);
  }
}
registerView('ZiWeiShenDianEquipUpLv', ZiWeiShenDianEquipUpLv);
