/** The tip of a piece, which the bag and a hero's slots open with buttons of their own. */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { escapeMarkup } from '../../../engine/text/markup.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { lowerPlate } from '../../../ui/tools/cutOut.ts';
import type { BaseSmallPanel } from '../../../ui/views/BaseSmallPanel.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { showItem } from '../../bag/tips/showItem.ts';
import { poolWords, wordsOf } from '../attributes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { type EquipRow, EquipSuitConfig } from '../tables.ts';
import { showName, showPicture, showWearer } from './piece.ts';
import { suitMarkup, suitWords } from './suits.ts';

/** A piece, or only the kind of one that doesn't exist yet. */
export type ShownEquip = EquipInfoModel | { equipId: number };
type Tip = BaseSmallPanel & Scenes['Equip/EquipDress'];

/** Height of the figure with its caption and the score, and the room between them and the plate's edges. */
const FIGURE = 226;
const MARGIN = 20;

export const isPiece = (equip: ShownEquip): equip is EquipInfoModel => 'id' in equip;

/** Names the realm that wearing a piece takes. The first one is no condition. */
export function realmWords(lv: number): string {
  if (lv <= 1) return T.WU;
  return Table.findArrByObj('leadingRealmConfig', { lv })[0]?.realmName ?? fillIn(T.XVYAOJINGJIE, [lv]);
}

export function showDetails(view: Tip, equip: ShownEquip): void {
  const kind = Table.get('equipConfig', equip.equipId);
  showItem(view, equip.equipId, itemType.equip);
  view.x_wearer.text = '';
  view.x_score.visible = view.x_scoreLab.visible = isPiece(equip);
  if (!kind) return;
  view.x_type.text = T.EQUIP_SLOTS[kind.type - 1];
  view.x_need.text = realmWords(kind.needLv);
  if (isPiece(equip)) showPiece(view, equip);
  else showKind(view, kind);
  for (const label of [view.x_mainLab, view.x_minorLab]) label.text ||= T.WU;
  view.x_suitLab.markup ||= T.WU;
  showPicture(view, kind.image);
  const needed = Math.max(view.x_words.height, FIGURE) + 2 * MARGIN;
  lowerPlate(view, view.x_ground, view.x_ground.height - needed);
}

function showPiece(view: Tip, piece: EquipInfoModel): void {
  showName(view.x_name, piece);
  showWearer(view.x_wearer, piece);
  showLock(view, piece);
  view.x_suitImg.skin = piece.getAttImg();
  view.x_score.text = piece.power;
  view.x_mainLab.text = piece.mainAttArr ? mainWords(piece) : '';
  view.x_minorLab.text = piece.getMinorArrArr().map(wordsOf).join('\n');
  view.x_suitLab.markup = suitMarkup(piece);
}

/** "攻击+1286（+240）": in brackets what the levels have added. */
function mainWords(piece: EquipInfoModel): string {
  const { num, bfh } = piece.getMainGain();
  return wordsOf(piece.getMainAttArr()) + (num ? `（+${num}${bfh}）` : '');
}

function showKind(view: Tip, { attributeMain, attributeMinor, suitId }: EquipRow): void {
  const minors = ParseData1(attributeMinor).filter(Boolean).length;
  const suits = ParseData1(suitId).flatMap((id) => EquipSuitConfig.getSteps(id)[0]?.name ?? []);
  view.x_mainLab.text = poolWords(attributeMain).join('\n');
  view.x_minorLab.text = minors ? fillIn(T.EQUIP_RANDOM_MINORS, [minors]) : '';
  view.x_suitLab.markup = escapeMarkup(
    suits.length > 1 ? fillIn(T.EQUIP_RANDOM_SUIT, [suits.join('、')]) : suitWords(Number.parseInt(suitId, 10) || 0),
  );
}

export function showLock({ x_lock }: Tip, piece: EquipInfoModel): void {
  x_lock.skin = `PublicImage/img_equip_${piece.is_lock === 1 ? 'locking' : 'unlock'}.png`;
}

/** Locking asks first, until the player doesn't want to be asked any more. */
export function toggleLock(piece: EquipInfoModel): void {
  const service = getInstance('EquipService');
  if (piece.is_lock === 1 || service.isTip) service.lock(piece);
  else getInstance('ViewControl').addSmallPanel(makeView('EquipLockTip', piece));
}
