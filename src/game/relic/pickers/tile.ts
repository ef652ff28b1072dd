/*
 * Draws a feeding material, which is either a plain item given by its number or an `ArtifactInfo`,
 * into a tile, a label or a tip. Each function tells the two apart: a relic answers for itself,
 * while a number is looked up through `itemOf`. Nothing is kept between calls.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { Contents } from '../../../ui/Contents.ts';
import { Tools } from '../../../ui/Tools.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ArtifactInfo } from '../ArtifactInfo.ts';
import { itemOf, type Material } from '../service/RelicSlots.ts';

interface TileNodes {
  icon: Image;
  levelBox: HBox;
  level: BitmapFontUi;
  countBox: HBox;
  count: BitmapFontUi;
}

/** Fills a `materialTile`, or empties it if there is no `material`. */
export function showMaterial(tile: TileNodes, material: Material | undefined, count?: number): void {
  const relic = material instanceof ArtifactInfo ? material : undefined;
  // No count leaves the corner blank, whereas 0 is drawn as a number, and a negative count is
  // raised to 0 first.
  const amount = count === undefined ? '' : Tools.digitalConversion(Math.max(count, 0), true);
  // An absent material gets an empty skin, so a reused tile loses its former picture.
  tile.icon.skin = typeof material === 'number' ? itemOf(material).icon : (relic?.getIcon() ?? '');
  // Level 0 is falsy and so shows no number, just as an item does.
  tile.level.rushFntHBox(tile.levelBox, relic?.getLv() || '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
  tile.count.rushFntHBox(tile.countBox, amount, FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
}

export function showName(label: Label, material: Material): void {
  const { name, quality } =
    material instanceof ArtifactInfo
      ? { name: material.getNameAndLv(), quality: material.getQuailty() }
      : itemOf(material);
  Object.assign(label, { text: name, color: Contents.nameColour(quality) });
}

export function openTip(material: Material): void {
  if (material instanceof ArtifactInfo) {
    const tip = makeView('ArtifactTips', { artifactId: material.id, isConfig: false, type: 1 });
    getInstance('ViewControl').addSmallPanel(tip);
  } else itemOf(material).addTip();
}
