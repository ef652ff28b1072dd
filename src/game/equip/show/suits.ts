/*
 * Puts the steps of a suit into words, as plain lines, as markup for a rich text, or straight into
 * the labels and marks of a scene. The words and the steps both come from
 * `EquipSuitConfig.getSteps` in the same order, so one index serves for both. Which steps are lit
 * depends on `equipSuitArr` of the hero who wears the piece, and a piece without a wearer has no
 * lit steps.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { escapeMarkup } from '../../../engine/text/markup.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { EquipInfoModel } from '../EquipInfoModel.ts';
import { EquipSuitConfig } from '../tables.ts';
import { countOfSuit, slots } from '../wearing.ts';

const colorOf = (isLit: boolean): string => (isLit ? `#${Contents.getCostColor(true)}` : '#7a7779');
const wearerOf = (piece: EquipInfoModel) =>
  piece.is_dress ? getInstance('HeroService').getEquipIdByHero(piece.id) : undefined;

const stepWords = (suitId: number): string[] =>
  EquipSuitConfig.getSteps(suitId).map(({ num, text }) => fillIn(T.EQUIP_SUIT_STEP, [num, text]));

/** One line for each number of pieces that have to be worn. */
export const suitWords = (suitId: number): string => stepWords(suitId).join('\n');
/** The same for a rich text. While one of the player's heroes wears the piece, the steps that he has reached are lit. */
export function suitMarkup(piece: EquipInfoModel): string {
  const reached = wearerOf(piece)?.equipSuitArr;
  const steps = EquipSuitConfig.getSteps(piece.suitId);
  const lines = stepWords(piece.suitId).map((words, i) => {
    // Stays undefined when there is no wearer, which differs from false, a step that the wearer
    // hasn't reached.
    const isLit = reached?.includes(steps[i]!.id);
    // Without a wearer the line gets no font tag, so neither colour is forced on it.
    if (isLit === undefined) return escapeMarkup(words);
    return `<font color="${colorOf(isLit)}" bold="${Number(isLit)}">${escapeMarkup(words)}</font>`;
  });
  return lines.join('<br/>');
}
/**
 * A suit without steps gets the text `T.WU` as its name.
 */
export const suitTitle = (suitId: number): string =>
  fillIn(T.EQUIP_SUIT_NAME, [EquipSuitConfig.getSteps(suitId)[0]?.name ?? T.WU]);

type SuitNodes = { x_suitName: Label } & Record<`x_suitLab${1 | 2 | 3}`, Label> &
  Record<`x_suitMark${1 | 2 | 3}`, Image>;

/** Fills `suitLines`. The steps that the piece's wearer has reached are lit. */
export function showSuit(nodes: SuitNodes, piece: EquipInfoModel | undefined): void {
  const suitId = piece?.suitId ?? 0;
  const wearer = piece && wearerOf(piece);
  const steps = EquipSuitConfig.getSteps(suitId);
  // Without a piece the three lines hold fixed texts, and none of them is lit.
  const words = piece ? stepWords(suitId) : [T.LIANGJIANTAO, T.SIJIANTAO, T.LIUJIANTAO];
  // A wearer with 3 pieces of this suit adds "（3/6）" to the title, given six slots.
  const worn = wearer
    ? `（${countOfSuit(getInstance('EquipService').getArrByHero(wearer), suitId)}/${slots.length}）`
    : '';
  nodes.x_suitName.text = suitTitle(suitId) + worn;
  const marks = family(nodes, 'x_suitMark');
  for (const [i, label] of family(nodes, 'x_suitLab').entries()) {
    // A suit may have fewer steps than there are labels. With two steps the third label looks for
    // id 0, gets an empty text, and its mark is hidden below.
    const isLit = wearer?.equipSuitArr.includes(steps[i]?.id ?? 0) ?? false;
    Object.assign(label, { text: words[i] ?? '', bold: isLit, color: colorOf(isLit) });
    Object.assign(marks[i]!, { visible: i < words.length, skin: `Equip/Equip_d_${isLit ? 3 : 2}.png` });
  }
}
