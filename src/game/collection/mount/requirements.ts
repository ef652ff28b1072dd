/** What a blood or a transformation stage asks for, as lines of a list. */
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { List } from '../../../engine/List.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { MountInfoModel } from './MountInfoModel.ts';
import { idsOf } from './tables.ts';

/**
 * One line of the list: the level reached and the level asked for. It counts as met from lv equal
 * to need upwards.
 */
interface Requirement {
  words: string;
  lv: number;
  need: number;
}

/**
 * Types count from 1, so type 1 reads index 0. A type outside 1 to 3 gives an empty name.
 */
export const typeName = (type: number): string => [T.WUXING, T.YINYANG, T.HUNDUN][type - 1] ?? '';

/**
 * A blood named here must be complete, so its own maximum is the level asked for. A list of "0"
 * gives no lines.
 */
export const bloodRequirements = (info: MountInfoModel, bloodIds: string): Requirement[] =>
  idsOf(bloodIds).map((id) => {
    const { lv, maxLv } = info.getBloodLv(id);
    return { words: `${T.XUEMAI}${Table.get('mountBloodConfig', id)?.name ?? ''}${maxLv}${T.JI}`, lv, need: maxLv };
  });

/**
 * Pairs that ask for level 0 are dropped: "1:5#2:0" gives a single line, for type 1 with need 5.
 */
export const typeRequirements = (info: MountInfoModel, pairs: string): Requirement[] =>
  ParseData(pairs).flatMap(([type = 0, need = 0]) =>
    need ? [{ words: `${typeName(type)}${T.DADAO}${need}${T.JI}`, lv: info.getNowHxLv(type), need }] : [],
  );

class MountUpBloodLimitItemUi extends sceneItem('Mount/MountUpBloodLimitItem')<Requirement> {
  override dataChange({ words, lv, need }: Requirement): void {
    this.x_words.text = words;
    // The level is not capped at the need, so a type that is one level ahead reads (6/5).
    this.x_count.text = `(${lv}/${need})`;
    paintEnough(this.x_count, lv >= need);
  }
}

export const showRequirements = (list: List, lines: readonly Requirement[]): void =>
  EuiUtil.setListData(list, MountUpBloodLimitItemUi, lines);
