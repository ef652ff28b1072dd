import { MsgCMD } from '../../../core/events.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type DB, DBManager } from '../../../ui/widgets/DB.ts';
import type { EquipInfoModel } from '../../pending/EquipService.ts';
import { itemType } from '../items/itemType.ts';
import { mainWords, minorWords, suitWords } from './equipWords.ts';
import { closeForSources, showItem } from './showItem.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    PackEquipTipUi: typeof PackEquipTipUi;
  }
}

/** Height of the figure with its caption and the score, and the room between them and the plate's edges. */
const FIGURE = 226;
const MARGIN = 20;
const PICTURE = /\.png$/;

/** A piece of equipment. With `isEnemy` false it is somebody else's, or only one of its kind: there is nothing to do. */
export class PackEquipTipUi extends smallPanel('Equip/EquipDress', { isBackImg: false })<{
  equip: EquipInfoModel;
  isEnemy?: boolean;
}> {
  equip: EquipInfoModel | undefined;
  isEnemy = true;
  #figure: DB | undefined;

  override initData({ equip, isEnemy = true }: { equip: EquipInfoModel; isEnemy?: boolean }): void {
    this.equip = equip;
    this.isEnemy = isEnemy;
    const row = Table.get('equipConfig', equip.equipId);
    const record = showItem(this, equip.equipId, itemType.equip);
    if (equip.lv) this.x_name.text = `${record.name}+${equip.lv}`;
    this.x_suitImg.skin = equip.getAttImg?.() ?? '';
    this.x_score.text = equip.power;
    this.x_score.visible = this.x_scoreLab.visible = !!equip.power;
    this.#showButtons(record.getSource().length > 0);
    this.#showWearer(equip);
    if (!row) return;
    this.x_type.text = T.EQUIP_SLOTS[row.type - 1];
    this.x_need.text = row.needLv > 0 ? fillIn(T.XVYAOJINGJIE, [row.needLv]) : T.WU;
    this.x_mainLab.text = mainWords(equip, row);
    this.x_minorLab.text = minorWords(equip, row) || T.WU;
    this.x_suitLab.text = suitWords(row) || T.WU;
    this.#showFigure(row.image);
    const needed = Math.max(this.x_words.height, FIGURE) + 2 * MARGIN;
    lowerPlate(this, this.x_ground, this.x_ground.height - needed);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_LOCK);
  }
  override recvMsg(): void {
    const { equip } = this;
    this.x_lock.skin = `PublicImage/img_equip_${equip?.is_lock === 1 ? 'locking' : 'unlock'}.png`;
  }
  override removeViewHandler(): void {
    ObjectPool.push(this.#figure);
  }

  override touchTapHandler({ target }: Touch): void {
    const { equip } = this;
    if (target === this.smallPanelBack || target === this.maskImg) this.cost();
    else if (!equip) return;
    else if (target === this.x_btn2) closeForSources(this, equip.equipId, itemType.equip);
    else if (target === this.x_btn3) this.#train(equip);
    else if (target === this.x_lock) toggleLock(equip);
  }
  /** A piece is trained on the hero who wears it when he is in the line-up, and else by itself. */
  #train({ id }: EquipInfoModel): void {
    const heroes = getInstance('HeroService');
    const pieces = getInstance('EquipService');
    const views = getInstance('ViewControl');
    const wearer = heroes.getEquipIdByHero(id);
    pieces.sel_id = id;
    if (wearer) heroes.setSelectHeroId(wearer.heroId);
    this.cost();
    if (!wearer) views.addPanel('EquipPackIntoControl', 1);
    else if (!wearer.getIsBattle()) views.addPanel('EquipPackIntoControl', 2);
    else {
      pieces.sel_id = 0;
      views.addPanel('EquipControl');
    }
  }

  #showButtons(hasSources: boolean): void {
    this.x_btn1.visible = false;
    this.x_btn2.label = T.LAIYUAN;
    this.x_btn2.visible = hasSources;
    this.x_btn3.visible = this.isEnemy;
    this.x_lock.visible = this.isEnemy;
    this.recvMsg();
  }
  #showWearer({ id }: EquipInfoModel): void {
    const wearer = id && this.isEnemy ? getInstance('HeroService').getEquipIdByHero(id) : undefined;
    this.x_wearer.text = wearer ? fillIn(T.ZHUANGBEIYU, [wearer.heroConfig.name]) : '';
  }
  #showFigure(path: string): void {
    const isPicture = PICTURE.test(path);
    this.x_showImg.skin = isPicture ? path : '';
    ObjectPool.push(this.#figure);
    this.#figure = undefined;
    if (isPicture || !path || path === '0') return;
    this.#figure = this.x_mcBox.addChild(DBManager.createDragonByName(path));
    this.#figure.play('stand');
  }
}
registerView('PackEquipTipUi', PackEquipTipUi);

/** Locking asks first, until the player doesn't want to be asked any more. */
function toggleLock(piece: EquipInfoModel): void {
  const pieces = getInstance('EquipService');
  if (piece.is_lock === 1 || pieces.isTip) pieces.lock(piece);
  else getInstance('ViewControl').addSmallPanel(makeView('EquipLockTip', piece));
}
