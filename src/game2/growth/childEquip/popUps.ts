/*
 * Provides the small panels for one slot's choice, a piece's details, its next star and the
 * success after it. Taps go to the service, which sends the request, and its messages then make an
 * open panel draw again or close. A panel holds the service's own piece object, so drawing again
 * with the same `data` shows the new state. The details close when they lead on to another panel.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { showChanges } from '../../../game/common/attributeChange.ts';
import { attributeLines } from '../../../game/growth/attributes.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type StarCost, showPiece, showSuits, wearerWords, ZiNvEquipDressItem, ZiNvEquipUpStarCost } from './cells.ts';
import { pieceItem, type ZiNvEquipInfoModel } from './records.ts';

const equipment = () => getInstance2('ZiNvEquipService');

/** The pieces for one slot of a child. */
export class ZiNvEquipDress extends smallPanel('Game2/ZiNvEquip/ZiNvEquipDress')<{ childId: number; type: number }> {
  override initData({ childId, type }: this['data']): void {
    this.x_title.text = T.ZINVEQUIP_5;
    // Asked of the service at each drawing, so pieces that came or went since then show correctly.
    const offers = equipment()
      .getZiNvEquipByType(type)
      .map((piece) => ({ piece, childId }));
    EuiUtil.setListData(this.x_list, ZiNvEquipDressItem, offers);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.PACK_UPDATA);
    this.addMessage(MsgCMD.ZINVEUIP_DRESS);
  }
  override recvMsg(...[cmd]: Received): void {
    // The service sends `PACK_UPDATA` before this message, so after a change the list is drawn
    // once more and then closes. A refusal sends this message too.
    if (cmd === MsgCMD.ZINVEUIP_DRESS) this.cost();
    else this.initData(this.data);
  }
}
registerView('ZiNvEquipDress', ZiNvEquipDress);

/** A piece with its attributes and suits, and buttons to wear it or raise its star. */
export class ZiNvEquipIntro extends smallPanel('Game2/ZiNvEquip/ZiNvEquipIntro')<ZiNvEquipInfoModel> {
  override initData(piece: ZiNvEquipInfoModel): void {
    const wearer = getInstance('ZiNvService').getZiNvById(piece.dressHero);
    showPiece(this.piece, piece.config);
    this.x_slot.text = T.ZINVEQUIP_SLOTS[piece.type - 1] ?? '';
    this.x_wearer.text = wearerWords(piece);
    showChanges(this.x_list, attributeLines(piece.config ?? {}));
    showSuits(this.suits, piece, piece.config);
    // Taking off and changing make sense for a worn piece only, so both buttons depend on the
    // wearer.
    this.x_undressBtn.visible = this.x_changeBtn.visible = wearer !== undefined;
    // Lit if a free piece for this slot beats the present one. An equally good one doesn't count.
    this.x_changeRed.visible = Boolean(wearer && equipment().getBetter(wearer, piece.type));
    this.x_starRed.visible = equipment().canUpStar(piece);
  }
  /**
   * Each of the three buttons starts its step and closes this panel. A tap elsewhere returns early
   * and leaves it open.
   */
  override touchTapHandler({ target }: Touch): void {
    const piece = this.data;
    const views = getInstance('ViewControl');
    if (target === this.x_undressBtn) equipment().undressZiNvEquip(piece);
    else if (target === this.x_starBtn) views.addSmallPanel(makeView('ZiNvEquipUpStar', piece));
    else if (target === this.x_changeBtn)
      views.addSmallPanel(makeView('ZiNvEquipDress', { childId: piece.dressHero, type: piece.type }));
    else return;
    this.cost();
  }
}
registerView('ZiNvEquipIntro', ZiNvEquipIntro);

/**
 * Copies of the piece come first, then the other costs. If the star needs no copies, their line is
 * left out.
 */
function starCostsOf(piece: ZiNvEquipInfoModel): StarCost[] {
  const { equipId, count } = piece.copiesNeeded;
  // `held` counts just the spare copies, because the bag's number would include worn ones and the
  // piece itself. The other costs have no `held`, so their cell takes the number in the bag.
  const copies = count ? [{ item: pieceItem(equipId, count), held: equipment().getSpareCopies(piece).length }] : [];
  return [...copies, ...ParseData3(piece.starCost).map((item) => ({ item }))];
}

/** The attributes of a piece before and after its next star, and the cost of that. */
export class ZiNvEquipUpStar extends smallPanel('Game2/ZiNvEquip/ZiNvEquipUpStar')<ZiNvEquipInfoModel> {
  /**
   * At the last star `nextConfig` is null: the right side and arrow vanish, the costs are empty,
   * and the button turns grey with another label.
   */
  override initData(piece: ZiNvEquipInfoModel): void {
    const { config, nextConfig } = piece;
    showPiece(this.before, config);
    showPiece(this.after, nextConfig);
    this.x_arrow.visible = this.after.box.visible = nextConfig !== null;
    showChanges(this.x_list, attributeLines(config ?? {}, nextConfig));
    // Shows the suits as they would be with the next star, or with the present one if it is the
    // last.
    showSuits(this.suits, piece, nextConfig ?? config);
    EuiUtil.setListData(this.x_costs, ZiNvEquipUpStarCost, nextConfig ? starCostsOf(piece) : []);
    this.x_starBtn.label = nextConfig ? T.SHENGXING : T.YIMANXING;
    paintButton(this.x_starBtn, nextConfig ? 'yellow' : 'grey');
    this.x_starRed.visible = equipment().canUpStar(piece);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZINVEUIP_UPSTAR);
    // Goods can change while the panel is open, and the costs and red dot must follow.
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // `data` is the piece whose row the service has changed in place, so the star just reached
    // becomes the left side.
    this.initData(this.data);
  }
  override touchTapHandler({ target }: Touch): void {
    // No test for the last star is needed here, because `upStar` returns at once without a next
    // row.
    if (target === this.x_starBtn) equipment().upStar(this.data);
  }
}
registerView('ZiNvEquipUpStar', ZiNvEquipUpStar);

/**
 * Opened after the service has given the piece its new row, so `config` is the star just reached.
 * The one before is the row with the id one lower: a piece now at row 41 is compared with row 40,
 * which needs a piece's rows to follow each other.
 */
export class ZiNvEquipUpStarSuccess extends smallPanel('Game2/ZiNvEquip/ZiNvEquipUpStarSuccess')<ZiNvEquipInfoModel> {
  override initData(piece: ZiNvEquipInfoModel): void {
    const last = piece.getLastConfig();
    showPiece(this.before, last);
    showPiece(this.after, piece.config);
    // Without an earlier row there is nothing to compare, and the list stays empty.
    showChanges(this.x_list, last ? attributeLines(last, piece.config) : []);
    // Centred across the panel, at the height of the paper.
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('ZiNvEquipUpStarSuccess', ZiNvEquipUpStarSuccess);
