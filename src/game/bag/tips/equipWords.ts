import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { AttributeLine, EquipInfoModel } from '../../pending/EquipService.ts';

type EquipRow = Readonly<Row<'equipConfig'>>;

const lineOf = ({ text, num, bfh }: AttributeLine): string => `${text}+${num}${bfh}`;

/** What a kind of equipment can have: the attributes of a group, with the least and the most that they can be. */
function possible(group: number): string[] {
  const rows = Table.findArrByObj('equipAttributeConfig', { attributeId: group });
  const values = new Map<string, number[]>();
  for (const { text, value } of rows) values.set(text, [...(values.get(text) ?? []), value]);
  return [...values].map(([text, all]) => {
    const [least, most] = [Math.min(...all), Math.max(...all)];
    return least === most ? `${text}+${least}` : `${text}+${least}~${most}`;
  });
}

/** The main attribute of a piece, or those that its kind can have. */
export const mainWords = (piece: EquipInfoModel, { attributeMain }: EquipRow): string =>
  piece.getMainAttArr ? lineOf(piece.getMainAttArr()) : possible(attributeMain).join('\n');

export function minorWords(piece: EquipInfoModel, { attributeMinor }: EquipRow): string {
  if (piece.getMinorArrArr) return piece.getMinorArrArr('').map(lineOf).join('\n');
  return attributeMinor
    .split('#')
    .flatMap((group) => possible(Number.parseInt(group, 10)))
    .join('\n');
}

/** One line for each number of pieces that have to be worn. */
export function suitWords({ suitId }: EquipRow): string {
  const steps = Table.findArrByObj('equipSuitConfig', { suitId: Number.parseInt(suitId, 10) || -1 });
  return steps.map(({ num, text }) => fillIn(T.JIAN, [num]) + text).join('\n');
}
