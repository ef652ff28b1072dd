import { lineupBoard, wideBoard } from '../../shared/lineupBoard.ts';

/** The board with one line-up over the whole width. */
export default lineupBoard(wideBoard);
