/*
 * Shows who guards a place and what the chosen guard can do. Opening the panel selects the first
 * guard; a tap on a head calls the same selection again, which rebuilds both lists.
 */
import { ParseData1 } from '../../core/parse.ts';
import { registerView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { smallPanel } from '../../ui/views/scenes.ts';
import { HCZBGLHeroListBaseItem, HCZBGLSkillListBaseItem } from '../cells.ts';
import { guardOf, guardsOf, type Place } from './places.ts';

interface ShownGuard {
  /** The guard's id in `hczbNpcConfig`. */
  id: number;
  isSelected: boolean;
  /**
   * Bound to this guard's id by the panel, so the cell needs no reference to the panel.
   */
  select(): void;
}

class HCZBGLHeroList extends HCZBGLHeroListBaseItem<ShownGuard> {
  override dataChange({ id, isSelected, select }: ShownGuard): void {
    const row = guardOf(id);
    this.x_name.text = row?.name ?? '';
    this.x_head.skin = Table.get('heroConfig', row?.heroId ?? 0)?.circleIcon ?? '';
    this.x_select.visible = isSelected;
    onTap(this.x_head, select);
  }
}

class HCZBGLSkillList extends HCZBGLSkillListBaseItem<{ id: number }> {
  override dataChange({ id }: { id: number }): void {
    const skill = Table.get('skillConfig', id);
    this.x_img.skin = skill?.icon ?? '';
    this.x_name.text = skill?.name ?? '';
    this.x_lab.text = skill?.text ?? '';
  }
}

/** The guards of a place, each with his skills. */
export class HCZBGL extends smallPanel('Game2/HuangChengZb/HCZBGL')<Place> {
  override initData(place: Place): void {
    // A place without guards selects 0.
    this.#select(guardsOf(place)[0] ?? 0);
  }
  #select(chosen: number): void {
    // The mark is part of each row's data, so a new choice has to rebuild all rows, not just the
    // tapped one.
    const guards = guardsOf(this.data).map((id) => ({ id, isSelected: id === chosen, select: () => this.#select(id) }));
    this.x_heroList.setData(guards, HCZBGLHeroList);
    const row = guardOf(chosen);
    // Without a row for the chosen id, the skill list is left as it is.
    if (row) {
      const skills = ParseData1(row.skillId).map((id) => ({ id }));
      this.x_skillList.setData(skills, HCZBGLSkillList);
    }
  }
}
registerView('HCZBGL', HCZBGL);
