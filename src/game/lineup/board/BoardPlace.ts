import type { BaseView } from '../../../ui/views/BaseView.ts';
import { untilTold } from '../../common/untilTold.ts';
import { whenKnown } from '../../common/whenKnown.ts';
import { LineupEditor } from '../draft/LineupEditor.ts';
import type { LineupMode } from '../mode.ts';
import { Board, type BoardNodes } from './Board.ts';
import type { BoardLook } from './looks.ts';

/**
 * What a board is opened with: a mode, or the draft that the player had left for another window. The view keeps such a
 * draft as its `data`.
 */
export type BoardData = LineupMode | LineupEditor;

/** A view's place for a board. A mode's board opens there as soon as the server has told the mode's teams. */
export class BoardPlace {
  /** Undefined until the server has told the mode's teams. */
  board: Board | undefined;

  readonly #view: BaseView & BoardNodes;
  readonly #look: BoardLook;
  #mode: LineupMode | undefined;
  /** The draft that was shown last. The view is kept while another window covers it. */
  #left: LineupEditor | undefined;

  constructor(view: BaseView & BoardNodes, look: BoardLook) {
    this.#view = view;
    this.#look = look;
  }

  open(data: BoardData, opened: () => void = () => {}): void {
    this.close();
    const mode = data instanceof LineupEditor ? data.mode : data;
    // After a demonstration the view is a new one, and has the draft as its data.
    const left = this.#view.data instanceof LineupEditor ? this.#view.data : this.#left;
    // Another way to the board may mean another rival. If no fight follows, it still leads to the same line-up.
    const isSame = data === left || (!mode.afterSave && mode.records === left?.mode.records);
    this.#mode = mode;
    const begin = (): void => {
      this.board = new Board(this.#view, this.#look, mode, isSame ? left : undefined);
      opened();
    };
    const { x_name, x_clickLab, x_btnSave, x_fightExplain } = this.#view;
    const { x_tramBox, x_supportBox, x_applianceBox, x_battleTalisBox } = this.#view;
    const boxes = [x_tramBox, x_supportBox, x_applianceBox, x_battleTalisBox];
    untilTold(() => mode.told?.().isKnown ?? true, x_name, x_clickLab, x_btnSave, x_fightExplain, ...boxes);
    whenKnown(this.#view, mode.told, begin);
  }
  close(): void {
    if (this.board) {
      this.#left = this.#view.data = this.board.editor;
      this.board.close();
    } else this.#mode?.closed?.();
    this.board = undefined;
    this.#mode = undefined;
  }
}
