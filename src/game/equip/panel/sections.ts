/** The four pages of the equipment panel. */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { type CostNodes, showCost } from '../../common/cost.ts';
import { changeOf } from '../attributes.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { linesOf, showChanges, showLines, washedLinesOf } from '../show/attributeLines.ts';
import { showSuit, suitTitle } from '../show/suits.ts';
import { EquipLvConfig, type Material, materialOf, TOP } from '../tables.ts';

type Panel = Scenes['Equip/Equip'];

/** Each line shows one thing of a cost. */
function showCosts(lines: readonly (CostNodes & { box: Node })[], cost: string | undefined): void {
  // A cost `a#b` fills two lines; `a` alone fills the first and hides the second. Hidden lines
  // still go through `showCost`, with undefined.
  const things = isGiven(cost) ? cost.split('#') : [];
  for (const [i, line] of lines.entries()) {
    line.box.visible = i < things.length;
    showCost(line, things[i], { held: true });
  }
}

/**
 * The one page that must also cope with no piece at all.
 */
export function showInformation(panel: Panel, piece: EquipInfoModel | undefined): void {
  showLines(panel.x_attList, piece ? linesOf(piece) : []);
  showSuit(panel, piece);
  panel.x_removeBtn.visible = panel.x_dressBtn.visible = piece?.is_dress === 1;
  // Three cases: no hint for a worn piece, one for a piece that nobody wears, and another when
  // there is no piece.
  panel.x_infoHint.text = piece?.is_dress ? '' : piece ? T.EQUIP_NOT_WORN : T.EQUIP_EMPTY_SLOTS;
}

export function showLevelUp(panel: Panel, piece: EquipInfoModel): void {
  const step = piece.getLvConfig();
  // A missing step counts as the top as well, as it does in `EquipService.upLv`. Below the top,
  // level 8 reads `+8 → +9`; at the top only `+8`.
  const isTop = !step || step.nextId === TOP;
  const main = piece.getLvMainAtt();
  const minors = piece.minorAttArr.map(([type, value]) => changeOf(type, value, 0));
  const gainsAt = isTop ? 0 : EquipLvConfig.getNextNewAttLv(piece.equipId, piece.lv);
  panel.x_lvLab.text = isTop ? `+${piece.lv}` : `+${piece.lv} → +${piece.lv + 1}`;
  panel.x_lvHint.text = gainsAt ? fillIn(T.EQUIP_NEXT_ATTRIBUTE, [gainsAt]) : '';
  // At the top the main attribute is copied with no gain, and the text for the highest level is
  // added.
  showChanges(panel.x_lvList, [isTop ? { ...main, num2: 0, instead: T.MAX_LV } : main, ...minors]);
  showCosts([panel.lvCost1, panel.lvCost2], isTop ? '' : step.cost);
  paintButton(panel.x_lvBtn, isTop ? 'grey' : 'yellow');
  panel.x_lvRed.visible = getInstance('EquipService').equipLvRed(piece);
}

export function showClassUp(panel: Panel, piece: EquipInfoModel): void {
  // At the top, or without a class configuration, `step` is undefined, and the rest follows from
  // that: a single class name, a grey button and no material box.
  const step = piece.classConfig?.nextEquipId === TOP ? undefined : piece.classConfig;
  const material = materialOf(step?.cost);
  const className = (added: number): string =>
    fillIn(T.EQUIP_CLASS, [(piece.classConfig?.lv ?? piece.classLv) + added]);
  panel.x_classLab.text = step ? `${className(0)} → ${className(1)}` : className(0);
  showChanges(panel.x_classList, [
    { ...piece.getClassMainAtt(), instead: T.EQUIP_TOP_CLASS },
    ...piece.getClassMinorArr(),
  ]);
  // `costProp` holds the things to pay, while `cost` names the pieces to use up. A step may need
  // no pieces, and then only the material box is hidden.
  showCosts([panel.classCost], step?.costProp);
  paintButton(panel.x_classBtn, step ? 'yellow' : 'grey');
  panel.x_materialBox.visible = panel.x_autoBtn.visible = !!material;
  if (material) showMaterial(panel, material);
}

function showMaterial(panel: Panel, { classLv, count }: Material): void {
  const service = getInstance('EquipService');
  const chosen = service.classIdArr;
  // The first chosen piece lends its icon to the whole choice; the empty slot is shown if there is
  // none.
  panel.x_material.skin = service.getById(chosen[0] ?? 0)?.icon ?? 'Equip/emptySlot.png';
  panel.x_materialName.text = fillIn(T.EQUIP_MATERIAL, [classLv]);
  panel.x_materialNum.text = `${chosen.length}/${count}`;
  // Two chosen of three needed read `2/3`. `classUp` applies the same limit before it sends a
  // request.
  paintEnough(panel.x_materialNum, chosen.length >= count);
}

export function showWash(panel: Panel, piece: EquipInfoModel): void {
  // `equipReplace` tests the same field, so the grey button and its tip for an unwashed piece
  // agree.
  const isWashed = !!piece.washMainAttArr;
  panel.x_nowSuit.text = suitTitle(piece.suitId);
  panel.x_washedSuit.text = isWashed ? suitTitle(piece.washSuitId) : T.EQUIP_NOT_WASHED;
  showLines(panel.x_nowList, linesOf(piece));
  showLines(panel.x_washedList, washedLinesOf(piece));
  // The cost comes from the game's configuration and doesn't depend on the piece.
  showCosts([panel.washCost1, panel.washCost2], getInstance('EquipService').getWashCost());
  paintButton(panel.x_replaceBtn, isWashed ? 'blue' : 'grey');
}
