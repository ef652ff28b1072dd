/** The pop-ups around the star map. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { changesOf, showChanges } from '../../../game/common/attributeChange.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import {
  XingChenBattleItemBaseItem,
  ZiWeiShenDianPackItemBaseItem,
  ZiWeiShenDianTzSxItemBaseItem,
} from '../../cells.ts';
import { starAttributes } from './attributes.ts';
import { MAPS, pieceItem, type XingChenEquipInfo } from './pieces.ts';
import { showPiece, showPieceHead, showSuitLines, suitWords } from './shown.ts';
import { showSuit } from './suitRows.ts';
import type { SuitRow } from './suits.ts';

const starMap = () => getInstance2('HuanYuXingPanService');
const advance = () => getInstance2('ZwSdEquipUpLvService');
/**
 * Goes through the item form of a kind, so it works for kinds the player doesn't own.
 */
const showSource = (equipId: number) => new PropParsingTools(pieceItem(equipId)).addSource();

class XingChenBattleItem extends XingChenBattleItemBaseItem<XingChenEquipInfo> {
  override dataChange(piece: XingChenEquipInfo): void {
    const { siteId, equipId, id, config, name, quality } = piece;
    const score = getInstance('PowerUtil').getScore(config);
    // Decides label, colour and action together, so the button can't say one thing and do another.
    const isWorn = starMap().isWorn(piece);
    showPiece(this.x_icon, equipId);
    onTap(this.x_icon, () => showSource(equipId));
    this.x_name.text = name;
    this.x_name.color = Contents.nameColour(quality);
    this.x_powerLab.text = `${T.PINGFEN}:`;
    this.x_power.text = Tools.digitalConversion(score);
    // A score of zero hides both the label and the number.
    this.x_powerLab.visible = this.x_power.visible = score > 0;
    this.x_btnLab.text = spaced(isWorn ? T.XIEXIA : T.ARTIFACT_LAB6);
    paintButton(this.x_receive, isWorn ? 'red' : 'yellow', this.x_btnLab);
    // Taking off needs just the site, while wearing also needs the id of the piece, as several of
    // one kind may be owned.
    onTap(this.x_receive, () => (isWorn ? starMap().down(siteId) : starMap().wear(siteId, id)));
  }
}

/** The pieces that can be worn at a site. */
export class XingChenBattlePanel extends smallPanel('Game2/ZiWeiShenDian/XingChenBattlePanel')<{
  siteId: number;
  type: number;
}> {
  override initData(place: this['data']): void {
    this.x_list.setData(starMap().getBattleArr(place), XingChenBattleItem);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HYXPBATTLECHANGE);
  }
  /** Rows stay where they are, so that a second tap hits the same piece. */
  override recvMsg(): void {
    // The order on screen is read from the list's own data before it is replaced.
    const shown = (this.x_list.data as readonly XingChenEquipInfo[]).map(({ id }) => id);
    // A piece that wasn't shown gets the place after the last one. With 7, 3, 9 on screen and 3,
    // 7, 12, 9 coming in, the result is 7, 3, 9, 12. Several new pieces keep their order among
    // themselves, because the sort is stable.
    const placeOf = ({ id }: XingChenEquipInfo) => (shown.includes(id) ? shown.indexOf(id) : shown.length);
    const pieces = starMap().getBattleArr(this.data);
    this.x_list.setData(
      pieces.sort((a, b) => placeOf(a) - placeOf(b)),
      XingChenBattleItem,
    );
  }
  override removeViewHandler(): void {
    // Sent once when the panel goes, not at each piece put on or taken off.
    Message.send(MsgCMD.APPLIANCEDMBLRUSH);
  }
}
registerView('XingChenBattlePanel', XingChenBattlePanel);

class ZiWeiShenDianPackItem extends ZiWeiShenDianPackItemBaseItem<XingChenEquipInfo> {
  override dataChange({ equipId }: XingChenEquipInfo): void {
    showPiece(this.x_icon, equipId, true);
    onTap(this.x_touchIcon, () => showSource(equipId));
  }
}

/** All pieces that the player has. */
export class ZiWeiShenDianPack extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianPack') {
  #tabs!: TabRow<number>;

  override initData(): void {
    // Must exist before recvMsg, which reads the chosen tab. The first tab passes 0, which is no
    // map's number, and the others pass their map.
    this.#tabs = new TabRow<number>(family(this, 'x_tab'), [0, ...MAPS], { onChange: () => this.recvMsg() });
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HYXPBATTLECHANGE);
  }
  override recvMsg(): void {
    this.x_list.setData(starMap().getXingChenEquipArrByType(this.#tabs.chosen), ZiWeiShenDianPackItem);
  }
}
registerView('ZiWeiShenDianPack', ZiWeiShenDianPack);

class ZiWeiShenDianTzSxItem extends ZiWeiShenDianTzSxItemBaseItem<SuitRow> {
  override dataChange(row: SuitRow): void {
    // Whether a suit is active is asked for each row, by its number of pieces, tier and map.
    showSuit(this, suitWords(row), row, starMap().isActivationTzSx(row.num, row.classLv, row.type));
  }
}

/** The suits of the map on view. */
export class ZiWeiShenDianTzSx extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianTzSx') {
  override initData(): void {
    this.x_lab.text = T.TAOZHUANGSHUXING;
    this.x_list.setData(starMap().getSuitArr(starMap().hyxpIndex), ZiWeiShenDianTzSxItem);
  }
}
registerView('ZiWeiShenDianTzSx', ZiWeiShenDianTzSx);

/** A worn piece, with what can be done with it. */
export class ZwSdNuTips extends smallPanel('Game2/ZiWeiShenDian/ZwSdNuTips')<XingChenEquipInfo> {
  override initData(piece: XingChenEquipInfo): void {
    const { config, type } = piece;
    // For a kind that the tables don't know the head is left as it is, and the attribute list gets
    // an empty row.
    if (config) showPieceHead(this, config);
    // Without a second set of attributes this lists present values, not a comparison.
    showChanges(this.x_list, changesOf(starAttributes(config ?? {})));
    showSuitLines(this.x_suits, starMap().getSuitArr(type));
    // At the last tier the button goes. The red mark is off as well, because canAdvance refuses
    // the cost "0".
    this.x_upLvBtn.visible = piece.cost !== '0';
    this.x_upLvRed.visible = advance().canAdvance(piece);
  }
  override touchTapHandler({ target }: Touch): void {
    // The site and map come from the piece this window was opened with. Choosing another piece
    // needs both, so that the next panel offers what fits there.
    const { siteId, type } = this.data;
    if (target === this.x_downBtn) starMap().down(siteId);
    else if (target === this.x_changeBtn)
      getInstance('ViewControl').addSmallPanel(makeView('XingChenBattlePanel', { siteId, type }));
    else if (target === this.x_upLvBtn) openView(ViewCMD.ZWSDEQUIPUPLV, this.data);
    else return;
    // Reached after one of the three buttons; the return above keeps other taps from getting here.
    this.cost();
  }
}
registerView('ZwSdNuTips', ZwSdNuTips);

/** A kind of piece, whether the player has one or not. */
export class ZwSdTips extends smallPanel('Game2/ZiWeiShenDian/ZwSdTips')<number> {
  /**
   * The data is the number of a kind, not of an owned piece, so everything shown comes from the
   * table and nothing depends on what the player has.
   */
  override initData(equipId: number): void {
    const row = Table.get('zwsdEquipConfig', equipId);
    if (row) showPieceHead(this, row);
    showChanges(this.x_list, changesOf(starAttributes(row ?? {})));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) showSource(this.data);
  }
}
registerView('ZwSdTips', ZwSdTips);
