import type { BaseView } from '../../../ui/views/BaseView.ts';
import { untilTold } from '../../common/untilTold.ts';
import { whenKnown } from '../../common/whenKnown.ts';
import type { Draft } from '../draft/LineupEditor.ts';
import type { LineupMode } from '../mode.ts';
import { Board, type BoardNodes } from './Board.ts';
import type { BoardLook } from './looks.ts';

/** A view's place for a board. A mode's board opens there as soon as the server has told the mode's teams. */
export class BoardPlace {
  /** Undefined while it waits. */
  board: Board | undefined;

  readonly #view: BaseView & BoardNodes;
  readonly #look: BoardLook;
  #mode: LineupMode | undefined;
  /** Of the line-up that was shown last. The view is kept while another window covers it. */
  #left: { records: LineupMode['records']; draft: Draft } | undefined;

  constructor(view: BaseView & BoardNodes, look: BoardLook) {
    this.#view = view;
    this.#look = look;
  }

  open(mode: LineupMode, opened: () => void = () => {}): void {
    this.close();
    this.#mode = mode;
    const begin = (): void => {
      const left = this.#left?.records === mode.records ? this.#left.draft : undefined;
      this.board = new Board(this.#view, this.#look, mode, left);
      opened();
    };
    if (mode.told) {
      const { x_name, x_clickLab, x_btnSave, x_fightExplain } = this.#view;
      const { x_tramBox, x_supportBox, x_applianceBox, x_battleTalisBox } = this.#view;
      const boxes = [x_tramBox, x_supportBox, x_applianceBox, x_battleTalisBox];
      untilTold(mode.told.isKnown, x_name, x_clickLab, x_btnSave, x_fightExplain, ...boxes);
    }
    whenKnown(this.#view, mode.told, begin);
  }
  close(): void {
    if (this.board) {
      const { mode, draft } = this.board.editor;
      this.#left = { records: mode.records, draft };
      this.board.close();
    } else this.#mode?.closed?.();
    this.board = undefined;
    this.#mode = undefined;
  }
}
