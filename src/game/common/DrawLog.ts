import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { Contents } from '../../ui/Contents.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../ui/views/scenes.ts';
import { TabRow } from './choice.ts';
import { costItems } from './cost.ts';

export interface Win {
  userName: string;
  award: string;
  /** By how much the award was multiplied, where a draw does that. */
  factor?: number;
}
export interface Wins {
  all: readonly Win[];
  own: readonly Win[];
}

class AntiHeavenWarSoulRecordItem extends sceneItem('AntiHeavenWarSoul/AntiHeavenWarSoulRecordItem')<Win> {
  override dataChange({ userName, award, factor }: Win): void {
    this.x_lab0.text = userName;
    const [prize] = costItems(award);
    this.x_lab2.text = prize?.name ?? '';
    this.x_lab2.color = Contents.nameColour(prize?.quality ?? 0);
    this.x_lab3.text =
      prize && factor ? `${prize.num}x${factor}${T.BEI}` : prize && prize.num > 1 ? `×${prize.num}` : '';
  }
}

/**
 * The big wins of a draw: those of the whole server, and the player's own.
 *
 *     this.show({ all, own }); // each { userName, award }
 */
export class DrawLog extends smallPanel('AntiHeavenWarSoul/AntiHeavenWarSoulRecord') {
  readonly #tabs = new TabRow<keyof Wins>(family(this, 'x_btn'), ['all', 'own'], { onChange: () => this.#fill() });
  #wins: Wins = { all: [], own: [] };

  protected show(wins: Wins): void {
    this.#wins = wins;
    this.#fill();
  }
  #fill(): void {
    const { chosen } = this.#tabs;
    this.x_list.emptyText = chosen === 'all' ? T.NO_WINS_OF_ALL : T.NO_OWN_WINS;
    EuiUtil.setListData(this.x_list, AntiHeavenWarSoulRecordItem, this.#wins[chosen]);
  }
}
