/** A piece's icon, name and picture. */

import { ObjectPool } from '../../../core/ObjectPool.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import type { Node } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { DB, DBManager } from '../../../ui/widgets/DB.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { linesOf, showLines } from './attributeLines.ts';

interface IconNodes {
  x_propRT: PublicIconUi;
  x_suitImg: Image;
}

/** The icon opens no tip, because the screen decides what a tap does. */
export function showKindIcon(icon: PublicIconUi, kind: { icon: string; quality: number }, count = ''): void {
  icon.initProp(undefined, { icon: kind.icon, quality: kind.quality, count, tap: 'none' });
}

export function showIcon({ x_propRT, x_suitImg }: IconNodes, piece: EquipInfoModel): void {
  showKindIcon(x_propRT, piece, piece.lv ? `+${piece.lv}` : '');
  x_suitImg.skin = piece.getAttImg();
}

export function showName(label: Label, thing: { name: string; quality: number; lv?: number }, isOnDark = false): void {
  label.text = thing.lv ? `${thing.name}+${thing.lv}` : thing.name;
  label.color = Contents.nameColour(thing.quality, isOnDark ? 1 : 0);
}

/** `path` is a kind's `image`: a picture or a skeleton. The view gives the last skeleton back when it closes. */
export function showPicture({ x_showImg, x_mcBox }: { x_showImg: Image; x_mcBox: Node }, path = ''): void {
  const isPicture = path.includes('.png');
  x_showImg.skin = isPicture ? path : '';
  ObjectPool.pushArr(x_mcBox.children.filter((child) => child instanceof DB));
  if (!isPicture && isGiven(path)) x_mcBox.addChild(DBManager.createDragonByName(path)).play('stand');
}

/** Nothing for a piece that none of the player's heroes wears. */
export function showWearer(label: Label, piece: EquipInfoModel): void {
  const wearer = piece.is_dress ? getInstance('HeroService').getEquipIdByHero(piece.id) : undefined;
  label.text = wearer ? fillIn(T.ZHUANGBEIYU, [wearer.heroConfig?.name]) : '';
}

/** Fills a `pieceRow`. Divine weapons stand on gold. */
export function showPieceRow(
  row: IconNodes & { x_bg: Image; x_name: Label; x_attList: List },
  piece: EquipInfoModel,
): void {
  row.x_bg.skin = `PublicSource/rowGround${piece.isDivine ? 'Own' : ''}.png`;
  showIcon(row, piece);
  showName(row.x_name, piece);
  showLines(row.x_attList, linesOf(piece));
}
